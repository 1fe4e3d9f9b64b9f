import type { HeldPlan } from '../../../graphql/AccountQueries';
import { isBillDue } from '../../../services/plans/billDue';
import { formatDate } from '../../../utils/dates';

const dayOf = (moment: string | number | null) => formatDate(moment, 'MMMM D, YYYY');

/** What whoever leaves a plan loses with it: what is paid isn't used up. */
export function lossText({ subscriptionPlan, expiry }: Pick<HeldPlan, 'subscriptionPlan' | 'expiry'>): string {
  const end = dayOf(expiry);
  const isToCome = end && !isBillDue({ expiry }) && end !== dayOf(Date.now());
  return `${subscriptionPlan?.name || 'Your plan'} ends today with all that it includes.${isToCome ? ` It would have been valid until ${end}.` : ''}`;
}
