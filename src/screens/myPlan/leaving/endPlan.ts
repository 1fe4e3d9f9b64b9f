import { type HeldPlan, SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { actOnce, Unanswered } from '../../../services/failure';
import { wait } from '../../../utils/wait';
import { SubscriptionPlanToCancel } from '../graphql/leavingDocuments';

/** What the backend tells of a plan that has ended. */
export type EndedPlan = { recurringPaymentId?: string | null };

export const isCancelled = ({ status }: Pick<HeldPlan, 'status'>) => /^[Cc]ancelled$/.test(status?.description ?? '');

/** Looks in the backend's own list whether a plan is over; gives nothing while it runs on. */
export async function findEnded({ id, recurringPaymentId }: HeldPlan): Promise<EndedPlan | undefined> {
  const { data } = await client.query({ query: SubscriptionPlansCurrent, fetchPolicy: 'network-only' });
  const plans = data?.subscriptionPlansCurrent;
  if (!plans) throw new Unanswered();
  const plan = plans.find((one) => one.id === id);
  return !plan || isCancelled(plan) || plan.unsubscribeDate ? { recurringPaymentId } : undefined;
}

const TRIES = 5;
const PAUSE = 3000;

/** After an answer that got lost the plan may end a little later. */
async function findOut(plan: HeldPlan): Promise<EndedPlan | undefined> {
  for (let left = TRIES; left > 0; left -= 1) {
    const ended = await findEnded(plan).catch(() => undefined);
    if (ended || left === 1) return ended;
    await wait(PAUSE);
  }
  return undefined;
}

/** Ends a plan for which nothing is due. A failure that isn't a refusal leaves open whether it has ended. */
export const endPlan = (plan: HeldPlan, doubt: { open: boolean }): Promise<EndedPlan> =>
  actOnce(
    doubt,
    async () => {
      const { data } = await client.mutate({ mutation: SubscriptionPlanToCancel, variables: { subsId: plan.id } });
      if (!data?.subscriptionPlanToCancel) throw new Unanswered();
      return data.subscriptionPlanToCancel;
    },
    () => findOut(plan),
  );
