/*
 * Lets a person type a new email address, checks it on each render and saves it through
 * changeProfile. The button and the keyboard's submit key start the same action. After a save the
 * profile is read again, and the function handed back to useAction shows the toast and goes to
 * ProfileDetails. Failures go to onFailure, which chooses the words.
 */
import { CombinedGraphQLErrors } from '@apollo/client';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { successWhite } from '../../../assets/images/images';
import { greys, textSizes } from '../../../assets/tokens';
import { Question } from '../../../components/layout/Question';
import { BoxToast, showToast, toastError } from '../../../components/overlays/toast';
import { EMAIL_TOO_LONG, limits } from '../../../components/registration/profileRules';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { UpdateProfileEmailAddress } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { NotKnown } from '../../../services/failure';
import { emailValidator } from '../../../utils/CommonUtils';
import { errorText } from '../../../utils/errorText';
import { changeProfile, readProfile } from '../changeProfile';
import type { ProfileDetails } from '../graphql/profileQueries';

function onFailure(failure: unknown): void {
  // NotKnown keeps its own text and must be tested first: the general text below would state a
  // failure as certain.
  if (failure instanceof NotKnown) return toastError(failure);
  // The backend's last word is the one that the person can act on.
  showToast(CombinedGraphQLErrors.is(failure) ? errorText(failure.errors.at(-1)) : 'Failed to update email address', { closeOthers: true });
}

export function UpdateEmailAddress({ user }: { user: ProfileDetails }) {
  const navigation = useNavigation();
  const [email, setEmail] = useState('');
  const [tried, setTried] = useState(false);
  const text = email.trim();
  // Length is measured on the trimmed text, the same text that is sent, so spaces around the
  // address don't count.
  const isTooLong = text.length > limits.email;
  // The last part makes an empty field invalid only after a first try. The message below follows
  // this value at once, while the red input also waits for tried, so a half-typed address isn't
  // red before the first press.
  const invalid = isTooLong || !emailValidator(text) || (tried && text === '');

  const { run, busy } = useAction(
    async () => {
      // This shows at the next render only; invalid below is still the value from the render that
      // made this function. That is why empty text has its own test in the next line.
      setTried(true);
      if (!text || invalid) return undefined;
      // The new address goes into the profile as unverified, though the mutation sends only the
      // address and the user's id. The last function tells whether a given profile already holds
      // the new address.
      await changeProfile(
        { emailAddress: text, verifiedEmail: false },
        () => client.mutate({ mutation: UpdateProfileEmailAddress, variables: { userId: user.externalClientId ?? '', emailAddress: text } }),
        ({ emailAddress }) => emailAddress === text,
      );
      // The address is stored by now, so a failed read is only logged and doesn't turn the save
      // into a failure.
      await readProfile().catch(console.warn);
      return () => {
        showToast(<BoxToast message="Email address updated!" icon={successWhite} />);
        navigation.navigate('ProfileDetails');
      };
    },
    { saves: true, onFailure },
  );

  return (
    <Question title="Enter your email address" isCloseIcon onBack={() => navigation.navigate('ProfileDetails')} button={{ title: 'Continue', onPress: run, busy }}>
      <TextInput
        value={email}
        onChangeText={setEmail}
        onSubmitEditing={() => run()}
        placeholder={user.emailAddress || 'juan@example.com'}
        placeholderTextColor={greys['gray.400']}
        aria-label="Email address"
        aria-invalid={invalid}
        inputMode="email"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        autoFocus
        allowFontScaling={false}
        style={[styles.input, tried && invalid && styles.invalid]}
      />
      {invalid && (
        <Text font="Gilroy-SemiBold" size="xs" color={Colors.orange} role="alert">
          {isTooLong ? EMAIL_TOO_LONG : 'Invalid format. Please enter valid email address.'}
        </Text>
      )}
    </Question>
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 48, padding: 0, fontFamily: Fonts['Gilroy-SemiBold'], fontSize: textSizes['2xl'], color: Colors.black, outlineWidth: 0, outlineStyle: 'solid' },
  invalid: { color: Colors.danger },
});
