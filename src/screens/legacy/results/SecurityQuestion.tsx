import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { EmailQuestion } from '../questions/EmailQuestion';

/** Asks for an e-mail address ahead of the questions. Nothing leads here at present. */
export function SecurityQuestion() {
  const navigation = useNavigation();
  const [email, setEmail] = useState('');

  function onContinue() {
    if (email) navigation.navigate('Legacy', { screen: 'SecurityQuestionBirthdate', params: { email } });
  }

  return <EmailQuestion title="Eneter your email address" email={email} onChange={setEmail} onContinue={onContinue} />;
}
