import type { HeldPlan } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { failureKind, Unanswered } from '../../../services/failure';
import { type EndedPlan, findEnded, justEnded } from '../../../services/plans/held';
import { lookFor } from '../../../utils/flow';
import { SubscriptionPlanToCancel } from '../graphql/leavingDocuments';

/**
 * Ends a plan for which nothing is due, and gives nothing when it runs on. What is raised leaves open whether it has
 * ended.
 */
export async function endPlan(plan: HeldPlan): Promise<EndedPlan | undefined> {
  try {
    const { data } = await client.mutate({ mutation: SubscriptionPlanToCancel, variables: { subsId: plan.id } });
    if (data?.subscriptionPlanToCancel) return justEnded(data.subscriptionPlanToCancel);
    throw new Unanswered();
  } catch (failure) {
    const kind = failureKind(failure);
    if (kind === 'not sent') return undefined;
    // A plan that has ended is refused as well.
    if (kind === 'refused') return findEnded(plan).catch(() => undefined);
    return lookFor(() => findEnded(plan));
  }
}
