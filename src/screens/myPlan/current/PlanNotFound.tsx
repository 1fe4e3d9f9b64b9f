import { ListMessage } from '../../../components/lists/ListMessage';

/** For whoever comes by a link to a plan that isn't theirs, or isn't there any more. */
export const PlanNotFound = () => <ListMessage title="This plan could not be found" text="Please open it again from your profile." />;
