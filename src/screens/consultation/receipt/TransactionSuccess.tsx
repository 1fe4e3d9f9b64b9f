/*
 * Shows the receipt of a booked consultation, with wording, picture and buttons that follow its
 * stage. useConsultation delivers the event and the stage; outcome turns them into the head of the
 * page, and useProceed into the action behind the room button. Effects run alongside: one ends the
 * session when the stage becomes completed or missed, another logs the arrival once the service is
 * known. Whether the patient has already been in the room is read from roomVisits, to which
 * useProceed adds when it opens a chat.
 */
import { useEffect, useEffectEvent } from 'react';

import { Colors } from '../../../assets/colors';
import { BookingDeclined, cardSuccess, consultNotYetComplete, DoctorNoShow } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import type { Action } from '../../../components/buttons/ActionButtons';
import { Bill } from '../../../components/consultations/Bill';
import { CancelReason } from '../../../components/consultations/CancelReason';
import { useRead } from '../../../components/consultations/useRead';
import { usePaidAmount } from '../../../components/consultations/usePaidAmount';
import { GetHelp } from '../../../components/header/GetHelp';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { ListFailure } from '../../../components/lists/ListFailure';
import { Shimmer } from '../../../components/lists/Shimmer';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import type { ConsultationEvent } from '../../../graphql/ConsultationQueries';
import { goHome, goToConsultation } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { endingText, LEFT, NO_SHOW, WAY_BACK } from '../../../services/consultations/endings';
import { roomVisits } from '../../../services/consultations/roomVisits';
import { isGivenUp } from '../../../services/consultations/waiting';
import { Refused } from '../../../services/failure';
import { EventService } from '../../../utils/enumerations';
import { getLatestDate } from '../../../utils/CommonUtils';
import { formatDate } from '../../../utils/dates';
import { isMentalHealth, type Stage } from '../stage';
import { useConsultation } from '../useConsultation';
import { endConsultation, useConsultationDoctorNoShow } from '../useSessionEnd';
import { People } from './People';
import { useProceed } from './useProceed';

/**
 * Both stages get the close cross, the help button and the reason. Declined differs in its title
 * and in the extra button to find another doctor.
 */
const isOff = (stage: Stage) => stage === 'cancelled' || stage === 'declined';

/** Some are never ended by their doctor: nobody knows whether there is still somebody to wait for. */
const isForgotten = (stage: Stage, event: ConsultationEvent | undefined) => (stage === 'waiting' || stage === 'open') && isGivenUp(event?.createdAt);

/**
 * The order matters. The caller sets hasLeft only for waiting and open, so testing it first cannot
 * hide an end, but it does come before the text for a forgotten consultation. Whatever no
 * condition catches gets the success text.
 */
function outcome(stage: Stage, event: ConsultationEvent | undefined, paid: number | undefined, hasLeft: boolean) {
  if (hasLeft) return { picture: consultNotYetComplete, ...LEFT };
  if (isOff(stage)) {
    const title = stage === 'declined' ? 'Your request has been declined' : 'Consultation Cancelled';
    return { picture: BookingDeclined, title, text: endingText(event?.status, paid, 'You have successfully cancelled your consultation.') };
  }
  if (stage === 'noShow') {
    return {
      picture: DoctorNoShow,
      title: 'Doctor No Show',
      text: NO_SHOW,
    };
  }
  if (isForgotten(stage, event)) {
    // The payment is mentioned only for a known amount above zero. While paid is undefined or 0,
    // the sentence ends after "we’ll look into it".
    const day = formatDate(event?.createdAt, 'MMMM DD, YYYY');
    const text = `You booked it on ${day}. If nobody is there any more, please use “Get Help”: we’ll look into it${paid ? ', and into your payment' : ''}.`;
    return { picture: consultNotYetComplete, title: 'Your consultation is still open', text };
  }
  // Until the event is there, the word is "doctor". Only an open stage says that somebody is
  // ready; the others ask the patient to wait.
  const who = event && isMentalHealth(event) ? 'Mental Health Counselor' : 'doctor';
  const next = stage === 'open' ? `your ${who} is ready for you` : `please wait for your ${who} in the waiting room`;
  return { picture: cardSuccess, title: 'Transaction Success', text: `Thank you for choosing VeloraMD ${next}` };
}

/**
 * Stands in for a booking detail until the event has arrived.
 */
const soon = <Shimmer width={120} height={19} />;

