import { useAction } from '../../../components/useAction';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { PreTerminationFee } from '../../../graphql/SupportQueries';
import { client } from '../../../services/client';
import { Unanswered } from '../../../services/failure';
import { VerifySubscriptionPlanLockInPeriod } from '../graphql/leavingDocuments';

/**
 * Whether the person is held by a lock-in period, and what leaving costs: both from the backend, one after the other.
 * A quote without a fee is one of nothing; where the app is wrong there, the backend refuses to end the plan.
 */
export async function readTerms(subsId: number) {
  const { data: lock } = await client.query({ query: VerifySubscriptionPlanLockInPeriod, fetchPolicy: 'network-only' });
  const { data } = await client.query({ query: PreTerminationFee, variables: { subsId }, fetchPolicy: 'network-only' });
  if (!data?.preTerminationFee) throw new Unanswered();
  const isLockedIn = lock?.verifySubscriptionPlanLockInPeriod?.isLockedIn === true;
  return { isLockedIn, fee: Number(data.preTerminationFee.preterminationFee || 0) };
}

type WaysOn = { ask: (question: 'free' | 'locked') => void; payFee: () => void };

/** A question where nothing is due, a warning in the lock-in period, else the fee itself. */
export function wayOut({ isLockedIn, fee }: Awaited<ReturnType<typeof readTerms>>, { ask, payFee }: WaysOn): () => void {
  if (fee <= 0) return () => ask('free');
  return isLockedIn ? () => ask('locked') : payFee;
}

/** The way out of a plan. */
export function useLeaving(plan: HeldPlan | undefined, ways: WaysOn) {
  const { run } = useAction(
    async () => (plan ? wayOut(await readTerms(plan.id), ways) : ways.payFee),
    // The next page asks for the fee by itself, and says what kept it away.
    { onFailure: ways.payFee },
  );
  return { decide: run };
}
