import type { HeldPlan } from '../../../graphql/AccountQueries';
import { subscriptionRecurringType } from '../../../utils/CommonUtils';

/** What each period of a plan costs, as a sentence after another. */
export function chargeText(plan?: HeldPlan): string {
  const { recurringTariffs, recurringPeriod } = plan?.subscriptionPlan ?? {};
  const period = subscriptionRecurringType(recurringPeriod?.type, recurringPeriod?.intervals);
  return recurringTariffs?.value == null ? '' : ` You’ll be charged P${recurringTariffs.value}${period ? `/${period}` : ''}.`;
}
