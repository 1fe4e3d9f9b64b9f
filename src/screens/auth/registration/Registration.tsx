/*
 * Leads a person through four steps, from choosing an MPIN to submitting the account. The steps
 * share their input through `RegistrationStore`, while the step number and the finished state live
 * here. A successful submission sets `registered`, which opens the modal over the review; closing
 * the modal leads into the app.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { ConfirmMpin } from '../../../components/code/ConfirmMpin';
import { CreateMpin } from '../../../components/code/CreateMpin';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { useParams } from '../../../navigation/useParams';
import { enterApp } from '../../../navigation/followLink';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { wait } from '../../../utils/wait';
import { useBetaRedirect } from '../beta/useBetaRedirect';
import { RegistrationForm } from './RegistrationForm';
import { RegistrationReview } from './RegistrationReview';
import { RegistrationSuccessModal } from './RegistrationSuccessModal';
import { Stepper } from './Stepper';
import { useSubmission } from './useSubmission';

/** Makes an account for a number that has just been verified. Nothing reaches the backend before the last step. */
export function Registration() {
  const navigation = useNavigation();
  // Without `active` the screen starts at 0. Opened at 2, it still walks back through 1 and 0
  // before it leaves.
  const { mobileNumber, active: first = 0 } = useParams('Registration');
  const [active, setActive] = useState(first);
  useBetaRedirect('closed');
  const [registered, setRegistered] = useState(false);

  const { run: submit, busy } = useSubmission(mobileNumber, () => setRegistered(true));

  function back() {
    if (active === 0) navigation.goBack();
    else setActive(active - 1);
  }
  useBackGuard(back);

  // Functions, so that only the active step is built. `Stepper` calls them while it renders: a
  // hook placed directly in one would change the hook order from step to step.
  const steps = [
    () => (
      <CreateMpin
        onNext={(pin) => {
          logEventWithDefaultKey('mpin_create', 'Create MPIN page is loaded');
          // The confirming step reads its expected pin from the store when it is rendered, so the
          // pin has to be there first.
          RegistrationStore.setPin(pin);
          setActive(1);
        }}
      />
    ),
    () => (
      <ConfirmMpin
        expected={RegistrationStore.store.pin}
        text="Please re-enter your 4-digit MPIN"
        onTry={() => logEventWithDefaultKey('mpin_confirm', 'Confirm MPIN page is loaded')}
        onConfirmed={() => setActive(2)}
        onLastMismatch={back}
      />
    ),
    () => <RegistrationForm next={() => setActive(3)} />,
    () => <RegistrationReview back={back} submit={submit} busy={busy} />,
  ];

  // Does nothing unless the modal is open. The modal is told to close before the wait, and the app
  // is entered after it.
  async function onEnd(verifyEmail = false) {
    if (!registered) return;
    logEventWithDefaultKey('success_register', 'successful registration');
    setRegistered(false);
    await wait(100);
    enterApp({ verifyEmail });
  }

  return (
    <BaseScreen>
      <Stepper active={active} steps={steps} onBack={back} />
      <RegistrationSuccessModal open={registered} close={onEnd} />
    </BaseScreen>
  );
}
