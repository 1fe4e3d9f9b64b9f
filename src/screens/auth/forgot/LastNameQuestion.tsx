/*
 * Asks for the registered last name and sends it with the birth date from the route to the
 * backend. Right answers lead to the route's onSuccess or, without one, to the new MPIN; a refusal
 * opens a modal, and other failures are thrown on to useAction.
 */
import { useNavigation } from '@react-navigation/native';

import { LastNameQuestion } from '../../../components/questions/LastNameQuestion';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { AuthService } from '../../../services/AuthService';
import { confirmed, failureKind } from '../../../services/failure';
import { FailedMpinSecurityQuestions } from './FailedMpinSecurityQuestions';

export function LastNameForgotMpinSecurityQuestions() {
  const navigation = useNavigation();
  const params = useParams('LastNameForgotMpinSecurityQuestions');
  const { birthDate, bottomTitle, onFailedBack, onSuccess } = params;

  const { run, busy } = useAction(
    async (lastName: string) => {
      const mobileNumber = await AuthService.getMobileNumber();
      try {
        // Only the date part is sent: '1990-05-17T00:00:00.000Z' becomes '1990-05-17'.
        confirmed(await AuthService.forgotMPINSecurityQuestions(mobileNumber, lastName, birthDate.slice(0, 10)));
        // onSuccess is returned, not called, just like the default next to it: useAction receives
        // the next step as a function.
        return onSuccess ?? (() => resetTo('LoginQuick', 'LoginNewMPIN'));
      } catch (failure) {
        // Only the backend's word means that the answers are wrong.
        if (failureKind(failure) !== 'refused') throw failure;
        // The modal gets bottomTitle and onFailedBack from the route, so whoever opened the
        // questions decides where a failure leads.
        const content = <FailedMpinSecurityQuestions bottomTitle={bottomTitle} onFailedBack={onFailedBack} />;
        return () => navigation.navigate('TransparentModal', { content });
      }
    },
    { spinner: false },
  );

  return (
    <LastNameQuestion
      text="We need to verify your identity before you can change your MPIN. Kindly provide your registered last name."
      onContinue={run}
      busy={busy}
      waiting="We are confirming your info, please wait."
    />
  );
}
