import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { askForCode } from '../../../services/auth/askForCode';
import type { MobileNumberData } from '../../../services/auth/types';
import { confirmed } from '../../../services/failure';
import { errorText } from '../../../utils/errorText';
import type { ProfileDetails } from '../graphql/profileQueries';
import { Block } from './Block';
import { FieldsAccount } from './Fields';
import { OtpValidate } from './OtpValidate';

/** Of ten digits the third to fifth stay hidden. */
const masked = (number = '') => number.replace(/(\d{2})\d{3}(\d{5})/, '$1***$2');

const numberOf = ({ mobileNumber }: ProfileDetails): MobileNumberData => ({
  countryCode: String(mobileNumber?.countryCode ?? '63'),
  number: mobileNumber?.number ?? '',
});

export function AccountInformation({ user }: { user?: ProfileDetails }) {
  const navigation = useNavigation();
  /** When the code was asked for that is being entered. */
  const [askedAt, setAskedAt] = useState<number>();
  const loading = !user;

  const updateMpin = useAction(
    async () => {
      if (!user) return undefined;
      const reply = confirmed(await askForCode('requestNewOTP', numberOf(user)));
      return () => setAskedAt(reply.askedAt);
    },
    { onFailure: (failure) => showAlert({ title: errorText(failure) }) },
  );

  function onVerified() {
    setAskedAt(undefined);
    navigation.navigate('BirthdayForgotMpinSecurityQuestions', {
      onSuccess: () => navigation.navigate('ProfileUpdateMpin'),
      onFailedBack: () => navigation.navigate('ProfileDetails'),
      bottomTitle: 'Go back to Profile details',
    });
  }

  return (
    <Block title="Account Information">
      <FieldsAccount
        placeHolder="Mobile number"
        value={`+${user?.mobileNumber?.countryCode} ${masked(user?.mobileNumber?.number ?? '')}`}
        loading={loading}
        isActive
      />
      <FieldsAccount
        placeHolder="Email Address"
        value={user?.emailAddress}
        loading={loading}
        isActive={user?.verifiedEmail === true}
        inlineInfo={user?.verifiedEmail ? undefined : 'Unverified - check your email inbox to verify'}
        onPress={() => navigation.navigate('MpinContinue', { type: 'email' })}
      />
      <FieldsAccount placeHolder="MPIN" value="****" loading={loading} onPress={updateMpin.run} />
      {user && (
        <OtpValidate
          visible={askedAt !== undefined}
          askedAt={askedAt}
          mobileNumber={numberOf(user)}
          onSuccess={onVerified}
          onClose={() => setAskedAt(undefined)}
        />
      )}
    </Block>
  );
}
