import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { useIsMounted } from '../../../navigation/useIsMounted';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { failureKind, NotSent, Refused, Unanswered } from '../../../services/failure';
import type { PaymentOrder } from '../../../services/payments/payment';
import { type FoundPayment, isPending } from '../../../services/payments/readPayment';
import { usePayment } from '../../../services/payments/usePayment';
import { lookForPackage, readEnd } from '../../../services/plans/packages';
import { digestOf, inDoubt, mostOpen, startedPurchases } from '../../../services/purchases/startedPurchases';
import { type PaymentMethod, PaymentStore } from '../../../stores/PaymentStore';
import { errorText } from '../../../utils/errorText';
import { Initialized_Payment_Subscription } from '../graphql/ConciergeSubscriptionQueries';

type Order = Pick<PaymentOrder, 'amount' | 'askPrice'> & {
  planId: string;
  discounts: { pwdId?: string; seniorCitizenId?: string; voucherCode?: string };
};

/** Pays for a package that is bought once. */
export function useConciergePayment({ planId, amount, discounts, askPrice }: Order) {
  const isMounted = useIsMounted();
  /** The end of what the person holds, before this payment. */
  const before = useRef<string>(undefined);
  /** What has brought it, and what its receipt tells: nothing where that was another phone's payment. */
  const bought = useRef<{ by?: string; isOpen?: boolean; transactionId?: string; amount?: number }>({});

  const readStarted = async () => (await startedPurchases.of('package')).filter(({ plan }) => plan === planId);

  /** The offer opens also for a holder whose plan could not be checked. What a payment on this phone has brought, `find` tells. */
  async function isHeld(): Promise<boolean> {
    before.current = await readEnd(planId);
    const until = Date.parse(before.current ?? '');
    return until > Date.now() && !(await readStarted()).some((one) => until > (Date.parse(one.before ?? '') || 0));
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

  async function find(): Promise<FoundPayment | null> {
    const digest = await digestOf(discounts);
    const pending: FoundPayment[] = [];
    for (const started of await readStarted()) {
      const { payment, isThere } = await lookForPackage(started);
      const isPaid = payment?.outcome === 'captured';
      if (isPaid || isThere) {
        bought.current = { by: started.id, isOpen: isPending(payment), ...(isPaid && { transactionId: started.transactionId, amount: payment.amount }) };
        return { paymentId: null, ...payment, outcome: 'captured' };
      }
      if (payment?.outcome === 'refused') await startedPurchases.remove(started.id);
      else pending.push({ ...(payment ?? inDoubt(started)), isForOther: started.digest !== digest });
    }
    return mostOpen(pending);
  }

  const { pay, ...payment } = usePayment({
    amount,
    service: 'plan',
    helpPage: 'Concierge Payment Failed',
    askPrice,
    // The failure page says all.
    onCardRefused: () => {},
    async start(method) {
      const end = await readEnd(planId).catch(() => {
        throw new NotSent('We couldn’t check your plans. Nothing has been paid yet.');
      });
      // While the bank asked, another phone may have bought it.
      if (end !== before.current) throw new Refused('You already have this plan. Nothing has been paid this time.');
      const id = await startedPurchases.add({ kind: 'package', plan: planId, before: before.current, digest: await digestOf(discounts), method, amount });
      try {
        const paymentInfo = await initialize(method);
        const ids = { paymentId: paymentInfo.paymentId ?? undefined, transactionId: paymentInfo.transactionId ?? undefined };
        await startedPurchases.note(id, ids);
        bought.current = { by: id, transactionId: ids.transactionId, amount };
        return paymentInfo;
      } catch (failure) {
        const kind = failureKind(failure);
        // A bad line repeats requests: the first may have brought what the second is refused for.
        const isNothing = kind === 'not sent' || (kind === 'refused' && (await readEnd(planId).catch(() => null)) === before.current);
        if (isNothing) await startedPurchases.remove(id);
        throw failure;
      }
    },
    find,
    async onPaid() {
      // An earlier payment may have gone through in place of the last one.
      await find().catch(() => undefined);
      if (!isMounted()) return;
      const { by, isOpen, ...paid } = bought.current;
      // One that can still be paid stays in sight.
      if (by) void (isOpen ? startedPurchases.note(by, { isRead: true }) : startedPurchases.tell(by));
      const params = { type: 'success', ...paid };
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
