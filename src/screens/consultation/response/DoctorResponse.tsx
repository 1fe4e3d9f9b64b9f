/*
 * Follows one request to a specialist from the first question to its outcome. Two sources feed it:
 * the timer subscription fills the countdown, and useConsultation polls the event each second.
 * answerOf merges both into one answer, which picks the page to show, while effects on the stage
 * lead into the room or to the end of the consultation.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { usePaidAmount } from '../../../components/consultations/usePaidAmount';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { goHome, goToConsultation } from '../../../navigation/navigationRef';
import { useRoom } from '../../../navigation/rooms';
import { call } from '../../../platform/call';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { useEvents } from '../../../services/live/useEvents';
import { SUBSCRIBE_CONSULATION_ONDEMAND_SPECIALIST_TIMER } from '../graphql/SpecialistTimer';
import { useConsultation } from '../useConsultation';
import { endConsultation } from '../useSessionEnd';
import { answerOf, type Countdown } from './answer';
import { DoctorRejectedResponse } from './DoctorRejectedResponse';
import { DoctorResponseLoader } from './DoctorResponseLoader';
import { DoctorWaitingResponse } from './DoctorWaitingResponse';

/** Without a first word in this time the countdown is done without. */
const PATIENCE = 8000;

type Props = { eventID: string; /** Leads into the room, once. */ proceedToRoom: () => void };

/** Waits for the chosen specialist to accept, and says so when nobody does. */
export function DoctorResponse({ eventID, proceedToRoom }: Props) {
  // Undefined means that nothing has been told yet, which answerOf can read as 'asking'. An empty
  // object already counts as told, so the two must not be mixed up.
  const [countdown, setCountdown] = useState<Countdown>();
  const { event, stage, isCutOff } = useConsultation(eventID, 1000);
  const paid = usePaidAmount(event?.transactionId);
  useEvents(SUBSCRIBE_CONSULATION_ONDEMAND_SPECIALIST_TIMER, { eventId: eventID }, (message) =>
    setCountdown(message.consultationOnDemandSpecialistTimer as Countdown),
  );
  useBackGuard(() => true);
  // A phone that sleeps would miss the doctor.
  call.useScreenOn();

  useEffect(() => {
    // The updater keeps a countdown that came in time. Otherwise it becomes {}, and with the
    // status 'pending' the answer goes from 'asking' to 'waiting', without a timer to show.
    const timer = setTimeout(() => setCountdown((told) => told ?? {}), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const answer = answerOf(countdown, event?.status);
  // An acceptance without a room yet: the doctor is on the way.
  const isReady = answer === 'accepted' && stage === 'open';
  // The effect below runs again if isReady drops and returns, for instance when the room address
  // goes missing for one poll. The ref keeps proceedToRoom to a single call, and changing it draws
  // nothing anew.
  const isHandedOver = useRef(false);
  const handOver = useEffectEvent(() => {
    if (isHandedOver.current) return;
    isHandedOver.current = true;
    proceedToRoom();
  });
  useEffect(() => {
    if (isReady) handOver();
  }, [isReady]);

  // After a refusal or no answer the hook gets undefined instead of the room, so this page no
  // longer counts as one.
  const isWaiting = answer !== 'declined' && answer !== 'none';
  const { roomUrl, chatUrl } = event?.conferenceData ?? {};
  useRoom(isWaiting ? { eventId: eventID, chats: [roomUrl, chatUrl] } : undefined);

  // 'cancelled' and 'declined' are left out because this page tells of them itself, through the
  // answers 'none' and 'declined'.
  const isOver = stage === 'completed' || stage === 'noShow' || stage === 'missed';
  const status = event?.status ?? undefined;
  useEffect(() => {
    if (isOver) endConsultation(eventID, status);
  }, [isOver, eventID, status]);

  // Depends on the answer alone, so the polls that repeat 'none' don't log it again.
  useEffect(() => {
    if (answer === 'none') logEventWithDefaultKey('ondemand_specialist_knock_fail', 'doctor did not respond');
  }, [answer]);

  function findAnother() {
    logEventWithDefaultKey('ondemand_specialist_find_other_doc', 'clicked on find another doctor');
    goToConsultation();
  }

  function content() {
    if (answer === 'asking') return <DoctorResponseLoader />;
    // The later spread wins: a requestTo in the countdown's event replaces the polled one, and
    // without it the polled one stays.
    const { requestTo } = { ...event, ...countdown?.event };
    const doctor = { id: requestTo?.id, name: requestTo?.doctorName ?? '' };
    if (answer === 'declined') {
      // The countdown may have stopped before it told why.
      const history = [...(countdown?.event?.history ?? []), ...(event?.history ?? [])];
      // The countdown's entries stand first, so its reason is taken when both tell of the refusal.
      // Matching on 'decline' also finds longer actions such as 'doctor_declined'.
      const reason = history.find(({ action }) => action?.includes('decline'))?.reasonForAction;
      return <DoctorRejectedResponse name={doctor.name} reason={reason ?? ''} isRefunded={Boolean(paid)} onFindAnother={findAnother} />;
    }
    return (
      <DoctorWaitingResponse
        doctor={doctor}
        state={answer}
        timer={countdown?.timer}
        isCutOff={isCutOff}
        isRefunded={stage === 'cancelled' && Boolean(paid)}
        onFindAnother={findAnother}
        onLeave={goHome}
      />
    );
  }

  return (
    <SafeAreaView edges={['top', 'bottom']} style={{ flex: 1 }}>
      <View style={{ flex: 1 }}>{content()}</View>
    </SafeAreaView>
  );
}
