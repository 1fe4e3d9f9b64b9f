import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { Colors } from '../../../assets/colors';
import { forgotMpin } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { toastError } from '../../../components/overlays/toast';
import { Text } from '../../../components/Text';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import { FETCH_EMAIL_ADDRESS } from '../../../services/emailVerification';
import { errorText } from '../../../utils/errorText';
import { closeThen, withLoading } from '../../../utils/flow';
import { sendCode, type Channel } from './sendCode';

type Props = { open: boolean; onClose: () => void };

/** Tells what a new MPIN takes and sends the code that it starts with. */
export function ForgotMPINModal({ open, onClose }: Props) {
  const navigation = useNavigation();
  const { data, error, loading } = useQuery(FETCH_EMAIL_ADDRESS, { skip: !open });
  const [sending, setSending] = useState<Channel>();
  /** How the last code was sent. */
  const [sent, setSent] = useState<Channel>();
  const profile = data?.fetchUserDataV2;
  const emailVerified = profile?.verifiedEmail === true;

  async function proceed(type: Channel) {
    if (type === 'email') logEventWithDefaultKey('forgot_mpin_email', 'user proceed to verify via email');
    setSending(type);
    const mobileNumber = await AuthService.getMobileNumber();
    try {
      await withLoading(() => sendCode(type, mobileNumber));
      setSent(type);
    } catch (failure) {
      toastError(failure);
      // Who left the code's entry by mistake goes on with the code that is there.
      if (sent !== type) return;
    } finally {
      setSending(undefined);
    }
    onClose();
    const params = { type, mobileNumber, emailVerified, email: profile?.emailAddress ?? undefined };
    await closeThen(150, () => navigation.navigate('LoginForgotMPINOTP', params));
  }

  const button = (type: Channel, label: string) => ({
    label,
    onPress: () => proceed(type),
    loading: sending === type,
    disabled: sending !== undefined,
    plain: type === 'email',
  });
  const buttons = [
    button('sms', 'Proceed, send via SMS'),
    ...(emailVerified ? [button('email', 'Send to my verified email address')] : []),
  ];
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
