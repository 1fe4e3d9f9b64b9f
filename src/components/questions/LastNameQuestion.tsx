/*
 * Asks for a last name and passes it on as typed, while `busy` swaps the whole page for a waiting
 * one. An empty answer is held back in one of two ways: the button stays disabled, or the press
 * marks the field until the next change to the text.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { TextField } from '../inputs/TextField';
import { KeyboardAvoidingWrapper } from '../layout/KeyboardAvoidingWrapper';
import { Question } from '../layout/Question';
import { RetrievingData } from '../layout/RetrievingData';
import { PlainScreen } from '../PlainScreen';
import type { Busy } from '../useAction';

type Props = {
  text: string;
  maxLength?: number;
  /** Keeps the button closed until something is typed, in place of marking the empty field. */
  opensWhenFilled?: boolean;
  onContinue: (lastName: string) => void;
  /** While the answers are checked, the page says only that. */
  busy: Busy;
  waiting?: string;
};

/** The second question; the backend checks both answers together. */
export function LastNameQuestion({ text, maxLength, opensWhenFilled = false, onContinue, busy, waiting }: Props) {
  const navigation = useNavigation();
  const [lastName, setLastName] = useState('');
  const [missing, setMissing] = useState(false);

  function onChange(name: string) {
    setLastName(name);
    setMissing(false);
  }

  function onPress() {
    // Needed even when `opensWhenFilled` disables the button, because submitting from the keyboard
    // calls this function too.
    if (!lastName) return setMissing(true);
    Keyboard.dismiss();
    onContinue(lastName);
  }

  // Comes after the hooks, which must run on each render. The typed name lives in this component
  // and so survives the wait; when the form returns with it, `autoFocus` is false and does not
  // open the keyboard again.
  if (busy) return <RetrievingData title={waiting} />;
  return (
    <PlainScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question
          step="Security Question 2"
          title="What is your last name?"
          text={text}
          onBack={navigation.goBack}
          button={{ title: 'Continue', onPress, disabled: opensWhenFilled && !lastName }}
        >
          <TextField
            label="Last name"
            hideLabel
            placeholder="Last name"
            maxLength={maxLength}
            value={lastName}
            onChangeText={onChange}
            onSubmitEditing={onPress}
            error={missing ? '' : undefined}
            autoFocus={!lastName}
            autoComplete="off"
            autoCapitalize="words"
            autoCorrect={false}
            returnKeyType="done"
          />
        </Question>
      </KeyboardAvoidingWrapper>
    </PlainScreen>
  );
}
