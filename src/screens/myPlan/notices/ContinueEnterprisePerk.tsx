import { BaseScreen } from '../../../components/BaseScreen';
import { useParams } from '../../../navigation/useParams';
import { EnterprisePerks } from './EnterprisePerks';
import { findByLinkId } from './findByLinkId';
import { useNoticeBack } from './NoticePage';
import { usePlanNames } from './usePlanNames';

/** The same choice behind a link of its own, for the plan that the link names. */
export function ContinueEnterprisePerk() {
  const { subscriptionId } = useParams('ContinueEnterprisePerks') ?? {};
  const plan = findByLinkId(usePlanNames(), subscriptionId)?.subscriptionPlan;
  return (
    <BaseScreen>
      <EnterprisePerks planName={plan?.name} onClose={useNoticeBack()} />
    </BaseScreen>
  );
}
