/*
 * Lays out a loaded booking: its status, card, closing reason, details and bill, with buttons that
 * depend on where it stands. The status picks the texts and the logged event through statusView,
 * while isClosed decides between the two sets of buttons. Cancelling goes through the modal at the
 * end, which hands back the picked reason and asks for a refresh, so the new status arrives
 * through the event prop.
 */
import { useEffect, useState } from 'react';

import { Colors } from '../../../assets/colors';
import type { Action } from '../../../components/buttons/ActionButtons';
import { Bill } from '../../../components/consultations/Bill';
import { CancelBookingBottomModal } from '../../../components/consultations/CancelBookingBottomModal';
import { CancelReason } from '../../../components/consultations/CancelReason';
import { useMissed } from '../../../components/consultations/useMissed';
import { useOpenConsultation } from '../../../components/consultations/useOpenConsultation';
import { usePaidAmount } from '../../../components/consultations/usePaidAmount';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Plan } from '../../../components/profile/Plan';
import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { goHome } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { readEvent } from '../../../services/consultations/standing';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { formatDate } from '../../../utils/dates';
import { EventStatus } from '../../../utils/enumerations';
import { BookingCard } from './BookingCard';
import { closingReason, hoursTo, isBillDueOrUnknown, isCancellable, isClosed, statusView } from './bookingStatus';
import { useFindAnotherDoctor } from './useFindAnotherDoctor';

type Props = { event: ConsultationEvent; refresh: () => Promise<unknown> };

export function BookingPage({ event, refresh }: Props) {
  const { _id, service, status, transactionId, createdAt, requestBy, start, conferenceData } = event;
  // Until the list has come, or when it is empty, plan is undefined, and isBillDueOrUnknown then
  // answers true. The bill waits for loading to end before it shows a Plan, so that answer doesn't
  // flash up early.
  const plans = useFreshQuery(SubscriptionPlansCurrent, {});
  const plan = plans.data?.subscriptionPlansCurrent?.[0];
  const [cancels, setCancels] = useState(false);
  const [picked, setPicked] = useState<string>();
  const findAnother = useFindAnotherDoctor(event);
  const room = useOpenConsultation({ _id, service, status, startDate: start, roomUrl: conferenceData?.roomUrl ?? null });

  // Hooks have to run on every render, so this is asked for any status; its texts and buttons are
  // used only when the patient didn't show up.
  const { ways: waysBack, ...missed } = useMissed(event);
  const isMissed = status === EventStatus.PATIENT_NO_SHOW;

  // The status's log event is taken out under another name, both because event is the booking here
  // and to keep it from being spread into ResultPage.
  const { event: logged, ...view } = statusView(status, usePaidAmount(transactionId));
  const [name, definition] = logged ?? [];
  // It depends on the two strings and not on the array, so a refresh with the same status logs
  // nothing, while a change from pending to accepted logs once more.
  useEffect(() => {
    if (name && definition) void logEventWithDefaultKey(name, definition);
  }, [name, definition]);

  function cancel() {
    void logEventWithDefaultKey('activity_cancel_select', 'clicked cancel cl transaction');
    setCancels(true);
  }

  const isOver = isClosed(event);
  // The picked reason bridges the time until the history carries one.
  const closing = isOver ? closingReason(event, picked) : undefined;
  // A pending scheduled video without a way into the room gets "Cancel Schedule" and a prominent
  // "Back to home page". Once the room can be entered, "Enter waiting room" comes first and the
  // way home turns plain.
  const ways: Action[] = isOver
    ? [{ label: 'Find another doctor', onPress: findAnother }, ...(isMissed ? waysBack : []), { label: 'Go back to home page', plain: true, onPress: goHome }]
    : [
        ...(room.leadsIntoRoom ? [{ label: 'Enter waiting room', onPress: room.run, loading: room.busy }] : []),
        ...(isCancellable(event) ? [{ label: 'Cancel Schedule', plain: true, color: Colors.red, onPress: cancel }] : []),
        { label: 'Back to home page', plain: room.leadsIntoRoom, onPress: goHome },
      ];
  // The order of the spreads matters: what useMissed gives overrides the view's own fields. In the
  // modal, findCancelled reads the event anew, since the prop may still hold the status from
  // before the cancellation.
  return (
    <>
      <ResultPage {...view} {...(isMissed && missed)} pictureSize={120} left={<CloseCross atStart onPress={goHome} />} right={<ConciergeButton size="7" />} buttons={ways} refresh={refresh}>
        <BookingCard {...event} />
        {closing && <CancelReason {...closing} />}
        <DetailRows
          title="Booking Details"
          rows={[
            { label: 'Transaction No.', value: transactionId ?? '', color: Colors.primary },
            { label: 'Transaction date', value: formatDate(createdAt, 'dddd MMM D, YYYY | h:mm A') },
          ]}
        />
        <Bill
          event={event}
          title={['Amount Paid', '(Incl. VAT)']}
          whenFree={!plans.loading && <Plan plan={plan} billDue={isBillDueOrUnknown(plan)} containerWidth="auto" containerMarginTop={0} />}
        />
      </ResultPage>
      <CancelBookingBottomModal
        showModal={cancels}
        setShowModal={setCancels}
        transactionID={transactionId ?? ''}
        userId={requestBy?.id ?? ''}
        findCancelled={async () => (await readEvent(_id))?.status === EventStatus.PATIENT_CANCELLED}
        refreshBooking={() => void refresh().catch(() => undefined)}
        setPickedReason={setPicked}
        hoursBeforeSchedule={hoursTo(start)}
      />
    </>
  );
}
