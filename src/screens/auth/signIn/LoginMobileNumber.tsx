import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { toastError } from '../../../components/overlays/toast';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { AuthService } from '../../../services/AuthService';
import type { MobileNumberData } from '../../../services/auth/types';
import { ReloginStore } from '../../../stores/openStores';
import { withLoading } from '../../../utils/flow';
import { isMobileNumber, MobileNumberField } from '../parts/MobileNumberField';
import type { AuthParams } from '../routes';
import type { CodeType } from './verifyCode';

/** Has a code sent: to sign in, or to register when the number has no account. */
async function requestCode(mobileNumber: MobileNumberData) {
  const login = await AuthService.requestNewOTP(mobileNumber);
  if (login.code === 200) return { type: 'login' as CodeType, ...login.data };
  if (login.code !== 404 && login.code !== 409) {
    throw new Error(`Unknown result code ${login.code}${login.message ? `. ${login.message}` : ''}`);
  }
  const registration = await AuthService.registerPhoneNumberOTP(mobileNumber);
  if (!registration.success) throw new Error(registration.message);
  return { type: 'registration' as CodeType, ...registration.data };
}

export function LoginMobileNumber() {
  const navigation = useNavigation();
  const [number, setNumber] = useState('');
  const [invalid, setInvalid] = useState(false);
  const [busy, setBusy] = useState(false);
  /** The last code that was sent. */
  const [sent, setSent] = useState<AuthParams['LoginOtp']>();

  function onChange(text: string) {
    setNumber(text);
    setInvalid(false);
  }

  async function onNext() {
    if (busy) return;
    if (!isMobileNumber(number)) return setInvalid(true);
    setBusy(true);
    ReloginStore.close();
    const mobileNumber = { countryCode: '63', number: number.replace(/ /g, '') };
    logEventWithDefaultKey('enter_mobile_number_next', 'Next button is tapped in the Enter Mobile Number page');
    try {
      const { type, retries, expiresAt } = await withLoading(() => requestCode(mobileNumber));
      const params = { type, mobileNumber, retries, expiresAt };
      setSent(params);
      if (navigation.isFocused()) navigation.navigate('LoginOtp', params);
    } catch (failure) {
      toastError(failure);
      // Who only came back to look at the number goes on with the code that is there.
      if (sent?.mobileNumber.number === mobileNumber.number && navigation.isFocused()) navigation.navigate('LoginOtp', sent);
    }
    setBusy(false);
  }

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
