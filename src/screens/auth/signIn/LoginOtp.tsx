/*
 * Has the received code typed in, and ties the general OtpEntry to signing in or registering. The
 * route's `type` decides both how verifyCode checks the code and which request sends another.
 * After the last failed try the navigation is reset to LoginMain.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { useParams } from '../../../navigation/useParams';
import { resetTo } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { askForCode } from '../../../services/auth/askForCode';
import { confirmed } from '../../../services/failure';
import { OtpEntry } from '../../../components/code/OtpEntry';
import { SentToMobile } from '../../../components/code/SentTo';
import { verifyCode } from './verifyCode';

export function LoginOtp() {
  const navigation = useNavigation();
  const { type, mobileNumber, askedAt } = useParams('LoginOtp');

  useEffect(() => void logEventWithDefaultKey('enter_otp', 'Enter OTP page is loaded'), []);

  function verify(code: string) {
    logEventWithDefaultKey('enter_otp_next', 'Next button is tapped in the Enter OTP page');
    // `goBack` is the way out verifyCode uses when the answer lacks one of its tokens: it returns
    // to the number's entry.
    return verifyCode(type, mobileNumber, code, navigation.goBack);
  }

  async function resend() {
    logEventWithDefaultKey('otp_resend_new_code', 'Resend new code link tapped to request for a new OTP code');
    // Must be the same kind of request that sent the first code, because verifyCode goes on
    // checking by the unchanged `type`.
    const sender = type === 'registration' ? 'registerPhoneNumberOTP' : 'requestNewOTP';
    // OtpEntry gets only the time of the new request; the rest of the answer is not needed, as the
    // number and `type` stay the same.
    return confirmed(await askForCode(sender, mobileNumber)).askedAt;
  }

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <OtpEntry
          sentTo={<SentToMobile number={mobileNumber.number} />}
          askedAt={askedAt}
          verify={verify}
          resend={resend}
          onBack={navigation.goBack}
          tries={3}
          onLastFailure={() => resetTo('LoginMain')}
        />
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}
