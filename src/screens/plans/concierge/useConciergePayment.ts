import { useRef } from 'react';

import { useAction } from '../../../components/useAction';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { failureKind, Refused, Unanswered } from '../../../services/failure';
import { readPayment } from '../../../services/payments/readPayment';
import { usePayment } from '../../../services/payments/usePayment';
import { type PaymentMethod, paysByCard, PaymentStore } from '../../../stores/PaymentStore';
import { userStore } from '../../../stores/userStore';
import { errorText } from '../../../utils/errorText';
import { ViewSubscriptionBundle } from '../graphql/BundleQueries';
import { Initialized_Payment_Subscription } from '../graphql/ConciergeSubscriptionQueries';

type Attempt = {
  /** None: no answer came, and the package alone can tell. */
  paymentId?: string;
  transactionId?: string;
  /** The package's end before it. */
  expiry: string | undefined;
};

/** The latest payment for each package. It outlives the checkout, or the next one would pay a second time. */
const latest = userStore(() => ({ attempts: {} as Partial<Record<string, Attempt>> }));

/** Until when the person holds the package, by the backend's own word. */
async function readExpiry(planId: string): Promise<string | undefined> {
  const { data: profile } = await client.query({ query: FETCH_USER_DATA_V2 });
  const variables = { userId: profile?.fetchUserDataV2?._id };
  const { data } = await client.query({ query: ViewSubscriptionBundle, variables, fetchPolicy: 'network-only' });
  if (!data) throw new Unanswered();
  return data.viewSubscriptionBundle?.find(({ name }) => name === planId)?.expiryDate ?? undefined;
}

/** A wallet is paid on its page alone, which an unanswered start never showed. */
const mayHavePaid = (method: PaymentMethod, failure: unknown) => failureKind(failure) === 'unanswered' && (paysByCard(method) || method === 'GRATIS');

type Order = { planId: string; amount: number; discounts: { pwdId?: string; seniorCitizenId?: string; voucherCode?: string } };

/** Pays for a package that is bought once. */
export function useConciergePayment({ planId, amount, discounts }: Order) {
  const expiry = useRef<string>(undefined);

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

  const { pay, ...payment } = usePayment({
    amount,
    async start(method) {
      const before = { expiry: expiry.current };
      try {
        const paymentInfo = await initialize(method);
        const { paymentId, transactionId } = paymentInfo;
        latest.attempts[planId] = { ...before, paymentId: paymentId ?? undefined, transactionId: transactionId ?? undefined };
        return paymentInfo;
      } catch (failure) {
        if (mayHavePaid(method, failure)) latest.attempts[planId] = before;
        throw failure;
      }
    },
    async find() {
      expiry.current = await readExpiry(planId);
      const attempt = latest.attempts[planId];
      if (!attempt) return null;
      if (attempt.paymentId) return readPayment(attempt.paymentId);
      return { paymentId: null, outcome: expiry.current === attempt.expiry ? 'open' : 'captured' };
    },
    onPaid() {
      const params = { type: 'success', transactionId: latest.attempts[planId]?.transactionId };
      delete latest.attempts[planId];
      resetTo('Dashboard', { name: 'ConciergeNav', state: { routes: [{ name: 'ConciergeTransactionDetails', params }] } });
    },
  });
  const { run } = useAction(pay, { spinner: false, onFailure: (failure) => showAlert({ title: errorText(failure) }) });
  return { ...payment, pay: run };
}
