/*
 * Takes a mobile number, has a one-time code sent to it and moves on to the code's entry. Next
 * first checks the typed text, and only a valid number starts the action. That action tries the
 * sign-in request and turns to registration when the answer says so. The kind of code sent travels
 * on with the number, since checking it and sending another both depend on it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { useAction } from '../../../components/useAction';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { askForCode } from '../../../services/auth/askForCode';
import type { MobileNumberData } from '../../../services/auth/types';
import { confirmed, Refused } from '../../../services/failure';
import { ReloginStore } from '../../../stores/openStores';
import { isMobileNumber, MobileNumberField } from '../parts/MobileNumberField';
import type { CodeType } from './verifyCode';

/** Has a code sent: to sign in, or to register when the number has no account. */
async function requestCode(mobileNumber: MobileNumberData) {
  const login = await askForCode('requestNewOTP', mobileNumber);
  if (login.code === 200) return { type: 'login' as CodeType, askedAt: login.askedAt, ...login.data };
  // 404 and 409 go on to the registration request below. Any other code, say 500, ends here as a
  // Refused that carries the code and, if there is one, the message.
  if (login.code !== 404 && login.code !== 409) {
    throw new Refused(`Unknown result code ${login.code}${login.message ? `. ${login.message}` : ''}`);
  }
  const { data, askedAt } = confirmed(await askForCode('registerPhoneNumberOTP', mobileNumber));
  return { type: 'registration' as CodeType, askedAt, ...data };
}

export function LoginMobileNumber() {
  const navigation = useNavigation();
  const [number, setNumber] = useState('');
  const [invalid, setInvalid] = useState(false);

  function onChange(text: string) {
    setNumber(text);
    // Typing takes the error away, and it stays away until the next submit.
    setInvalid(false);
  }

  const { run, busy } = useAction(async () => {
    ReloginStore.close();
    // The field's text may hold spaces, which must not reach the backend: '917 555 0101' is sent
    // as '9175550101'.
    const mobileNumber = { countryCode: '63', number: number.replace(/ /g, '') };
    logEventWithDefaultKey('enter_mobile_number_next', 'Next button is tapped in the Enter Mobile Number page');
    const { type, retries, expiresAt, askedAt } = await requestCode(mobileNumber);
    // The way on is returned, not taken here, which leaves running it to useAction.
    return () => navigation.navigate('LoginOtp', { type, mobileNumber, retries, expiresAt, askedAt });
  });

  // Serves the button and the field's own submit, so neither can get round the check.
  const onNext = () => (isMobileNumber(number) ? run() : setInvalid(true));

  return (
    <BaseScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question
          title="Enter your 10-digit mobile number"
          onBack={navigation.goBack}
          button={{ title: 'Next', onPress: onNext, busy }}
        >
          <MobileNumberField value={number} onChange={onChange} invalid={invalid} onSubmit={onNext} />
        </Question>
      </KeyboardAvoidingWrapper>
    </BaseScreen>
  );
}
