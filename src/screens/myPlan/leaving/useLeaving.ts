import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../../components/useAction';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { PreTerminationFee } from '../../../graphql/SupportQueries';
import { client } from '../../../services/client';
import { Unanswered } from '../../../services/failure';
import { findEarlierPurchase } from '../../../services/purchases/tell';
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

/** The way out of a plan. One that has ended meanwhile, also by a request that got no answer, has a receipt of that. */
export function useLeaving(plan: HeldPlan | undefined, ways: WaysOn) {
  const navigation = useNavigation();
  const { run } = useAction(async () => {
    if (!plan) return ways.payFee;
    const { id: purchase, result } = (await findEarlierPurchase({ kind: 'leave', subscription: plan.id, reference: plan.recurringPaymentId })) ?? {};
    // What was charged is known only of a payment that this phone began.
    if (result?.kind === 'ended') return () => navigation.navigate('LeavingReceipt', { purchase, ended: result.plan, paid: purchase ? result.paid : undefined });
    // The fee's page asks for it by itself, and says what kept it away.
    const terms = await readTerms(plan.id).catch(() => undefined);
    return terms ? wayOut(terms, ways) : ways.payFee;
  });
  return { decide: run };
}
