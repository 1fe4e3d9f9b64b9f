import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { TextField } from '../../../components/inputs/TextField';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { emailRule, limits } from '../../../components/registration/profileRules';
import { useAction } from '../../../components/useAction';
import { isEmailTaken } from '../../../services/auth/emailCheck';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { emailValidator } from '../../../utils/CommonUtils';
import { hasAccount, tellFailure } from '../toMigrate';

/** The address of whoever has an account here is their own. */
const isOwn = (address: string) => hasAccount() && address.toLowerCase() === RegistrationStore.store.profile.email.toLowerCase();

/** The e-mail address of the account, as the earlier app had it or as the person wants it. */
export function EnterYourEmailAddress() {
  const navigation = useNavigation();
  const [address, setAddress] = useState(RegistrationStore.store.profile.email);
  const [wrong, setWrong] = useState<string>();

  function onChange(text: string) {
    setAddress(text);
    setWrong(undefined);
  }

  const { run, busy } = useAction(
    async () => {
      const { data: email = '', error } = emailRule('Email', 'Email must be at most 50 characters').safeParse(address);
      if (error) return setWrong(error.issues[0].message);
      if (!isOwn(email) && (await isEmailTaken(email))) return setWrong('Email already exists');
      return () => {
        RegistrationStore.setProfile({ ...RegistrationStore.store.profile, email, email2: email });
        navigation.navigate('Legacy', { screen: 'UserMigration' });
      };
    },
    { spinner: false, onFailure: tellFailure },
  );

  return (
    <SafeAreaView style={styles.page}>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question
          title="Enter your email address"
          text="We require you to enter your email address for security purposes"
          onBack={navigation.goBack}
          button={{ title: 'Continue', onPress: run, busy, disabled: !address || !emailValidator(address.trim()) }}
        >
          <TextField
            label="Email Address"
            hideLabel
            placeholder="Email Address"
            maxLength={limits.email}
            value={address}
            onChangeText={onChange}
            onSubmitEditing={run}
            error={wrong}
            inputMode="email"
            autoCapitalize="none"
            autoComplete="email"
            autoCorrect={false}
            returnKeyType="done"
            right={busy !== false && <ActivityIndicator size="small" color={Colors.primary} accessibilityLabel="Checking" />}
          />
        </Question>
      </KeyboardAvoidingWrapper>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
