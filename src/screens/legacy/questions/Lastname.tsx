/*
 * Looks up the earlier account by last name and the birthday from the route. A match opens the
 * e-mail question, a refusal leads to the page for wrong answers, and any other failure, such as a
 * lost connection, is told while the person stays here to try again.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import { closeToasts } from '../../../components/overlays/toast';
import { LastNameQuestion } from '../../../components/questions/LastNameQuestion';
import { useAction } from '../../../components/useAction';
import { failureKind } from '../../../services/failure';
import type { LegacyScreens } from '../routes';
import { tellFailure } from '../toMigrate';
import { useSwipeBack } from '../useSwipeBack';
import { EnterYourEmailAddress } from './EnterYourEmailAddress';
import { findLegacyProfile } from './findLegacyProfile';

export function Lastname() {
  const navigation = useNavigation();
  const { birthDate } = useRoute<RouteProp<LegacyScreens, 'SecurityQuestionLastname'>>().params;

  const { run, busy } = useAction(
    async (lastName: string) => {
      closeToasts();
      try {
        // Gives nothing back: what it finds goes into the stores. It must finish before the e-mail
        // question opens, because that page takes its first address from `RegistrationStore` when
        // it mounts.
        await findLegacyProfile(lastName, birthDate);
        return () => navigation.navigate('TransparentModal', { content: <EnterYourEmailAddress /> });
      } catch (failure) {
        // Only the backend's word means that the answers are wrong.
        if (failureKind(failure) !== 'refused') throw failure;
        return () => navigation.navigate('Legacy', { screen: 'FailedUserLegacyAccount' });
      }
    },
    { spinner: false, onFailure: tellFailure },
  );

  useSwipeBack(busy !== false);

  return (
    <LastNameQuestion
      text="The last name that you used to sign up to VeloraMD"
      maxLength={40}
      opensWhenFilled
      onContinue={run}
      busy={busy}
    />
  );
}
