/*
 * Runs a change of MPIN as three steps held in `step`: create, confirm, done. The first entry goes
 * through `MpinEntryStore`, which the confirm step reads as the value to match. Once the second
 * entry is accepted, `replaceMpin` sends it for the account's mobile number, and the result layer
 * opens over the page. Its button clears the store and resets the navigation to `LoginQuick`.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { mpinUpdated } from '../../../assets/images/images';
import { ConfirmMpin } from '../../../components/code/ConfirmMpin';
import { CreateMpin } from '../../../components/code/CreateMpin';
import { Icon } from '../../../components/Icon';
import { KeyboardAvoidingWrapper } from '../../../components/layout/KeyboardAvoidingWrapper';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ResultPage } from '../../../components/layout/ResultPage';
import { Layer } from '../../../components/overlays/Layer';
import { showToast, toastError } from '../../../components/overlays/toast';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { PlainScreen } from '../../../components/PlainScreen';
import { resetTo } from '../../../navigation/navigationRef';
import { replaceMpin } from '../../../services/auth/replaceMpin';
import { failureKind, NotKnown } from '../../../services/failure';
import { MpinEntryStore } from '../../../stores/MpinEntryStore';
import { errorText } from '../../../utils/errorText';
import { closeThen, withLoading } from '../../../utils/flow';
import { useProfile } from '../useProfile';

/** Takes a new MPIN twice and gives it to the account. The person signs in with it at once. */
export function ProfileCreateNewMpin() {
  const navigation = useNavigation();
  // May still be undefined when the second entry is confirmed; `onConfirmed` then fetches it
  // itself.
  const { profile, refetch } = useProfile();
  const [step, setStep] = useState<'create' | 'confirm' | 'done'>('create');

  // The phone's back key leads where the arrow does.
  useBackGuard(() => {
    // Only the confirm step has somewhere to go within the page, so only there does the guard act
    // and return true. In the other two steps it returns false and changes nothing.
    if (step === 'confirm') setStep('create');
    return step === 'confirm';
  });

  // The confirm step takes `expected` from the store as it renders, so the entry is put there
  // before the step changes.
  function onCreated(pin: string) {
    MpinEntryStore.setMpin1(pin);
    setStep('confirm');
  }

  // Gives back the move to "done" as a function instead of making it, so the result opens only if
  // `replaceMpin` went through. When it throws, the step stays at "confirm".
  async function onConfirmed(pin: string) {
    const known = profile ?? (await refetch()).data?.fetchUserDataV2;
    // Without a profile there is no number to send the MPIN for, so nothing is sent and no
    // function comes back: the step stays as it is.
    if (!known) return void showToast('Failed to Update');
    const { countryCode, number } = known.mobileNumber ?? {};
    // A missing country code becomes "63"; one that is there is turned into a string, so a numeric
    // 63 is sent as "63" too.
    await withLoading(() => replaceMpin({ countryCode: String(countryCode ?? '63'), number: number ?? '' }, pin));
    return () => setStep('done');
  }

  function onFailure(failure: unknown) {
    // `NotKnown` is sorted out first, so that an attempt with an open outcome isn't reported as a
    // failed update. A refusal gets the fixed text, and other failures the text that `errorText`
    // makes of them.
    if (failure instanceof NotKnown) toastError(failure);
    else showToast(failureKind(failure) === 'refused' ? 'Failed to Update' : errorText(failure));
  }

  async function signIn() {
    // Leaving "done" closes the result layer, since its `open` hangs on the step. The reset then
    // empties the store, so that the MPIN isn't kept there after the change.
    setStep('create');
    MpinEntryStore.reset();
    await closeThen(150, () => resetTo('LoginQuick'));
  }

  return (
    <PlainScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        {step === 'create' ? (
          <>
            <ProfileHeader viewProfile={false} CustomButtonIcon={<Icon name="close" />} onClose={navigation.goBack} style={styles.head} />
            <CreateMpin initial={MpinEntryStore.store.mpin1} onNext={onCreated} />
          </>
        ) : (
          <>
            <ProfileHeader viewProfile={false} onClose={() => setStep('create')} style={styles.head} />
            <ConfirmMpin
              expected={MpinEntryStore.store.mpin1}
              judgeWhileTyping
              onConfirmed={onConfirmed}
              onFailure={onFailure}
            />
          </>
        )}
      </KeyboardAvoidingWrapper>
      <Layer open={step === 'done'} label="MPIN updated">
        <PlainScreen>
          <ResultPage
            picture={mpinUpdated}
            title="MPIN updated"
            text="Please remember your MPIN and do not share it with anyone"
            buttons={[{ label: 'Login using your new MPIN', onPress: signIn }]}
          />
        </PlainScreen>
      </Layer>
    </PlainScreen>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 24 },
});
