import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { TextField } from '../../../components/inputs/TextField';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';
import { useAction } from '../../../components/useAction';
import { useParams } from '../../../navigation/useParams';
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService } from '../../../services/AuthService';
import { confirmed, failureKind } from '../../../services/failure';
import { RetrievingData } from '../../../components/layout/RetrievingData';
import { FailedMpinSecurityQuestions } from './FailedMpinSecurityQuestions';

/** The second question; the backend checks both answers together. */
export function LastNameForgotMpinSecurityQuestions() {
  const navigation = useNavigation();
  const params = useParams('LastNameForgotMpinSecurityQuestions');
  const { birthDate, bottomTitle, onFailedBack, onSuccess } = params;
  const [lastName, setLastName] = useState('');
  const [missing, setMissing] = useState(false);

  function onChange(text: string) {
    setLastName(text);
    setMissing(false);
  }

  const { run, busy } = useAction(
    async () => {
      Keyboard.dismiss();
      const mobileNumber = await AuthService.getMobileNumber();
      try {
        confirmed(await AuthService.forgotMPINSecurityQuestions(mobileNumber, lastName, birthDate.slice(0, 10)));
        return onSuccess ?? (() => resetTo('LoginQuick', 'LoginNewMPIN'));
      } catch (failure) {
        // Only the backend's word means that the answers are wrong.
        if (failureKind(failure) !== 'refused') throw failure;
        const content = <FailedMpinSecurityQuestions bottomTitle={bottomTitle} onFailedBack={onFailedBack} />;
        return () => navigation.navigate('TransparentModal', { content });
      }
    },
    { spinner: false },
  );

  const onContinue = () => (lastName ? run() : setMissing(true));

  if (busy) return <RetrievingData title="We are confirming your info, please wait." />;
  return (
    <SafeAreaView style={styles.page}>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question
          step="Security Question 2"
          title="What is your last name?"
          text="We need to verify your identity before you can change your MPIN. Kindly provide your registered last name."
          onBack={navigation.goBack}
          button={{ title: 'Continue', onPress: onContinue }}
        >
          <TextField
            label="Last name"
            hideLabel
            placeholder="Last name"
            value={lastName}
            onChangeText={onChange}
            onSubmitEditing={onContinue}
            error={missing ? '' : undefined}
            autoFocus={!lastName}
            autoComplete="off"
            autoCapitalize="words"
            autoCorrect={false}
            returnKeyType="done"
          />
        </Question>
      </KeyboardAvoidingWrapper>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
