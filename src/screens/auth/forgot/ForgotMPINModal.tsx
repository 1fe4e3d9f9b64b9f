/*
 * Offers to send a one-time code by SMS or, for a verified address, by e-mail, and then opens the
 * screen that takes the code. The profile query decides which buttons appear. A press runs
 * proceed, which fetches the mobile number, sends the code, closes the dialog and navigates with
 * what the next screen needs.
 */
import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { Colors } from '../../../assets/colors';
import { forgotMpin } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { FETCH_EMAIL_ADDRESS } from '../../../graphql/EmailQueries';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import { errorText } from '../../../utils/errorText';
import { closeThen } from '../../../utils/flow';
import { sendCode, type Channel } from './sendCode';

type Props = { open: boolean; onClose: () => void };

/** Tells what a new MPIN takes and sends the code that it starts with. */
export function ForgotMPINModal({ open, onClose }: Props) {
  const navigation = useNavigation();
  // Skipped while the dialog is closed, so mounting it costs no request until it opens.
  const { data, error, loading } = useQuery(FETCH_EMAIL_ADDRESS, { skip: !open });
  // Remembers which button was pressed last, so that the spinner shows on that one alone while
  // busy disables both. The initial 'sms' shows no spinner, as busy is still false.
  const [channel, setChannel] = useState<Channel>('sms');
  const profile = data?.fetchUserDataV2;
  // Compared with true so that a missing profile or a null flag counts as unverified, which hides
  // the e-mail button.
  const emailVerified = profile?.verifiedEmail === true;

  const { run: proceed, busy } = useAction(async (type: Channel) => {
    if (type === 'email') logEventWithDefaultKey('forgot_mpin_email', 'user proceed to verify via email');
    setChannel(type);
    const mobileNumber = await AuthService.getMobileNumber();
    const askedAt = await sendCode(type, mobileNumber);
    // Reached after sendCode has resolved; if it throws, the dialog stays open and nothing
    // navigates. askedAt goes along so that the next screen knows when the code was requested.
    return () => {
      onClose();
      const params = { type, mobileNumber, askedAt, emailVerified, email: profile?.emailAddress ?? undefined };
      // onClose has already run, and the navigation is handed to closeThen with 150 instead of
      // being called at once.
      return closeThen(150, () => navigation.navigate('LoginForgotMPINOTP', params));
    };
  });

  const button = (type: Channel, label: string) => ({
    label,
    onPress: () => proceed(type),
    loading: channel === type && busy,
    disabled: busy !== false,
    plain: type === 'email',
  });
  const buttons = [
    button('sms', 'Proceed, send via SMS'),
    ...(emailVerified ? [button('email', 'Send to my verified email address')] : []),
  ];
  // No buttons while the profile is loading or has failed: a code cannot be requested before it is
  // known whether the e-mail address is verified. The error text or the spinner takes their place.
  return (
    <DialogCard
      open={open}
      onClose={onClose}
      cross
      picture={forgotMpin}
      title="Forgot MPIN?"
      text="You will need to go through a 2-step authentication before you can reset your current MPIN. A 6-digit OTP will be sent to you."
      buttons={loading || error ? [] : buttons}
    >
      {error ? (
        <Text color={Colors.danger} align="center" role="alert">
          {errorText(error)}
        </Text>
      ) : (
        loading && <ActivityIndicator size="large" color={Colors.primary} accessibilityLabel="Loading" />
      )}
    </DialogCard>
  );
}
