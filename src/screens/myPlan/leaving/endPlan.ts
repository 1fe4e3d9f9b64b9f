import type { HeldPlan } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { failureKind, Unanswered } from '../../../services/failure';
import { readPlans } from '../../../services/plans/standing';
import { lookFor } from '../../../utils/flow';
import { SubscriptionPlanToCancel } from '../graphql/leavingDocuments';

/** What the backend tells of a plan that has ended. */
export type EndedPlan = Pick<HeldPlan, 'id' | 'recurringPaymentId'>;

export const isCancelled = ({ status }: Pick<HeldPlan, 'status'>) => /^[Cc]ancelled$/.test(status?.description ?? '');

/** A plan that won't be charged again; it may stay in the backend's list. */
export const hasEnded = (plan: HeldPlan) => isCancelled(plan) || Boolean(plan.unsubscribeDate);

/** Looks in the backend's own list whether a plan is over; gives nothing while it runs on. */
export async function findEnded({ id, recurringPaymentId }: HeldPlan): Promise<EndedPlan | undefined> {
  const plan = (await readPlans()).find((one) => one.id === id);
  return !plan || hasEnded(plan) ? { id, recurringPaymentId } : undefined;
}

/**
 * Ends a plan for which nothing is due, and gives nothing when it runs on. What is raised leaves open whether it has
 * ended.
 */
export async function endPlan(plan: HeldPlan): Promise<EndedPlan | undefined> {
  try {
    const { data } = await client.mutate({ mutation: SubscriptionPlanToCancel, variables: { subsId: plan.id } });
    if (data?.subscriptionPlanToCancel) return data.subscriptionPlanToCancel;
    throw new Unanswered();
  } catch (failure) {
    const kind = failureKind(failure);
    if (kind === 'not sent') return undefined;
    // A plan that has ended is refused as well.
    if (kind === 'refused') return findEnded(plan).catch(() => undefined);
    return lookFor(() => findEnded(plan));
  }
}
