/*
 * Shows the account's mobile number, email address and MPIN, and runs the first steps of changing
 * the MPIN. Pressing "Update" there asks for a code; the time of asking is kept in `askedAt`,
 * which opens the code entry. A verified code clears it and leads on to the security questions,
 * and from there to the page for the new MPIN.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { askForCode } from '../../../services/auth/askForCode';
import type { MobileNumberData } from '../../../services/auth/types';
import { confirmed } from '../../../services/failure';
import { errorText } from '../../../utils/errorText';
import type { ProfileDetails } from '../graphql/profileQueries';
import { LockedNotice } from '../mpin/LockedNotice';
import { Block } from './Block';
import { FieldsAccount } from './Fields';
import { OtpValidate } from './OtpValidate';

/** Of ten digits the third to fifth stay hidden. */
const masked = (number: string) => number.replace(/(\d{2})\d{3}(\d{5})/, '$1***$2');

/**
 * Also works without a user, so the first render has a number object to pass on. The country code
 * is turned into text whatever type the profile holds.
 */
const numberOf = (user?: ProfileDetails): MobileNumberData => ({
  countryCode: String(user?.mobileNumber?.countryCode ?? '63'),
  number: user?.mobileNumber?.number ?? '',
});

export function AccountInformation({ user }: { user?: ProfileDetails }) {
  const navigation = useNavigation();
  /** When the code was asked for that is being entered. */
  const [askedAt, setAskedAt] = useState<number>();
  const loading = !user;
  // `masked` turns 1234567890 into 12***67890. A number with fewer than ten digits matches nothing
  // and is shown as it is.
  const mobileNumber = numberOf(user);
  const isUnverified = Boolean(user?.emailAddress) && !user?.verifiedEmail;

  const updateMpin = useAction(
    async () => {
      // Nothing can be sent before the profile is there, as the number comes from it.
      if (!user) return undefined;
      const reply = confirmed(await askForCode('requestNewOTP', mobileNumber));
      return () => setAskedAt(reply.askedAt);
    },
    { onFailure: (failure) => showAlert({ title: errorText(failure) }) },
  );

  // Clearing `askedAt` first closes the code entry. This page stays mounted under the next one, so
  // the layer would otherwise still be open on the way back.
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
      {/* The app has one countdown, which the entry of a code takes for itself. */}
      {askedAt === undefined && <LockedNotice />}
      <FieldsAccount
        placeHolder="Mobile number"
        value={`+${mobileNumber.countryCode} ${masked(mobileNumber.number)}`}
        loading={loading}
        isActive
      />
      <FieldsAccount
        placeHolder="Email Address"
        value={user?.emailAddress}
        loading={loading}
        isActive={user?.verifiedEmail === true}
        inlineInfo={isUnverified ? 'Unverified - check your email inbox to verify' : undefined}
        onPress={() => navigation.navigate('MpinContinue', { type: 'email' })}
      />
      <FieldsAccount placeHolder="MPIN" value="****" loading={loading} onPress={updateMpin.run} />
      {user && (
        <OtpValidate
          visible={askedAt !== undefined}
          askedAt={askedAt}
          mobileNumber={mobileNumber}
          onSuccess={onVerified}
          onClose={() => setAskedAt(undefined)}
        />
      )}
    </Block>
  );
}
