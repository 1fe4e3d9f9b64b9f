import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { useParams } from '../../../navigation/useParams';
import { resetTo } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import { goToMpinCreation } from '../newMpin/goToMpinCreation';
import { OtpEntry } from '../../../components/code/OtpEntry';
import { SentToEmail, SentToMobile } from '../../../components/code/SentTo';
import { sendCode, type Channel } from './sendCode';

const labels = { sms: 'Send to your mobile number', email: 'Send to your verified email' };

const toQuestions = () =>
  resetTo('LoginQuick', {
    name: 'BirthdayForgotMpinSecurityQuestions',
    params: { bottomTitle: 'Go to MPIN Login', onFailedBack: () => resetTo('LoginQuick') },
  });

/** The first proof on the way to a new MPIN, and of a session that ended: a code by SMS or e-mail. */
export function ForgotMPINOTP() {
  const navigation = useNavigation();
  const params = useParams('LoginForgotMPINOTP');
  const { mobileNumber, emailVerified, email, onSuccess } = params;
  const [channel, setChannel] = useState(params.type);

  async function verify(code: string) {
    if (channel === 'sms') logEventWithDefaultKey('forgot_mpin_mobile_verified', 'user verified via mobile');
    else logEventWithDefaultKey('forgot_mpin_email_verified', 'user proceed to verify via email');

    const answer = await AuthService.verifyLoginOTP(mobileNumber, code);
    if (!answer.success) throw new Error(answer.message);
    const { status, token } = answer.registration ?? {};
    if (status === 'MPIN_NOT_SET') {
      // The stored session may have ended; the MPIN is created with the one that the code has just opened.
      if (token?.access_token) await AuthService.saveAccessToken(token.access_token);
      if (token?.refresh_token) await AuthService.saveRefreshToken(token.refresh_token);
      const number = await AuthService.getMobileNumber();
      return () => goToMpinCreation(number, () => resetTo('LoginQuick'));
    }
    return () => (onSuccess ? onSuccess(answer) : toQuestions());
  }

  async function switchTo(other: Channel) {
    await sendCode(other, mobileNumber);
    setChannel(other);
  }

  const other = channel === 'email' ? 'sms' : 'email';
  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <OtpEntry
          sentTo={channel === 'email' ? <SentToEmail address={email} /> : <SentToMobile number={mobileNumber.number} />}
          verify={verify}
          resend={() => sendCode(channel, mobileNumber)}
          onBack={navigation.goBack}
          tries={3}
          onLastFailure={() => resetTo('LoginQuick')}
          otherWay={other === 'sms' || emailVerified ? { label: labels[other], send: () => switchTo(other) } : undefined}
        />
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}
