/*
 * Pays for a one-time package after checking that the person doesn't hold it already. A press on
 * pay first runs isHeld, which notes the plan's current end in a ref; a plan that still runs sets
 * holds, otherwise the payment goes on. When it starts, that noted end is compared with a fresh
 * reading, so isHeld has to come first. Finding an earlier payment and building the receipt both
 * look the purchase up by plan and discounts.
 */
import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import { goHome, resetTo } from '../../../navigation/navigationRef';
import { useIsMounted } from '../../../navigation/useIsMounted';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { Refused, Unanswered } from '../../../services/failure';
import { beforePaying } from '../../../services/payments/beforePaying';
import type { PaymentOrder } from '../../../services/payments/paymentOrder';
import { usePayment } from '../../../services/payments/usePayment';
import { readEnd } from '../../../services/plans/packages';
import { findEarlierPurchase } from '../../../services/purchases/tell';
import { digestOf, startedPurchases } from '../../../services/purchases/startedPurchases';
import { type PaymentMethod, PaymentStore } from '../../../stores/PaymentStore';
import { errorText } from '../../../utils/errorText';
import { lookFor } from '../../../utils/flow';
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

  // Describes a purchase by its plan and a digest of its discounts. It is built in one place so
  // that the check, the start and both lookups ask after the same purchase.
  const wanted = async () => ({ kind: 'package', plan: planId, digest: await digestOf(discounts) }) as const;

  /** The offer opens also for a holder whose plan could not be checked. What a payment on this phone has brought, `find` tells. */
  async function isHeld(): Promise<boolean> {
    before.current = await readEnd(planId);
    // Without an end, Date.parse('') gives NaN, and NaN is never greater than now, so the plan is
    // not held and the second lookup is skipped. With an end still to come, a purchase already
    // marked 'bought' lets the payment go on, where find can bring it up.
    return Date.parse(before.current ?? '') > Date.now() && (await findEarlierPurchase(await wanted()))?.is !== 'bought';
  }

  async function initialize(method: PaymentMethod) {
    const { tokenId, authenticationId } = PaymentStore.store;
    // The card's two ids go along for 'CARD' only; with another method the input doesn't have
    // these keys.
    const card = method === 'CARD' ? { tokenId, authenticationId } : {};
    const variables = { input: { method, platform: 'NATIVE', planId, ...discounts, ...card } };
    const { data } = await client.mutate({ mutation: Initialized_Payment_Subscription, variables });
    const { errors, paymentInfo } = data?.initializeSubscriptionPayment ?? {};
    // Errors in the reply mean a clear no, told with the first message. A reply with neither
    // errors nor payment details leaves the outcome open, so it is thrown as Unanswered instead.
    if (errors?.length) throw new Refused(errors[0].message ?? undefined);
    if (!paymentInfo) throw new Unanswered();
    return paymentInfo;
  }

  const { pay, ...payment } = usePayment({
    amount,
    service: 'plan',
    helpPage: 'Concierge Payment Failed',
    askPrice,
    // The failure page says all.
    onCardRefused: () => {},
    async start(method) {
      const end = await beforePaying(() => readEnd(planId));
      // While the bank asked, another phone may have bought it.
      if (end !== before.current) throw new Refused('You already have this plan. Nothing has been paid this time.');
      const purchase = { ...(await wanted()), before: before.current, method, amount };
      // The last argument tells whether the plan's end is still the one from before the payment. A
      // failed reading becomes null, which equals neither a date nor undefined, so it never passes
      // for unchanged.
      return startedPurchases.begin(purchase, () => initialize(method), async () => (await readEnd(planId).catch(() => null)) === before.current);
    },
    find: async () => (await findEarlierPurchase(await wanted()))?.payment ?? null,
    async onPaid() {
      // An earlier payment may have gone through in place of the last one.
      const look = async () => {
        const { id: purchase, result } = (await findEarlierPurchase(await wanted())) ?? {};
        return result?.kind === 'package' ? { purchase, transactionId: result.transactionId, amount: result.paid } : undefined;
      };
      // A failed lookup gives null and leads home. Undefined is a different case: the success page
      // still opens, with nothing but its type.
      const receipt = await lookFor(look).catch(() => null);
      // The lookup takes time; if the person has left the checkout meanwhile, a reset would pull
      // them away from where they are now.
      if (!isMounted()) return;
      // Without an answer Home tells it later.
      if (receipt === null) return goHome();
      const params = { type: 'success', ...receipt };
      resetTo('Dashboard', { name: 'ConciergeNav', state: { routes: [{ name: 'ConciergeTransactionDetails', params }] } });
    },
  });
  const [holds, setHolds] = useState(false);
  // The action returns the next step instead of taking it: a function that opens the notice, or
  // pay itself. If the check fails, neither is returned and an alert shows the error.
  const { run, busy } = useAction(async () => ((await beforePaying(isHeld)) ? () => setHolds(true) : pay), {
    spinner: false,
    onFailure: (failure) => showAlert({ title: errorText(failure) }),
  });
  // The inner pay was taken out of payment above, so callers get only the one that checks first.
  return { ...payment, pay: run, busy, holds };
}
