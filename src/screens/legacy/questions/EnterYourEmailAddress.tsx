/*
 * Lets the person confirm or change the address found for the profile, and goes on to the summary
 * once it is well formed and not taken. The text and the error stay local until then, so an
 * abandoned edit leaves the store as it was.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { ownEmailRule } from '../../../components/registration/profileRules';
import { useAction } from '../../../components/useAction';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { emailValidator } from '../../../utils/CommonUtils';
import { isTaken, tellFailure } from '../toMigrate';
import { EmailQuestion } from './EmailQuestion';

/** The e-mail address of the account, as the earlier app had it or as the person wants it. */
export function EnterYourEmailAddress() {
  const navigation = useNavigation();
  const [address, setAddress] = useState(RegistrationStore.store.profile.email);
  const [wrong, setWrong] = useState<string>();

  // An error belongs to the text it was raised for, so each edit clears it.
  function onChange(text: string) {
    setAddress(text);
    setWrong(undefined);
  }

  const { run, busy } = useAction(
    async () => {
      // From here on the parsed `email` counts, not the typed `address`. The default only keeps
      // the type a string: when parsing fails, the next line returns before it is used.
      const { data: email = '', error } = ownEmailRule.safeParse(address);
      if (error) return setWrong(error.issues[0].message);
      if (await isTaken(email)) return setWrong('Email already exists');
      return () => {
        // The spread keeps the names, birthdate and sex that `findLegacyProfile` stored.
        RegistrationStore.setProfile({ ...RegistrationStore.store.profile, email, email2: email });
        navigation.navigate('Legacy', { screen: 'UserMigration' });
      };
    },
    { spinner: false, onFailure: tellFailure },
  );

  return (
    <EmailQuestion
      title="Enter your email address"
      email={address}
      onChange={onChange}
      onContinue={run}
      disabled={!address || !emailValidator(address.trim())}
      busy={busy}
      error={wrong}
    />
  );
}
