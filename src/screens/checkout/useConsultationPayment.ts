import { useEffect, useEffectEvent, useRef } from 'react';

import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import { useInFront } from '../../navigation/useInFront';
import { showAlert } from '../../platform/alert';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { Reservation } from '../../services/consultations/reservation';
import { findConsultationPayment, readStanding, standingOf } from '../../services/consultations/standing';
import { failureKind } from '../../services/failure';
import { initializePayment } from '../../services/payments/consultation';
import { usePayment } from '../../services/payments/usePayment';
import { PaymentStore } from '../../stores/PaymentStore';
import { errorText } from '../../utils/errorText';
import { useAction } from '../../components/useAction';
import { useAfterPayment } from './useAfterPayment';
import { useMedicalCertificate } from './useMedicalCertificate';

type Price = {
  total: number | undefined;
  card: UserDocument | null;
  voucher: VerifiedVoucher | null;
  /** Whether all is there that a payment needs, the price above all. */
  canPay: boolean;
};

/** Pays for the reserved consultation, once, and goes on to it. */
export function useConsultationPayment(consultation: CheckoutParams, event: ConsultationEvent | null | undefined, { total = 0, card, voucher, canPay }: Price) {
  const { eventId, service } = consultation;
  const goOn = useAfterPayment(consultation);
  const noteCertificate = useMedicalCertificate(consultation);

  const { stage, pay, chooseAgain } = usePayment({
    amount: total,
    service: 'consult',
    eventId,
    start: (method) => {
      const promoCode = voucher?.verifyVoucher?.data?.voucher_code;
      return initializePayment({ eventId, serviceType: service.type ?? '', price: total, discountCard: card, promoCode }, method);
    },
    find: () => findConsultationPayment(eventId),
    onPaid() {
      if (total > 0 && PaymentStore.store.paymentMethod !== 'CARD') {
        logEventWithDefaultKey('ondemand_payment_completed', 'Ondemand payment completed');
        logEventWithDefaultKey('consultation_payment_completed', 'Consultation payment completed');
      }
      Reservation.markPaid(eventId);
      goOn();
    },
    onTryAgain: () => void (again.current = true),
  });
  const again = useRef(false);
  // An attempt can take minutes: the next one goes by what holds then.
  const latest = useRef({ pay, canPay });
  useEffect(() => void (latest.current = { pay, canPay }));

  // From its start until it surely failed it may be paid, also on a wallet's page that was left: nobody cancels it.
  useEffect(() => {
    if (stage === 'failed') Reservation.setPaying(null);
    else if (stage !== 'idle' && stage !== 'paid') Reservation.setPaying(eventId);
  }, [stage, eventId]);

  // What is paid already is no checkout any more: it may have been opened from an old link, or paid on another phone.
  const inFront = useInFront();
  const status = event?.status;
  const skip = useEffectEvent(async () => {
    if (!event || stage !== 'idle' || (await standingOf(event)) !== 'paid') return;
    Reservation.markPaid(eventId);
    if (await inFront()) goOn();
  });
  useEffect(() => void skip(), [status]);

  const { run, busy } = useAction(
    async () => {
      do {
        again.current = false;
        logEventWithDefaultKey('proceed_payment', 'clicked Pay & Confirm');
        if (!(await noteCertificate())) return undefined;
        const standing = await readStanding(eventId);
        if (standing === 'paid') {
          Reservation.markPaid(eventId);
          return goOn;
        }
        // What has run out says so on the page itself.
        if (standing === 'over') return undefined;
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
        showAlert({ title: 'Error', message: errorText(failure) });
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
      chooseAgain();
      if (canPay) void run();
    },
  };
}
