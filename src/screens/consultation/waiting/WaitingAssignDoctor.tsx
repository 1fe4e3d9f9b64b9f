/*
 * Keeps a patient on one page until the consultation moves on. useConsultation polls the event
 * every two seconds, and each change of its stage is checked for a way out: into the call, back to
 * the receipt, or to the end page. Leaving by hand is locked at first. Once unlocked, it opens the
 * cancel sheet, which can look up whether the booking has been cancelled and returns to the
 * receipt.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { lightBulb, veloraMark } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Press } from '../../../components/buttons/Press';
import { CancelBookingBottomModal } from '../../../components/consultations/CancelBookingBottomModal';
import { usePaidAmount } from '../../../components/consultations/usePaidAmount';
import { Icon } from '../../../components/Icon';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { enterRoom, leaveRoom, useRoom } from '../../../navigation/rooms';
import { useParams } from '../../../navigation/useParams';
import { call } from '../../../platform/call';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { readEvent } from '../../../services/consultations/standing';
import { ConsultationGPRoomCodeType } from '../../../utils/enumerations';
import { Ripple } from '../Ripple';
import { isCancelled } from '../stage';
import { CUT_OFF, useConsultation } from '../useConsultation';
import { endConsultation } from '../useSessionEnd';
import { ProTipBottomModal } from './ProTipBottomModal';
import { useExitLock } from './useExitLock';

/**
 * The analytics event and its description, by room code. A code without an entry is logged as the
 * general practitioner's, so a new kind of room needs a line here to be told apart.
 */
const exits: Partial<Record<string, [event: string, definition: string]>> = {
  [ConsultationGPRoomCodeType.FASTPASS_VROOM]: ['ondemand_fastpass_exit_waitingroom', 'clicked exit waiting room for fast pass'],
  [ConsultationGPRoomCodeType.MENTALHEALTH_VROOM]: ['ondemand_mentalhealth_exit_waitingroom', 'clicked exit waiting room for on mental health'],
};

