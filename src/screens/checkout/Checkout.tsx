/*
 * Brings together the reserved event, the payer, the price and the chosen method, and lets the
 * person pay once payButton finds nothing missing. A voucher or an ID changes what useOrderSummary
 * asks for, and its answer feeds the button and the payment. The stage of useConsultationPayment
 * then decides what is shown: the checkout itself or one of the payment's pages. Running out of
 * time, told by the event or by the footer's countdown, lets go of the reservation.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSnapshot } from 'valtio';

import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { useRefusedDiscount } from '../../components/checkout/useRefusedDiscount';
import { usePayer } from '../../components/checkout/usePayer';
import { ConciergeButton } from '../../components/header/ConciergeButton';
import { SelectIdButton } from '../../components/ids/SelectIdButton';
import { CommonHeader } from '../../components/layout/CommonHeader';
import { ListFailure } from '../../components/lists/ListFailure';
import { CheckoutProcessingPayment } from '../../components/payments/CheckoutProcessingPayment';
import { PaymentUnknown } from '../../components/payments/PaymentUnknown';
import { useScreen } from '../../components/useScreen';
import type { UserDocument } from '../../graphql/SelectIdQuery';
import type { VerifiedVoucher } from '../../graphql/VoucherQueries';
import { useParams } from '../../navigation/useParams';
import { Reservation } from '../../services/consultations/reservation';
import { kindOf } from '../../services/consultations/services';
import { IdCardStore } from '../../stores/IdCardStore';
import { PaymentStore } from '../../stores/PaymentStore';
import { payButton } from './checkoutState';
import { CheckoutFooter } from './parts/CheckoutFooter';
import { CheckoutLoader } from './parts/CheckoutLoader';
import { CheckoutOrderSummary } from './parts/CheckoutOrderSummary';
import { CheckoutPaymentOption } from './parts/CheckoutPaymentOption';
import { ConsultationUnpaid } from './parts/ConsultationUnpaid';
import { ConsultUsers } from './parts/ConsultUsers';
import { Section } from '../../components/checkout/Section';
import { TimeNotices } from './parts/TimeNotices';
import { VoucherButton } from './promo/VoucherButton';
import { useConsultationEvent } from './useConsultationEvent';
import { useConsultationPayment } from './useConsultationPayment';
import { useDefaultMethod } from './useDefaultMethod';
import { useOrderSummary } from './useOrderSummary';

/** Turns a reserved consultation into a paid one. */
export function Checkout() {
  useScreen();
  const navigation = useNavigation();
  const consultation = useParams('Checkout');
  const { eventId, service, doctorId, specializations } = consultation;
  const kind = kindOf(service.type);

  const { event, end, ...asked } = useConsultationEvent(eventId);
  const { payer, ...profile } = usePayer();
  // Set by the countdown in the footer, which can run out before the event itself tells of an end.
  const [isTimeUp, setIsTimeUp] = useState(false);
  // Kept here: the notices go while a payment's pages take the checkout's place.
  const [isNoticeRead, setIsNoticeRead] = useState(false);
  // A voucher and an ID exclude each other: each one's button is prohibited while the other is
  // set.
  const [voucher, setVoucher] = useState<VerifiedVoucher | null>(null);
  const { activeCheckout, selectedIdCard } = useSnapshot(IdCardStore.store);
  // One that was chosen for medicines has no say here.
  const card = activeCheckout === 'consult' ? (selectedIdCard as UserDocument | null) : null;
  // Clears both, so neither caller has to know which discount was refused.
  const takeOff = () => {
    setVoucher(null);
    IdCardStore.setSelectedIdCard(null);
  };
  // The loaded event is put beside the route's params, so the order is worked out from both.
  const order = useOrderSummary({ ...consultation, event }, { voucher, card, takeOff });
  useRefusedDiscount(order.discountFailure, takeOff);
  const { paymentMethod: method, tokenId } = useSnapshot(PaymentStore.store);
  useDefaultMethod();
  // An ID is chosen for one consultation.
  useEffect(() => () => IdCardStore.setSelectedIdCard(null), []);

  const button = payButton({ kind, price: order.price, total: order.total, verifiedEmail: payer?.verifiedEmail, method, tokenId });
  // The same answer guards the button and the payment: with a total of 500 and no method, missing
  // is "method" and canPay is false.
  const canPay = button.missing === undefined;
  const { stage, pay, tryAgain, chooseAgain, busy } = useConsultationPayment(consultation, event, { ...order, card, voucher, canPay });

  // What has run out is nobody's any more: no other screen asks about it.
  const isOver = end !== undefined || isTimeUp;
  // Either sign of the end is enough, and the effect waits for it: merely leaving the checkout
  // doesn't forget the reservation.
  useEffect(() => {
    if (isOver) Reservation.forget(eventId);
  }, [isOver, eventId]);

  const goHome = () => navigation.navigate('Dashboard');
  // The returns for the stages come after all hooks, which React needs in the same order on each
  // render. This one comes first and ignores isOver, so an unclear payment is still shown when the
  // time runs out.
  if (stage === 'earlier' || stage === 'unknown') {
    return (
      <BaseScreen>
        <PaymentUnknown stage={stage} onLeave={goHome} goBack={chooseAgain} />
      </BaseScreen>
    );
  }
  if (busy || stage === 'started' || stage === 'gateway') {
    // A way back exists only at the gateway and while nothing is busy; a payment that has just
    // started can't be left from here.
    return <CheckoutProcessingPayment goBack={!busy && stage === 'gateway' ? chooseAgain : undefined} />;
  }
  // After the time is up a failed payment falls through to the checkout, where TimeNotices tells
  // of the end, since trying again would lead nowhere.
  if (stage === 'failed' && !isOver) return <ConsultationUnpaid eventId={eventId} amount={order.totalText} tryAgain={tryAgain} goBack={chooseAgain} />;

  function content() {
    const failure = asked.error ?? profile.error;
    // Either read may have failed, so both are asked again together.
    if (failure) return <ListFailure error={failure} refresh={() => Promise.all([asked.refetch(), profile.refetch()])} />;
    // The loader is for the first price only. When a voucher starts a new question after a total
    // of 500, the page stays and the summary is marked as old. A first question that failed shows
    // the page too, with the button held back by the missing price.
    if (!event || !payer || (order.total === undefined && order.price === 'asking')) return <CheckoutLoader />;
    // Without a service name the consultation is the doctor's own, and the voucher is checked
    // against the doctor's id and first specialization. Otherwise both stay blank and the service
    // name goes along instead.
    const isDoctorsOwn = !service.serviceName;
    const item = {
      sku: isDoctorsOwn ? (doctorId ?? '') : '',
      specialization: isDoctorsOwn ? (specializations[0]?.name ?? '') : '',
      price: order.total,
      quantity: 1,
    };
    // An unknown total must not pass for free, so undefined is ruled out before the comparison.
    const isNothingDue = order.total !== undefined && order.total <= 0;
    // The footer gets an eventId only for a specialist whose time still runs; once onTimeUp has
    // set the state, the countdown goes away.
    return (
      <>
        <ScrollView contentContainerStyle={styles.content}>
          <ConsultUsers
            userId={event.requestBy?.id}
            patientName={event.requestBy?.name}
            doctorId={event.requestTo?.id}
            start={kind === 'scheduled' ? event.start : undefined}
            reason={consultation.chiefComplaint}
            attachedFiles={consultation.documents.length}
          />
          <Section>
            <VoucherButton
              applied={voucher}
              question={{ serviceType: service.type as never, items: [item], service: service.serviceName ?? null }}
              onSuccess={setVoucher}
              onCancel={() => setVoucher(null)}
              isProhibited={card !== null}
              disabled={order.isFree || order.total === undefined}
            />
          </Section>
          <Section title="Attach ID" titleSize="xl" about="For benefits & discounts">
            <SelectIdButton activeCheckout="consult" isProhibited={voucher !== null} disabled={isNothingDue || order.total === undefined} />
          </Section>
          <CheckoutPaymentOption isNothingDue={isNothingDue} onEdit={() => navigation.navigate('PaymentMethod', { amount: order.totalText })} />
          <CheckoutOrderSummary lines={order.lines} isOld={order.price !== 'known'} />
        </ScrollView>
        <CheckoutFooter
          eventId={kind === 'specialist' && !isOver ? eventId : undefined}
          order={order}
          payer={payer}
          button={button}
          onPay={pay}
          onTimeUp={() => setIsTimeUp(true)}
        />
      </>
    );
  }

  // An end told by the event takes precedence; the countdown alone counts as "expired".
  return (
    <BaseScreen backgroundColor="#F7F9FA" enableInactivity>
      <CommonHeader title="Checkout" progress={100} right={<ConciergeButton size="7" />} />
      {content()}
      <TimeNotices isSpecialist={kind === 'specialist'} end={end ?? (isTimeUp ? 'expired' : undefined)} isRead={isNoticeRead} onRead={() => setIsNoticeRead(true)} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(3), padding: space(4) },
});
