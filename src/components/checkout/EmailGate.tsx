/*
 * Shows a strip that asks for verification, and a panel about the inbox once the e-mail is sent. A
 * press on the strip runs the sending through `useAction`; the answer's notice is kept for the
 * panel, and a failure becomes a toast.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { sendVerificationEmail } from '../../services/emailVerification';
import { errorText } from '../../utils/errorText';
import { Press } from '../buttons/Press';
import { CheckInbox } from '../overlays/CheckInbox';
import { showToast } from '../overlays/toast';
import { Text } from '../Text';
import { useAction } from '../useAction';

/** Nobody pays before the e-mail address is verified: asks for it above the pay button, and leads there. */
export function EmailGate({ verified, email }: { verified: boolean | null | undefined; email: string | null | undefined }) {
  const [sent, setSent] = useState(false);
  const [notice, setNotice] = useState<string>();
  const { run } = useAction(
    async () => {
      // If the sending throws, neither the notice nor the panel's state changes. The step that
      // opens the panel is returned to `useAction` rather than run here.
      setNotice((await sendVerificationEmail()).notice);
      return () => setSent(true);
    },
    { onFailure: (failure) => showToast(`Error: ${errorText(failure)}`) },
  );

  // Both false and null bring up the strip. Undefined doesn't, so it stays away while the payer
  // isn't known yet. The panel is rendered apart from the strip and depends on `sent` alone.
  return (
    <>
      {(verified === false || verified === null) && (
        <Press onPress={run} style={styles.strip}>
          <Text size="xs" color={Colors.textWarning}>
            Please verify your email to continue.
          </Text>
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
            Verify now
          </Text>
        </Press>
      )}
      <CheckInbox open={sent} close={() => setSent(false)} email={email ?? undefined} notice={notice} checkout />
    </>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space(2),
    minHeight: 44,
    padding: space(2),
    borderRadius: radii.card,
    backgroundColor: Colors.textWarningBox,
  },
});
