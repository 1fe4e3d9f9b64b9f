import type { HeldPlan } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { failureKind, Unanswered } from '../../../services/failure';
import { readPlans } from '../../../services/plans/standing';
import { wait } from '../../../utils/wait';
import { SubscriptionPlanToCancel } from '../graphql/leavingDocuments';

/** What the backend tells of a plan that has ended. */
export type EndedPlan = { recurringPaymentId?: string | null };

export const isCancelled = ({ status }: Pick<HeldPlan, 'status'>) => /^[Cc]ancelled$/.test(status?.description ?? '');

/** Looks in the backend's own list whether a plan is over; gives nothing while it runs on. */
export async function findEnded({ id, recurringPaymentId }: HeldPlan): Promise<EndedPlan | undefined> {
  const plan = (await readPlans()).find((one) => one.id === id);
  return !plan || isCancelled(plan) || plan.unsubscribeDate ? { recurringPaymentId } : undefined;
}

const TRIES = 5;
const PAUSE = 3000;

/** After an answer that got lost the plan may end a little later. */
async function findOut(plan: HeldPlan, tries: number): Promise<EndedPlan | undefined> {
  const ended = await findEnded(plan).catch(() => undefined);
  if (ended || tries <= 1) return ended;
  await wait(PAUSE);
  return findOut(plan, tries - 1);
}

/**
 * Ends a plan for which nothing is due. The backend also refuses to end one that has ended, so each failure is looked
 * into; one that is raised and isn't a refusal leaves open whether the plan has ended.
 */
export async function endPlan(plan: HeldPlan): Promise<EndedPlan> {
  try {
    const { data } = await client.mutate({ mutation: SubscriptionPlanToCancel, variables: { subsId: plan.id } });
    if (data?.subscriptionPlanToCancel) return data.subscriptionPlanToCancel;
    throw new Unanswered();
  } catch (failure) {
    const kind = failureKind(failure);
    const ended = kind === 'not sent' ? undefined : await findOut(plan, kind === 'refused' ? 1 : TRIES);
    if (ended) return ended;
    throw failure;
  }
}
