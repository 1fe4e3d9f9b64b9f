import { useRef } from 'react';

import { useAction } from '../../../components/useAction';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { Refused, Unanswered } from '../../../services/failure';
import { usePayment } from '../../../services/payments/usePayment';
import { PaymentStore } from '../../../stores/PaymentStore';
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

type Order = { planId: string; amount: number; discounts: { pwdId?: string; seniorCitizenId?: string; voucherCode?: string } };

/** Pays for a package that is bought once. After a start that got no answer the package itself tells whether it is paid. */
export function useConciergePayment({ planId, amount, discounts }: Order) {
  const transactionId = useRef<string>(undefined);
  /** The package's end before the first start. */
  const before = useRef<{ expiry: string | undefined }>(undefined);

  const { stage, pay, chooseAgain } = usePayment({
    amount,
    async start(method) {
      const { tokenId, authenticationId } = PaymentStore.store;
      const card = method === 'CARD' ? { tokenId, authenticationId } : {};
      const variables = { input: { method, platform: 'NATIVE', planId, ...discounts, ...card } };
      const { data } = await client.mutate({ mutation: Initialized_Payment_Subscription, variables });
      const { errors, paymentInfo } = data?.initializeSubscriptionPayment ?? {};
      if (errors?.length) throw new Refused(errors[0].message ?? undefined);
      if (!paymentInfo) throw new Unanswered();
      transactionId.current = paymentInfo.transactionId ?? undefined;
      return paymentInfo;
    },
    async find() {
      const expiry = await readExpiry(planId);
      before.current ??= { expiry };
      return expiry === before.current.expiry ? null : { paymentId: null, outcome: 'captured' };
    },
    onPaid() {
      const params = { type: 'success', transactionId: transactionId.current };
      resetTo('Dashboard', { name: 'ConciergeNav', state: { routes: [{ name: 'ConciergeTransactionDetails', params }] } });
    },
  });
  const { run } = useAction(pay, { spinner: false, onFailure: (failure) => showAlert({ title: errorText(failure) }) });
  return { stage, pay: run, chooseAgain };
}
