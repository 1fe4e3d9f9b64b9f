/*
 * Checks a one-time code sent by SMS or e-mail and picks the next step for someone who forgot the
 * MPIN. An accepted code leads to MPIN creation when the answer carries MPIN_NOT_SET, otherwise to
 * the route's onSuccess, and without one to the security questions. The channel in state starts
 * from the route's type; the logged event, the resend and the destination shown all follow it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { useParams } from '../../../navigation/useParams';
import { resetTo } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import { askedCodes } from '../../../services/auth/askedCodes';
import type { MobileNumberData, TokenPair } from '../../../services/auth/types';
import { confirmed } from '../../../services/failure';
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

/** The stored session may have ended; the MPIN is created with the one that the code has just opened. */
async function createMpin(mobileNumber: MobileNumberData, { access_token, refresh_token }: TokenPair = {}) {
  // An answer without a token arrives here as the default {}, so both values are undefined. The
  // stored session is then left as it is and the creation goes ahead with it.
  if (access_token && refresh_token) {
    await AuthService.openSession({ accessToken: access_token, refreshToken: refresh_token, mobileNumber });
  }
  await goToMpinCreation(mobileNumber, () => resetTo('LoginQuick'));
}

/** The first proof on the way to a new MPIN, and of a session that ended: a code by SMS or e-mail. */
export function ForgotMPINOTP() {
  const navigation = useNavigation();
  const params = useParams('LoginForgotMPINOTP');
  const { mobileNumber, askedAt, emailVerified, email, onSuccess } = params;
  const [channel, setChannel] = useState(params.type);

  async function verify(code: string) {
    if (channel === 'sms') logEventWithDefaultKey('forgot_mpin_mobile_verified', 'user verified via mobile');
    else logEventWithDefaultKey('forgot_mpin_email_verified', 'user proceed to verify via email');

    const answer = confirmed(await AuthService.verifyLoginOTP(mobileNumber, code));
    // Reached only when confirmed() has not thrown, so a refused code leaves askedCodes untouched.
    askedCodes.forget();
    // Tested before onSuccess: an account without an MPIN goes to creation even when the route
    // brought its own next step. Both returns hand back a function, so the navigation is left to
    // OtpEntry.
    if (answer.registration?.status === 'MPIN_NOT_SET') return () => createMpin(mobileNumber, answer.registration?.token);
    return () => (onSuccess ? onSuccess(answer) : toQuestions());
  }

  async function switchTo(other: Channel) {
    // Sending comes first. If it fails, the channel stays as it was, and the screen goes on naming
    // the destination that did get a code.
    const sentAt = await sendCode(other, mobileNumber);
    setChannel(other);
    return sentAt;
  }

  // From e-mail the way to SMS is open in every case; from SMS the way to e-mail needs
  // emailVerified. With 'sms' and emailVerified false, other is 'email' and no second way is
  // offered.
  const other = channel === 'email' ? 'sms' : 'email';
  return (
    <BaseScreen enableInactivity>
      <KeyboardAvoidingWrapper scrollable={false}>
        <OtpEntry
          sentTo={channel === 'email' ? <SentToEmail address={email} /> : <SentToMobile number={mobileNumber.number} />}
          askedAt={askedAt}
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
