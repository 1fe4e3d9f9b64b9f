/*
 * Asks for a reason in a sheet and cancels the consultation with it. The reason is a fixed one or
 * the typed text, and the button stays disabled until there is one. A press goes through
 * `useAction` to `actOnce`, which gets the mutation, a way to ask whether the booking is cancelled
 * by now, and a record that outlasts renders. After a success the sheet closes, the reason is
 * handed on and the booking is refreshed; a failure shows an alert and leaves the choice as it
 * was.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { CANCEL_CONSULTATION } from '../../graphql/ConsultationEventMutations';
import { showAlert } from '../../platform/alert';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { client } from '../../services/client';
import { actOnce, failureKind } from '../../services/failure';
import { ConsultationButton } from '../buttons/ConsultationButton';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { TextField } from '../inputs/TextField';
import { KeyboardAvoidingWrapper } from '../layout/KeyboardAvoidingWrapper';
import { FormScroll } from '../layout/FormScroll';
import { FlagSheet } from '../overlays/FlagSheet';
import type { SheetHandle } from '../overlays/sheetProps';
import { Text } from '../Text';
import { useAction } from '../useAction';

/**
 * Both a label in the list and the mark by which the typed text is taken as the reason, so both
 * uses must share this constant.
 */
const OTHERS = 'Others';
const reasons = ['An emergency came up', 'I had picked the wrong doctor', 'I have already gone to the hospital/Clinic', OTHERS];

/** What is at stake, by the hours that are left. Without them the person waits for the doctor right now. */
function cancelWarning(hours: number | undefined): string {
  // Has to come first: `undefined > 24` is false, so a waiting patient would otherwise read about
  // a partial refund. Zero hours isn't undefined and goes on to the tests below.
  if (hours === undefined) return 'Are you sure you want to exit the waiting room? the doctor may come in any moment now.';
  // Exactly 24 hours doesn't pass: 25 gives this text, while 24 and 3 give the one about the
  // partial refund.
  if (hours > 24) return 'Are you sure you want to cancel your booking?\nHelp us understand to improve our service more.';
  return 'Your upcoming schedule is less than 24 hours. Partial refund applies. Are you sure you want to cancel your booking? Help us understand to improve our service more.';
}

type Props = {
  showModal: boolean;
  setShowModal: (show: boolean) => void;
  transactionID: string;
  /** The patient's. */
  userId: string;
  /** Whether the consultation is cancelled by now: the backend is asked after an answer that got lost. */
  findCancelled: () => Promise<boolean>;
  refreshBooking: () => void;
  /**
   * Gets the same text that was sent as the cancel reason, and only after the cancellation went
   * through.
   */
  setPickedReason?: (reason: string) => void;
  hoursBeforeSchedule?: number;
};

/** Cancels a paid consultation and asks why. */
export function CancelBookingBottomModal(props: Props) {
  const { showModal, setShowModal, transactionID, userId, findCancelled, refreshBooking, setPickedReason, hoursBeforeSchedule } = props;
  const sheet = useRef<SheetHandle>(null);
  const [picked, setPicked] = useState<string>();
  const [concern, setConcern] = useState('');
  // With Others picked, an empty field gives an empty reason, which keeps the button disabled.
  // With a fixed reason picked, typed text stays in the field but isn't sent.
  const reason = picked === OTHERS ? concern : picked;
  // The same object goes to `actOnce` at each attempt, so what is noted in it survives renders.
  // One made anew on each render would start at `open: false` again.
  const doubt = useRef({ open: false }).current;

  // Typing doesn't replace an earlier choice: with 'An emergency came up' picked, the text lands
  // in `concern` and the emergency stays the reason.
  function write(text: string) {
    setConcern(text);
    // Whoever writes first has a reason of their own.
    setPicked((chosen) => chosen ?? OTHERS);
  }

  const { run, busy } = useAction(
    async () => {
      // Fixed at the press, so `setPickedReason` later gets what was sent, even if the choice
      // changes while the request runs.
      const variables = { transactionId: transactionID, userId, cancelReason: reason ?? '' };
      // The check gives `true` or undefined, not `false`, so a booking that isn't cancelled yet
      // comes back as no result.
      await actOnce<unknown>(doubt, () => client.mutate({ mutation: CANCEL_CONSULTATION, variables }), async () => (await findCancelled()) || undefined);
      // Reached only when `actOnce` didn't throw, so a failed attempt isn't logged as a confirmed
      // cancellation.
      logEventWithDefaultKey('activity_cancel_confirm', 'clicked confirm cancel transaction');
      return () => {
        sheet.current?.dismiss();
        setPickedReason?.(variables.cancelReason);
        refreshBooking();
      };
    },
    {
      // An unanswered request may still have reached the backend, so its alert leaves the outcome
      // open. Other kinds of failure are told as failed, with the advice to try again.
      onFailure: (failure) =>
        showAlert(
          failureKind(failure) === 'unanswered'
            ? { title: 'We don’t know yet', message: 'Your booking may be cancelled already. Please look at it again in a moment.' }
            : { title: 'Cancel Failed.', message: 'Please try again.' },
        ),
    },
  );

  return (
    <FlagSheet sheet={sheet} flag={showModal} setFlag={setShowModal} title="Cancel Schedule" titleColor={Colors.red} snapPoint="65%" dragByContent={false}>
      <KeyboardAvoidingWrapper scrollable={false}>
        <FormScroll contentContainerStyle={styles.content}>
          <Text size="xs" color={Colors.secondaryBlack}>
            {cancelWarning(hoursBeforeSchedule)}
          </Text>
          <View role="radiogroup" aria-label="Reason">
            {reasons.map((label) => (
              <Press key={label} role="radio" aria-checked={picked === label} onPress={() => setPicked(label)} feedback="light" style={styles.reason}>
                <Text font="Gilroy-Bold" style={styles.label}>
                  {label}
                </Text>
                {picked === label && <Icon name="check" size={20} color={Colors.primary} />}
              </Press>
            ))}
          </View>
          <TextField label="Other concern" hideLabel placeholder="type other concern here" value={concern} onChangeText={write} multiline />
          <ConsultationButton onPress={run} disabled={!reason || busy !== false} buttonColor={Colors.red}>
            Cancel Schedule
          </ConsultationButton>
        </FormScroll>
      </KeyboardAvoidingWrapper>
    </FlagSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(3), paddingHorizontal: space(5), paddingBottom: space(5) },
  reason: { flexDirection: 'row', alignItems: 'center', minHeight: 48, borderBottomWidth: 1, borderBottomColor: Colors.lighterGray },
  label: { flex: 1 },
});