/** The receipt of a consultation on demand, and the way into its room. */
export function TransactionSuccess() {
  const { eventId } = useParams('TransactionSuccess');
  const { event, stage, error, isMissing, refetch } = useConsultation(eventId, 1000, 'cache-and-network');
  const transactionId = event?.transactionId;
  // The transaction is unknown until the event has been read, so the amount can be undefined on
  // the first renders, and outcome has to cope with that.
  const paid = usePaidAmount(transactionId);
  const proceed = useProceed(event, stage);
  useRead(event);

  useConsultationDoctorNoShow(eventId);
  // A chat with whoever is on duty ends while this page lies below it.
  const isOver = stage === 'completed' || stage === 'missed';
  // Taken out as a plain value, so that the effect below reruns when the status changes and not
  // whenever a new event object arrives.
  const status = event?.status ?? undefined;
  // The status is a dependency too: if it changes while the stage stays completed or missed,
  // endConsultation is called again.
  useEffect(() => {
    if (isOver) endConsultation(eventId, status);
  }, [isOver, eventId, status]);
  // Only its buttons lead on.
  useBackGuard(() => true);

  const service = event?.service;
  // On the first render the service may still be undefined, which matches neither condition and
  // logs nothing.
  const logArrival = useEffectEvent(() => {
    if (service === EventService.ON_DEMAND_VIDEO_SPECIALIST) logEventWithDefaultKey('success_ondemand_specialize', 'landed on Payment Successful page');
    if (service === EventService.ON_DEMAND_VIDEO_GP || service === EventService.ON_DEMAND_CHAT_GP) {
      logEventWithDefaultKey('success_ondemand_inhouse', 'landed on consult Payment Successful page');
    }
  });
  // Depends on the service alone, so later readings of the same event do not log the arrival
  // again.
  useEffect(() => logArrival(), [service]);

  // The failure page needs a missing event as well: an error while an event is at hand leaves the
  // receipt standing. The return comes after the hooks, because React needs them called in the
  // same order on each render.
  if (!event && (error || isMissing)) {
    return (
      <BaseScreen enableInactivity>
        <CommonHeader customFunction={goHome} />
        <ListFailure error={error ?? new Refused('We couldn’t find this consultation.')} refresh={refetch} />
      </BaseScreen>
    );
  }
  const isCancelled = isOff(stage);
  // A visit counts only while the consultation goes on. Once it has ended, the text for that end
  // is shown even if the patient was in the room.
  const hasLeft = (stage === 'waiting' || stage === 'open') && roomVisits.has(eventId);
  const needsHelp = isCancelled || isForgotten(stage, event);
  // The reason comes from the latest history entry. Without history there is none, and the block
  // for it is left out.
  const reason = getLatestDate(event?.history ?? [], 'timestamp')?.reasonForAction;
  // The first button is the filled one and those after it are plain. Going home is therefore plain
  // beside "Find another doctor" or the room button, and filled when it stands alone, as after a
  // plain cancellation or a no-show.
  const ways: Action[] = isCancelled
    ? [
        ...(stage === 'declined' ? [{ label: 'Find another doctor', onPress: goToConsultation }] : []),
        { label: 'Back to Home page', plain: stage === 'declined', onPress: goHome },
      ]
    : [
        // Nobody comes there any more.
        ...(stage === 'noShow' ? [] : [{ label: hasLeft ? WAY_BACK : 'Proceed to waiting room', onPress: proceed.run, loading: proceed.busy || !event }]),
        { label: 'Go back to home page', plain: stage !== 'noShow', onPress: goHome },
      ];
  // The larger picture goes with the pages that offer help or the way back. The transaction number
  // shimmers without an event and is blank when the event has none.
  return (
    <BaseScreen enableInactivity>
      <ResultPage
        {...outcome(stage, event, paid, hasLeft)}
        pictureSize={needsHelp || hasLeft ? 119 : 68}
        left={isCancelled ? <CloseCross atStart onPress={goHome} /> : undefined}
        right={needsHelp ? <GetHelp page="Consult Transaction Success" transactionNumber={transactionId ?? undefined} /> : <ConciergeButton size="7" />}
        buttons={ways}
      >
        <People event={event} />
        {isCancelled && reason && <CancelReason reason={reason} />}
        <DetailRows
          title="Booking Details"
          rows={[
            { label: 'Transaction No.', value: event ? (transactionId ?? '') : soon, color: Colors.primary },
            { label: 'Transaction date.', value: event ? formatDate(event.createdAt, 'MMMM DD, YYYY | hh:mm A') : soon },
          ]}
        />
        <Bill event={event} />
      </ResultPage>
    </BaseScreen>
  );
}
