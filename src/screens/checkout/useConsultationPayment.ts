/*
 * Ties the general payment flow to one reserved consultation. A press runs `pay`, which starts a
 * payment, and an entry in startedPurchases records it so that it can be found again later. Once
 * paid, the reservation is forgotten and the navigation goes on; the same happens when the event
 * turns out to be paid already. The refs carry what must outlast a render: the entries begun here,
 * the wish to try again, and the latest pay, canPay and status.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import { useInFront } from '../../navigation/useInFront';
import { showAlert } from '../../platform/alert';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { Reservation } from '../../services/consultations/reservation';
import { findConsultationPayment, isConsultationOver, standingOf } from '../../services/consultations/standing';
import { failureKind } from '../../services/failure';
import { initializePayment } from '../../services/payments/consultation';
import type { FoundPayment } from '../../services/payments/readPayment';
import { usePayment } from '../../services/payments/usePayment';
import { startedPurchases } from '../../services/purchases/startedPurchases';
import { PaymentStore } from '../../stores/PaymentStore';
import { errorText } from '../../utils/errorText';
import { insist } from '../../utils/flow';
import { toAmount } from '../../utils/money';
import { useAction } from '../../components/useAction';
import { useAfterPayment } from './useAfterPayment';
import type { useOrderSummary } from './useOrderSummary';

type Price = Pick<ReturnType<typeof useOrderSummary>, 'total' | 'askAgain'> & {
  card: UserDocument | null;
  voucher: VerifiedVoucher | null;
  /** Whether all is there that a payment needs, the price above all. */
  canPay: boolean;
};

/** Pays for the reserved consultation, once, and goes on to it. */
export function useConsultationPayment(consultation: CheckoutParams, event: ConsultationEvent | null | undefined, { total = 0, askAgain, card, voucher, canPay }: Price) {
  const { eventId, service } = consultation;
  const goOn = useAfterPayment(consultation);
  function leave() {
    Reservation.forget(eventId);
    goOn();
  }
  /** The entries of what this checkout has begun. */
  const begun = useRef<string[]>([]);
  const find = () => findConsultationPayment(eventId, begun.current);

  /** The phone may end the app meanwhile, and the money still move. */
  async function remember({ paymentId, method, amount = total }: FoundPayment) {
    // Without a payment id there is nothing to record, and an id that is already known isn't
    // recorded twice.
    const known = await startedPurchases.ofConsultation(eventId);
    if (!paymentId || known.some((one) => one.paymentId === paymentId)) return;
    // An entry begun here that still lacks its payment id is completed, not doubled: with entry
    // 'a' in `begun` and payment 'p1' found, 'a' gets 'p1' and nothing is added. Entries of other
    // checkouts are left alone.
    const lost = known.find((one) => !one.paymentId && begun.current.includes(one.id));
    if (lost) return startedPurchases.note(lost.id, { paymentId });
    await startedPurchases.add({ kind: 'consultation', eventId, method: method ?? PaymentStore.store.paymentMethod ?? '', amount, paymentId });
  }

  const { stage, pay, chooseAgain } = usePayment({
    amount: total,
    service: 'consult',
    eventId,
    // The price, ID card and promo code are those of the render this start belongs to, which is
    // why the loop below takes `pay` from `latest`.
    async start(method) {
      const promoCode = voucher?.verifyVoucher?.data?.voucher_code;
      return startedPurchases.begin(
        { kind: 'consultation', eventId, method, amount: total },
        (id) => {
          // Noted before the request goes out, so that `find` knows the entry even if the answer
          // gets lost.
          begun.current.push(id);
          return initializePayment({ eventId, serviceType: service.type ?? '', price: total, discountCard: card, promoCode }, method);
        },
        async () => {
          // A failed lookup gives undefined, while null means that the lookup found no payment.
          // The two must stay apart: for undefined the answer below is false, so not knowing
          // doesn't pass for "nothing was begun".
          const found = await find().catch(() => undefined);
          // A payment whose id is already in the entries was there before this start got an
          // answer, so it isn't the result of this start.
          const isEarlier = (await startedPurchases.ofConsultation(eventId)).some(({ paymentId }) => paymentId && paymentId === found?.paymentId);
          return found === null || isEarlier || found?.outcome === 'refused' || found?.outcome === 'gone';
        },
      );
    },
    find,
    // A failure to write the entry is only logged; it must not break off the payment that is being
    // followed.
    onFollowed: (payment) => remember(payment).catch(console.warn),
    askPrice: async () => toAmount((await askAgain()).data?.consultationOrderSummary?.totalPayment as string),
    onPaid() {
      // Card payments and those with nothing to pay log no completion here; the same condition
      // guards the failure events below.
      if (total > 0 && PaymentStore.store.paymentMethod !== 'CARD') {
        logEventWithDefaultKey('ondemand_payment_completed', 'Ondemand payment completed');
        logEventWithDefaultKey('consultation_payment_completed', 'Consultation payment completed');
      }
      leave();
    },
    // What is over says so on the checkout itself.
    onGone: () => {},
    // Only sets a flag. The loop in the action reads it once the running attempt has returned, so
    // two attempts don't overlap.
    onTryAgain: () => void (again.current = true),
  });
  const again = useRef(false);
  // An attempt can take minutes: the next one goes by what holds then.
  const latest = useRef({ pay, canPay, status: event?.status });
  // Has no dependency list on purpose: it runs after each render, so `latest` doesn't lag behind.
  useEffect(() => void (latest.current = { pay, canPay, status: event?.status }));

  // What is paid already is no checkout any more: it may have been opened from an old link, or paid on another phone.
  const inFront = useInFront();
  const status = event?.status;
  // True in any stage between the press and the result.
  const isWaiting = stage !== 'idle' && stage !== 'failed';
  const skip = useEffectEvent(async () => {
    // While an attempt is under way, onPaid does the leaving; without this test both could call
    // leave().
    if (!event || isWaiting) return;
    // If the standing can't be learned, the result is undefined and the checkout simply stays.
    const standing = await insist(() => standingOf(event)).catch(console.warn);
    if (standing === 'paid' && (await inFront())) leave();
  });
  // Asks on opening, when the status changes, and when an attempt begins or ends; the second test
  // in `skip` lets the start of an attempt pass.
  useEffect(() => void skip(), [status, isWaiting]);

  const { run, busy } = useAction(
    async () => {
      do {
        // Cleared before each attempt; left at true, one wish to try again would repeat the
        // payment without end.
        again.current = false;
        logEventWithDefaultKey('proceed_payment', 'clicked Pay & Confirm');
        await latest.current.pay();
      } while (again.current && latest.current.canPay);
      return undefined;
    },
    {
      spinner: false,
      onFailure(failure) {
        if (total > 0 && PaymentStore.store.paymentMethod !== 'CARD' && failureKind(failure) === 'refused') {
          logEventWithDefaultKey('ondemand_payment_failed', 'Ondemand error in payment gateway');
          logEventWithDefaultKey('consultation_payment_failed', 'Consultaton error in payment gateway');
        }
        // What has run out says so on the page itself.
        if (!isConsultationOver(latest.current.status)) showAlert({ title: 'Error', message: errorText(failure) });
      },
    },
  );

  return {
    stage,
    pay: run,
    busy,
    chooseAgain,
    /** After a failure: back to the checkout, and on from there. */
    tryAgain() {
      // The stage is put back before the next run. If something is missing by now, say the price,
      // canPay is false and the person stays on the checkout.
      chooseAgain();
      if (canPay) void run();
    },
  };
}
