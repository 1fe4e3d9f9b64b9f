import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { failureKind, Refused, Unanswered } from '../../../services/failure';
import type { PaymentOrder } from '../../../services/payments/payment';
import { readPayment } from '../../../services/payments/readPayment';
import { usePayment } from '../../../services/payments/usePayment';
import { type StartedPlan, startedPlans } from '../../../services/plans/startedPlans';
import { type PaymentMethod, PaymentStore } from '../../../stores/PaymentStore';
import { errorText } from '../../../utils/errorText';
import { ViewSubscriptionBundle } from '../graphql/BundleQueries';
import { Initialized_Payment_Subscription } from '../graphql/ConciergeSubscriptionQueries';

/** Until when the person holds the package, by the backend's own word. */
async function readExpiry(planId: string): Promise<string | undefined> {
  const { data: profile } = await client.query({ query: FETCH_USER_DATA_V2 });
  const variables = { userId: profile?.fetchUserDataV2?._id };
  const { data } = await client.query({ query: ViewSubscriptionBundle, variables, fetchPolicy: 'network-only' });
  if (!data) throw new Unanswered();
  return data.viewSubscriptionBundle?.find(({ name }) => name === planId)?.expiryDate ?? undefined;
}

type Order = Pick<PaymentOrder, 'amount' | 'askPrice'> & {
  planId: string;
  discounts: { pwdId?: string; seniorCitizenId?: string; voucherCode?: string };
};

/** Pays for a package that is bought once. */
export function useConciergePayment({ planId, amount, discounts, askPrice }: Order) {
  /** The latest payment for it, and until when it ran before. */
  const started = useRef<StartedPlan>(undefined);
  const expiry = useRef<string>(undefined);

  /** The offer opens also for a holder whose plan could not be checked. What an earlier payment on this phone brought, `find` tells. */
  async function isHeld(): Promise<boolean> {
    if (await startedPlans.of(planId)) return false;
    expiry.current = await readExpiry(planId);
    return expiry.current !== undefined && Date.parse(expiry.current) > Date.now();
  }

  async function initialize(method: PaymentMethod) {
    const { tokenId, authenticationId } = PaymentStore.store;
    const card = method === 'CARD' ? { tokenId, authenticationId } : {};
    const variables = { input: { method, platform: 'NATIVE', planId, ...discounts, ...card } };
    const { data } = await client.mutate({ mutation: Initialized_Payment_Subscription, variables });
    const { errors, paymentInfo } = data?.initializeSubscriptionPayment ?? {};
    if (errors?.length) throw new Refused(errors[0].message ?? undefined);
    if (!paymentInfo) throw new Unanswered();
    return paymentInfo;
  }

  async function note(payment: StartedPlan | undefined) {
    started.current = payment;
    await startedPlans.keep(planId, payment);
  }

  const { pay, ...payment } = usePayment({
    amount,
    service: 'plan',
    helpPage: 'Concierge Payment Failed',
    askPrice,
    // The failure page says all.
    onCardRefused: () => {},
    async start(method) {
      const earlier = started.current;
      const before = { amount, expiry: expiry.current };
      // All others are paid on their page alone, which an unanswered start never shows.
      if (method === 'CARD' || method === 'GRATIS') await note(before);
      try {
        const paymentInfo = await initialize(method);
        const ids = { paymentId: paymentInfo.paymentId ?? undefined, transactionId: paymentInfo.transactionId ?? undefined };
        await note({ ...before, ...ids });
        return paymentInfo;
      } catch (failure) {
        if (failureKind(failure) !== 'unanswered') await note(earlier);
        throw failure;
      }
    },
    async find() {
      started.current = await startedPlans.of(planId);
      if (!started.current) return null;
      expiry.current = await readExpiry(planId);
      const { paymentId, amount: asked, expiry: before } = started.current;
      if (paymentId) return readPayment(paymentId);
      return { paymentId: null, amount: asked, outcome: expiry.current === before ? 'open' : 'captured' };
    },
    onPaid() {
      const { transactionId, amount: paid } = started.current ?? {};
      const params = { type: 'success', transactionId, amount: paid };
      void note(undefined);
      resetTo('Dashboard', { name: 'ConciergeNav', state: { routes: [{ name: 'ConciergeTransactionDetails', params }] } });
    },
  });
  const [holds, setHolds] = useState(false);
  const { run, busy } = useAction(async () => ((await isHeld()) ? () => setHolds(true) : pay), {
    spinner: false,
    onFailure: (failure) => showAlert({ title: errorText(failure) }),
  });
  return { ...payment, pay: run, busy, holds };
}
