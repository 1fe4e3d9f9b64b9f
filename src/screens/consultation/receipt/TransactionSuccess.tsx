import { useEffect, useEffectEvent } from 'react';

import { Colors } from '../../../assets/colors';
import { BookingDeclined, cardSuccess, DoctorNoShow } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import type { Action } from '../../../components/buttons/ActionButtons';
import { Bill } from '../../../components/consultations/Bill';
import { CancelReason } from '../../../components/consultations/CancelReason';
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
import { goHome } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { Refused } from '../../../services/failure';
import { EventService } from '../../../utils/enumerations';
import { getLatestDate } from '../../../utils/CommonUtils';
import { formatDate } from '../../../utils/dates';
import { isMentalHealth, NO_SHOW, type Stage } from '../stage';
import { useConsultation } from '../useConsultation';
import { endConsultation, useConsultationDoctorNoShow } from '../useSessionEnd';
import { People } from './People';
import { useProceed } from './useProceed';

function outcome(stage: Stage, event: ConsultationEvent | undefined) {
  if (stage === 'cancelled') {
    return {
      picture: BookingDeclined,
      title: 'Consultation Cancelled',
      text: 'You have successfully cancelled your consultation. Please wait for your refund within 24 hours. Cancellation policy applies. Thank you.',
    };
  }
  if (stage === 'noShow') {
    return {
      picture: DoctorNoShow,
      title: 'Doctor No Show',
      text: NO_SHOW,
    };
  }
  const who = event && isMentalHealth(event) ? 'Mental Health Counselor' : 'doctor';
  return { picture: cardSuccess, title: 'Transaction Success', text: `Thank you for choosing VeloraMD please wait for your ${who} in the waiting room` };
}

const soon = <Shimmer width={120} height={19} />;

/** The receipt of a consultation on demand, and the way into its room. */
export function TransactionSuccess() {
  const { eventId } = useParams('TransactionSuccess');
  const { event, stage, error, isMissing, refetch } = useConsultation(eventId, 1000, 'cache-and-network');
  const transactionId = event?.transactionId;
  const proceed = useProceed(event, stage);

  useConsultationDoctorNoShow(eventId);
  // A chat with whoever is on duty ends while this page lies below it.
  const isCompleted = stage === 'completed';
  useEffect(() => {
    if (isCompleted) endConsultation(eventId);
  }, [isCompleted, eventId]);
  // Only its buttons lead on.
  useBackGuard(() => true);

  const service = event?.service;
  const logArrival = useEffectEvent(() => {
    if (service === EventService.ON_DEMAND_VIDEO_SPECIALIST) logEventWithDefaultKey('success_ondemand_specialize', 'landed on Payment Successful page');
    if (service === EventService.ON_DEMAND_VIDEO_GP || service === EventService.ON_DEMAND_CHAT_GP) {
      logEventWithDefaultKey('success_ondemand_inhouse', 'landed on consult Payment Successful page');
    }
  });
  useEffect(() => logArrival(), [service]);

  if (!event && (error || isMissing)) {
    return (
      <BaseScreen enableInactivity>
        <CommonHeader customFunction={goHome} />
        <ListFailure error={error ?? new Refused('We couldn’t find this consultation.')} refresh={refetch} />
      </BaseScreen>
    );
  }
  const isCancelled = stage === 'cancelled';
  const reason = getLatestDate(event?.history ?? [], 'timestamp')?.reasonForAction;
  const ways: Action[] = isCancelled
    ? [{ label: 'Back to Home page', onPress: goHome }]
    : [{ label: 'Proceed to waiting room', onPress: proceed.run, loading: proceed.busy || !event }, { label: 'Go back to home page', plain: true, onPress: goHome }];
  return (
    <BaseScreen enableInactivity>
      <ResultPage
        {...outcome(stage, event)}
        pictureSize={isCancelled ? 119 : 68}
        left={isCancelled ? <CloseCross onPress={goHome} /> : undefined}
        right={isCancelled ? <GetHelp page="Consult Transaction Success" transactionNumber={transactionId ?? undefined} /> : <ConciergeButton size="7" />}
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
        <Bill transactionId={event?.transactionId} />
      </ResultPage>
    </BaseScreen>
  );
}
