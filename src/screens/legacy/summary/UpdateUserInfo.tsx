import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { BackOrCloseButton } from '../../../components/buttons/BackOrCloseButton';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { PersonalInformation } from '../../../components/registration/PersonalInformation';
import { isEmailTaken } from '../../../services/auth/emailCheck';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { hasAccount, readAccount, tellFailure } from '../toMigrate';

/** Whoever has an account here keeps its address. */
async function isTaken(address: string): Promise<boolean> {
  const own = hasAccount() ? (await readAccount().catch(() => undefined))?.emailAddress : undefined;
  return own?.toLowerCase() !== address.toLowerCase() && isEmailTaken(address);
}

/** Corrects what the earlier app knew, and adds what it didn't. */
export function UpdateUserInfo() {
  const navigation = useNavigation();
  const { email2 = '', ...profile } = RegistrationStore.store.profile;
  return (
    <SafeAreaView style={styles.page}>
      <KeyboardAvoidingWrapper scrollable={false}>
        <PersonalInformation
          head={<BackOrCloseButton onPress={navigation.goBack} />}
          text="You can review or change your personal information"
          initial={{ ...profile, emailConfirm: email2 }}
          correcting
          isTaken={isTaken}
          onFailure={tellFailure}
          onNext={({ emailConfirm, ...changed }) => {
            RegistrationStore.setProfile({ ...changed, email2: emailConfirm });
            navigation.goBack();
          }}
        />
      </KeyboardAvoidingWrapper>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