/** Where patients wait for whoever is on duty. It leads into the call by itself. */
export function WaitingAssignDoctor() {
  // The room code may be missing or null. The page then behaves as for an ordinary room.
  const { eventId, roomCode } = useParams('WaitingAssignDoctor');
  const { event, stage, isCutOff } = useConsultation(eventId, 2000);
  const isFastPass = roomCode === ConsultationGPRoomCodeType.FASTPASS_VROOM;
  // A fast pass unlocks the exit sooner, with 5 instead of 15. While locked, the value is shown on
  // the exit button, and undefined means that the patient may leave.
  const lock = useExitLock(isFastPass ? 5 : 15);
  // What was promised for the higher price.
  const isLate = isFastPass && lock === undefined;
  // Put together on each render, also when it isn't shown, because usePaidAmount is a hook and
  // can't move into a condition. The refund is mentioned only where an amount was paid.
  const late = `This takes longer than five minutes. You may leave now${usePaidAmount(event?.transactionId) ? ' and get your money back' : ''}, or keep waiting: your call starts by itself.`;
  const [showTips, setShowTips] = useState(false);
  const [showExit, setShowExit] = useState(false);
  // Shared by three ways out: a cancelled or declined stage, an exit without an event, and the
  // cancel sheet.
  const toReceipt = () => leaveRoom(eventId, { name: 'TransactionSuccess', params: { eventId } });

  // The chat address is undefined until the event has come, and each render passes on what is
  // known by then.
  useRoom({ eventId, chats: [event?.conferenceData?.chatUrl] });
  // A phone that sleeps would miss the doctor.
  call.useScreenOn();

  // An effect event reads the latest event although the effect below depends on the stage alone.
  // With the event as a dependency, a poll that brings a new object could navigate again.
  const goOn = useEffectEvent(() => {
    // 'open' needs a room address, so the empty string only satisfies the type.
    if (stage === 'open') enterRoom(eventId, 'Dashboard', { name: 'VideoCall', params: { roomUrl: event?.conferenceData?.roomUrl ?? '', eventId } });
    if (stage === 'cancelled' || stage === 'declined') toReceipt();
    // Passes on the backend's own status and not the stage: 'session_ended' arrives as such,
    // although its stage is 'completed'.
    if (stage === 'completed' || stage === 'noShow' || stage === 'missed') endConsultation(eventId, event?.status ?? undefined);
  });
  // Also runs on the first render, so a stage that is already known then leads on at once.
  // 'waiting' matches none of the conditions and stays here.
  useEffect(() => goOn(), [stage]);

  // Reached only once the lock is gone, since the button is disabled until then. The tap is logged
  // before it is clear whether the patient really cancels.
  function exit() {
    logEventWithDefaultKey(...(exits[roomCode ?? ''] ?? ['ondemand_gp_exit_waitingroom', 'clicked exit waiting room for on demand gp']));
    // Without the event there is nothing to cancel: the receipt tells why, and leads home.
    if (event) setShowExit(true);
    else toReceipt();
  }

  // A weak connection outranks the late notice in the status text, and that outranks the usual
  // line. The exit button lies outside the scroll view and stays in sight on small screens. Both
  // sheets stay mounted and open by their flags.
  return (
    <BaseScreen fullScreen backgroundColor={Colors.doctorLightBlue}>
      <SafeAreaView style={styles.page}>
        <ScrollView contentContainerStyle={styles.content}>
          <Text role="heading" font="Gilroy-Bold" size="2xl" color={Colors.white} align="center">
            Please wait while we assign a doctor for you...
          </Text>
          <View style={styles.pulse}>
            <Ripple size={108} min={0.3} max={1.8} duration={2500} color={Colors.white} />
            <View style={styles.disc}>
              <Picture source={veloraMark} width={56} height={48} />
            </View>
          </View>
          <Text role="status" color={Colors.white} align="center" style={styles.status}>
            {isCutOff ? CUT_OFF : isLate ? late : 'Keep this page open: your call starts by itself.'}
          </Text>
          <Press onPress={() => setShowTips(true)} feedback="dim" style={styles.tips}>
            <Picture source={lightBulb} width={24} height={24} />
            <Text font="Gilroy-Bold" color={Colors.primary} style={styles.label}>
              Pro Tip: Whats the best time to call
            </Text>
            <Icon name="chevronRight" size={20} color={Colors.primary} />
          </Press>
        </ScrollView>
        <Press onPress={exit} disabled={lock !== undefined} feedback="dim" style={styles.exit}>
          <Text font="Gilroy-Bold" size="md" color={Colors.white} style={lock !== undefined && styles.locked}>
            {`Exit waiting room ${lock ?? ''}`.trim()}
          </Text>
        </Press>
      </SafeAreaView>
      <ProTipBottomModal showModal={showTips} setShowModal={setShowTips} />
      <CancelBookingBottomModal
        showModal={showExit}
        setShowModal={setShowExit}
        transactionID={event?.transactionId ?? ''}
        userId={event?.requestBy?.id ?? ''}
        findCancelled={async () => isCancelled((await readEvent(eventId))?.status)}
        refreshBooking={toReceipt}
      />
    </BaseScreen>
  );
}

/**
 * The disc's radius of 54 is half of 108, the size given to the ripple as well, so the two share
 * one outline. The pulse box of 200 leaves 46 on each side of the disc.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: space(5), paddingBottom: space(4) },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space(5), paddingVertical: space(5) },
  pulse: { width: 200, height: 200, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 108, height: 108, borderRadius: 54, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
  status: { minHeight: 20 },
  tips: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    width: '100%',
    minHeight: 48,
    paddingHorizontal: space(4),
    borderRadius: 24,
    backgroundColor: Colors.white,
  },
  label: { flex: 1 },
  exit: { height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24, backgroundColor: Colors.primary },
  locked: { opacity: 0.5 },
});
