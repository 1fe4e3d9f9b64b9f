/*
 * Sends the mutation that moves a subscription up or down and returns the changed subscription.
 * The direction picks one of two senders, which share most of their variables, and an answer
 * without a subscription becomes an error, so callers get either a usable result or a throw.
 */
import type { HeldPlan, SubscriptionPlan } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { Unanswered } from '../../../services/failure';
import type { planPrice } from '../../../services/plans/planPrice';
import { subscriptionPlanToDowngrade, SubscriptionPlanToUpgrade } from '../graphql/changeDocuments';

export type Direction = 'Upgrade' | 'Downgrade';

/** What the backend tells of a subscription that has another plan now. */
export type ChangedPlan = Pick<HeldPlan, 'expiry' | 'recurringPaymentId' | 'subscribeDate'> & {
  /**
   * Borrows the parameter type of planPrice, so the receipt can price this plan and a change there
   * shows up here when types are checked.
   */
  subscriptionPlan?: (Pick<SubscriptionPlan, 'name' | 'tagline'> & Parameters<typeof planPrice>[0]) | null;
};

type Card = { tokenId: string; authenticationId: string };

/** Has the backend move a subscription to another plan, which the card pays. */
export async function changePlan(direction: Direction, current: HeldPlan, plan: SubscriptionPlan, card: Card): Promise<ChangedPlan> {
  const shared = { ...card, subscriptionPlanId: plan.id, referrer: '', channel: '', campaign: '' };
  // The mutations name the id of the present subscription differently, and only the upgrade takes
  // unsubscribeChannel. Nothing is sent until one of them is called.
  const send = {
    async Upgrade() {
      const variables = { ...shared, subscriptionPlanToUpgradeId: current.id, unsubscribeChannel: '' };
      return (await client.mutate({ mutation: SubscriptionPlanToUpgrade, variables })).data?.subscriptionPlanToUpgrade;
    },
    async Downgrade() {
      const variables = { ...shared, subscriptionPlanToDowngradeId: current.id };
      return (await client.mutate({ mutation: subscriptionPlanToDowngrade, variables })).data?.subscriptionPlanToDowngrade;
    },
  };
  const changed = await send[direction]();
  if (!changed) throw new Unanswered();
  return changed;
}
