/*
 * Lets the person correct the profile before it is moved, using the form of the ordinary
 * registration. Values go from RegistrationStore into the form and return there on submit; nothing
 * is sent to the account from here. The summary reads the same store, so it shows the corrections
 * after goBack().
 */
import { useNavigation } from '@react-navigation/native';

import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PlainScreen } from '../../../components/PlainScreen';
import { PersonalInformation } from '../../../components/registration/PersonalInformation';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { isTaken, tellFailure } from '../toMigrate';
import { useSwipeBack } from '../useSwipeBack';

/** Corrects what the earlier app knew, and adds what it didn't. */
export function UpdateUserInfo() {
  const navigation = useNavigation();
  // A plain read without a snapshot, since these are only starting values for the form. email2 is
  // split off because the form calls it emailConfirm; a missing one starts as an empty field.
  const { email2 = '', ...profile } = RegistrationStore.store.profile;
  useSwipeBack();
  return (
    <PlainScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <PersonalInformation
          head={<BackOrCloseButton onPress={navigation.goBack} />}
          text="You can review or change your personal information"
          initial={{ ...profile, emailConfirm: email2 }}
          correcting
          isTaken={isTaken}
          onFailure={tellFailure}
          onNext={({ emailConfirm, ...changed }) => {
            // Turns the name back into email2, the one that the summary's completeness check
            // reads. Storing comes before going back, so the summary finds the new values.
            RegistrationStore.setProfile({ ...changed, email2: emailConfirm });
            navigation.goBack();
          }}
        />
      </KeyboardAvoidingWrapper>
    </PlainScreen>
  );
}
