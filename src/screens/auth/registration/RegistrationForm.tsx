/*
 * Collects the profile and the consents and keeps both in `RegistrationStore`. Changes are stored
 * as they are reported, so a new mount can start from them. "Next" passes through the consent
 * check, and the resulting profile is stored before the following step opens.
 */
import { View } from 'react-native';

import { PersonalInformation } from '../../../components/registration/PersonalInformation';
import { Text } from '../../../components/Text';
import { showAlert } from '../../../platform/alert';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { Consents } from './Consents';

/**
 * Reads the consent at the moment of the call, not at render. Only the terms are required; the
 * offers may stay unticked.
 */
function mayGoOn(): boolean {
  logEventWithDefaultKey('personal_information_next', 'completed Personal Information');
  const agrees = RegistrationStore.store.consent.termsAndPolicy;
  if (!agrees) showAlert({ title: 'You must agree to our Terms of use & Privacy Policy.' });
  return agrees;
}

/** The personal information and the consents of a new account. Whatever way leads out of it, it opens again as it was left. */
export function RegistrationForm({ next }: { next: () => void }) {
  return (
    <PersonalInformation
      text="Provide information that is true and correct for medical purposes."
      initial={{ emailConfirm: '', ...RegistrationStore.store.profile }}
      onChange={RegistrationStore.setProfile}
      mayGoOn={mayGoOn}
      onNext={(profile) => {
        // Stored before `next()`, because the review copies the store once, when it mounts.
        RegistrationStore.setProfile(profile);
        next();
      }}
    >
      <View>
        <Text role="heading" aria-level={2} font="Gilroy-Bold" size="md">
          Consent
        </Text>
        <Consents />
      </View>
    </PersonalInformation>
  );
}
