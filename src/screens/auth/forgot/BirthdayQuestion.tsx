/*
 * Asks for the date of birth before an MPIN change and passes it to the last-name question; the
 * incoming params are spread first, so the new birthDate, an ISO string in UTC, wins.
 */
import { useNavigation } from '@react-navigation/native';

import { BirthdayQuestion } from '../../../components/questions/BirthdayQuestion';
import { useParams } from '../../../navigation/useParams';

export function BirthdayForgotMpinSecurityQuestions() {
  const navigation = useNavigation();
  const params = useParams('BirthdayForgotMpinSecurityQuestions');
  return (
    <BirthdayQuestion
      text="We need to verify your identity before you can change your MPIN. Kindly provide your registered date of birth."
      onContinue={(date) => navigation.navigate('LastNameForgotMpinSecurityQuestions', { ...params, birthDate: date.toISOString() })}
    />
  );
}
