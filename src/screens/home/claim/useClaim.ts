import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { showAlert } from '../../../platform/alert';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { client } from '../../../services/client';
import { actChecked, failureKind, orNone, Unanswered } from '../../../services/failure';
import { refreshPages } from '../../../services/live/breaks';
import { readPlans, wasLeft } from '../../../services/plans/held';
import { leadText } from '../../../services/plans/planPrice';
import { noteClaim } from '../../../services/purchases/markRead';
import { startedPurchases } from '../../../services/purchases/startedPurchases';
import { formatDate } from '../../../utils/dates';
import { errorText } from '../../../utils/errorText';
import { lookFor } from '../../../utils/flow';
import { CLAIM_SUBSCRIPTION_VOUCHER } from '../graphql/ClaimSubscriptionVoucher';
import { mapResponseMessages, USED } from './mapResponseMessages';
import type { Claimed } from './VoucherDetails';

/** The plans before a claim; undefined where the backend refuses to tell them. */
type Before = readonly HeldPlan[] | undefined;

const readBefore = (): Promise<Before> => readPlans().catch(orNone);

/** What a claim without an answer has brought: the plan that wasn't there before, and that nobody has begun to pay for. */
async function findClaimed(before: Before): Promise<Claimed | undefined> {
  const plan = before && (await readPlans()).find((held) => !wasLeft(held) && !before.some(({ id }) => id === held.id));
  const isPaidFor = plan && (await startedPurchases.own()).some((one) => one.kind === 'subscribe' && one.plan === plan.subscriptionPlan?.id);
  if (!plan || isPaidFor) return undefined;
  const { name = null, tagline } = plan.subscriptionPlan ?? {};
  const subscription = { name, description: leadText(tagline) };
  return { success: true, message: 'Your health plan is here', subscriptionDetails: { subscription, end_date: formatDate(plan.expiry, 'MMM D, YYYY') } };
}

/** Claims a plan for a voucher. */
export function useClaim(onClaimed: (claimed: Claimed) => void) {
  const navigation = useNavigation();
  const [error, setError] = useState('');
  /** Codes whose answer got lost, with the plans from before: when they are refused as used, it may have been by this very phone. */
  const lost = useRef(new Map<string, Before>()).current;

  function offerPlans() {
    showAlert({
      title: 'This plan may be yours by now',
      message: 'Your earlier claim got no answer, and the code has been used.',
      buttons: [
        { text: 'Close', style: 'cancel' },
        { text: 'Go to my plans', onPress: () => navigation.navigate('Profile') },
      ],
    });
  }

  const { run, busy } = useAction(
    async (voucherCode: string) => {
      setError('');
      logEventWithDefaultKey('home_plan_voucher_claim', 'Voucher for plan claim attempt submitted in home screen');
      const before = lost.get(voucherCode) ?? (await readBefore());
      async function send(): Promise<Claimed> {
        const { data } = await client.mutate({ mutation: CLAIM_SUBSCRIPTION_VOUCHER, variables: { voucherCode } });
        if (!data?.claimSubscriptionVoucher) throw new Unanswered();
        return data.claimSubscriptionVoucher;
      }
      const answer = await actChecked(send, () => lookFor(() => findClaimed(before), 3)).catch((failure) => {
        if (failureKind(failure) === 'unanswered') lost.set(voucherCode, before);
        throw failure;
      });
      const message = mapResponseMessages(answer.message);
      const wasLost = !answer.success && message === USED && lost.has(voucherCode);
      const claimed = wasLost ? await findClaimed(before).catch(() => undefined) : answer;
      if (claimed?.success) {
        await noteClaim().catch(() => undefined);
        // Home names the plan, which may cover what has a price there: it asks until it is answered.
        refreshPages();
        return () => onClaimed(claimed);
      }
      setError(message);
      if (wasLost) return offerPlans;
    },
    { spinner: false, onFailure: (failure) => setError(errorText(failure)) },
  );
  return { claim: run, busy, error, clearError: () => setError('') };
}
