/*
 * Asks for the birthday, has it checked, and carries it to the last-name question as text.
 */
import { useNavigation } from '@react-navigation/native';

import { toastFailure } from '../../../components/overlays/toast';
import { BirthdayQuestion } from '../../../components/questions/BirthdayQuestion';
import { useAction } from '../../../components/useAction';
import { checkNewBirthdate } from '../../../services/auth/birthdateCheck';
import { tellFailure } from '../toMigrate';
import { useSwipeBack } from '../useSwipeBack';

export function Birthdate() {
  const navigation = useNavigation();
  const { run, busy } = useAction(
    async (birthDate: Date) => {
      const answer = await checkNewBirthdate(birthDate);
      // A missing answer counts as invalid too, and then the fallback words are shown.
      if (!answer?.isValid) return toastFailure(answer?.message ?? 'Invalid Birthday', 2000);
      // `findLegacyProfile` keeps the first ten characters: '1990-05-01T00:00:00.000Z' becomes
      // '1990-05-01'. The date must therefore stand at 00:00 UTC; local midnight east of Greenwich
      // would give the day before.
      return () => navigation.navigate('Legacy', { screen: 'SecurityQuestionLastname', params: { birthDate: birthDate.toISOString() } });
    },
    { onFailure: tellFailure },
  );
  useSwipeBack();
  return <BirthdayQuestion text="The birthday that you used to sign up to VeloraMD Legacy" onContinue={run} busy={busy} />;
}
