import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { CURRENT_PLAN_NAMES } from '../graphql/planNames';

/** What the person's plans are called; nothing until that is known. */
export const usePlanNames = () => useFreshQuery(CURRENT_PLAN_NAMES, {}).data?.subscriptionPlansCurrent;
