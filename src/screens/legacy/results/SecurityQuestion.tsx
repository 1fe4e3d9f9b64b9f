import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { TextField } from '../../../components/inputs/TextField';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { Question } from '../../../components/layout/Question';

/** Asks for an e-mail address ahead of the questions. Nothing leads here at present. */
export function SecurityQuestion() {
  const navigation = useNavigation();
  const [email, setEmail] = useState('');

  function onContinue() {
    if (email) navigation.navigate('Legacy', { screen: 'SecurityQuestionBirthdate', params: { email } });
  }

  return (
    <SafeAreaView style={styles.page}>
      <KeyboardAvoidingWrapper scrollable={false}>
        <Question
          title="Eneter your email address"
          text="We require you to enter your email address for security purposes"
          onBack={navigation.goBack}
          button={{ title: 'Continue', onPress: onContinue }}
        >
          <TextField
            label="Email Address"
            hideLabel
            placeholder="Email Address"
            value={email}
            onChangeText={setEmail}
            inputMode="email"
            autoCapitalize="none"
            autoComplete="email"
            autoCorrect={false}
          />
        </Question>
      </KeyboardAvoidingWrapper>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
