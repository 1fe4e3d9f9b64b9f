/*
 * Lays out a page with one e-mail field and a button to continue. The caller owns the text, the
 * error and the busy state, and gets every edit through `onChange`, so the same page serves
 * different flows.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator } from 'react-native';

import { Colors } from '../../../assets/colors';
import { TextField } from '../../../components/inputs/TextField';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { PlainScreen } from '../../../components/PlainScreen';
import type { Busy } from '../../../components/useAction';

type Props = {
  title: string;
  email: string;
  onChange: (email: string) => void;
  /**
   * Runs from the button and also from the keyboard's done key. `disabled` reaches only the
   * button, so the caller must check the address again in here, as both callers do.
   */
  onContinue: () => void;
  disabled?: boolean;
  /** While the address is checked. */
  busy?: Busy;
  /**
   * Shown at the field until the caller clears it; undefined means no error.
   */
  error?: string;
};

/** The page that asks for the e-mail address of an earlier account. */
export function EmailQuestion({ title, email, onChange, onContinue, disabled, busy = false, error }: Props) {
  const navigation = useNavigation();
  // The spinner shows for any value of `busy` other than `false`, so the test is not for `true`.
  return (
    <PlainScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question
          title={title}
          text="We require you to enter your email address for security purposes"
          onBack={navigation.goBack}
          button={{ title: 'Continue', onPress: onContinue, busy, disabled }}
        >
          <TextField
            label="Email Address"
            hideLabel
            placeholder="Email Address"
            value={email}
            onChangeText={onChange}
            onSubmitEditing={onContinue}
            error={error}
            staysInvalid
            inputMode="email"
            autoCapitalize="none"
            autoComplete="email"
            autoCorrect={false}
            returnKeyType="done"
            right={busy !== false && <ActivityIndicator size="small" color={Colors.primary} accessibilityLabel="Checking" />}
          />
        </Question>
      </KeyboardAvoidingWrapper>
    </PlainScreen>
  );
}
