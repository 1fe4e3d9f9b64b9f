/*
 * Shows the log-out button and asks in a modal before the account is left. The flag asking opens
 * and closes the modal; useAction runs the leaving and reports it as busy to both answers. A tap
 * on the backdrop doesn't close the question, so it takes one of the buttons.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { leaveAccount } from '../../../navigation/leaveAccount';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';

/** The way out of the account, after a question. */
export function LogOut() {
  const [asking, setAsking] = useState(false);

  // While busy, Cancel is disabled and Log out shows its loading state, so the question can't be
  // called off halfway through.
  const { run, busy } = useAction(async () => {
    // Logged before leaving begins, so the answer is recorded even if leaveAccount fails.
    logEventWithDefaultKey('logout', 'clicked Yes');
    // If this rejects, the function below is never returned, and the question stays open for
    // another try.
    const goOn = await leaveAccount();
    // The modal is closed before goOn is called, and the result of goOn is passed back to
    // useAction.
    return () => {
      setAsking(false);
      return goOn();
    };
  });

  return (
    <>
      <Press onPress={() => setAsking(true)} feedback="dim" style={styles.button}>
        <Text font="Gilroy-Bold" size="md" color={Colors.textBlack}>
          Log out
        </Text>
      </Press>
      <CenterModal
        show={asking}
        setShow={setAsking}
        backdropClose={false}
        content={
          <View style={styles.question}>
            <Text size="sm" color={Colors.secondaryBlack} align="center">
              Are you sure you want to logout your account from VeloraMD?
            </Text>
            <View style={styles.answers}>
              <TouchButton title="Cancel" onPress={() => setAsking(false)} disabled={busy !== false} style={[styles.half, styles.cancel]} />
              <TouchButton title="Log out" onPress={run} loading={busy} bg={Colors.primary} fontColor={Colors.white} style={styles.half} />
            </View>
          </View>
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24, backgroundColor: Colors.lightGray },
  question: { gap: space(5), padding: space(3) },
  answers: { flexDirection: 'row', gap: space(3) },
  half: { flex: 1 },
  cancel: { borderWidth: 1, borderColor: Colors.primary },
});
