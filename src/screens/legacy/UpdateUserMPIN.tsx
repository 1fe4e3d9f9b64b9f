/*
 * Lets the user choose an MPIN, type it again and send it. The first entry is kept in
 * `MpinEntryStore`, where the second step compares with it. `send` then creates or replaces the
 * MPIN for the number in `LegacyMigrationStore`, and on success either the caller's `onSuccess` or
 * the way into the app follows.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { ConfirmMpin } from '../../components/code/ConfirmMpin';
import { CreateMpin } from '../../components/code/CreateMpin';
import { KeyboardAvoidingWrapper } from '../../components/layout/KeyboardAvoidingWrapper';
import { showToast, toastError, toastFailure } from '../../components/overlays/toast';
import { useBackGuard } from '../../components/overlays/useBackGuard';
import { PlainScreen } from '../../components/PlainScreen';
import { enterApp } from '../../navigation/followLink';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { AuthService } from '../../services/AuthService';
import { replaceMpin } from '../../services/auth/replaceMpin';
import { confirmed, failureKind, NotKnown } from '../../services/failure';
import { LegacyMigrationStore } from '../../stores/LegacyMigrationStore';
import { MpinEntryStore } from '../../stores/MpinEntryStore';
import { errorText } from '../../utils/errorText';
import { closeThen, withLoading } from '../../utils/flow';
import type { LegacyScreens } from './routes';

/**
 * With `replaces` the MPIN is simply replaced. Otherwise one is created, with a second try if no
 * answer comes, and replaced in the end if an earlier try seems to have got through.
 */
async function send(pin: string, replaces: boolean): Promise<void> {
  const { countryCode = '63', number = '' } = LegacyMigrationStore.store.mobileNumber ?? {};
  const mobileNumber = { countryCode, number };
  if (replaces) return replaceMpin(mobileNumber, pin);
  await AuthService.refreshTokens();
  // `confirmed` turns an answer that isn't a success into a failure, so the catches below see it
  // as well.
  const create = async () => void confirmed(await AuthService.createMPIN(mobileNumber, pin));
  try {
    await create().catch((failure) => {
      if (failureKind(failure) !== 'unanswered') throw failure;
      // Kept in the store, not in this call: if the second try stays unanswered too and the user
      // confirms again later, a refusal is still understood. So unanswered, then refused leads to
      // a replacement, while a refusal with no doubt before it is thrown on.
      MpinEntryStore.store.isDoubtful = true;
      return create();
    });
  } catch (failure) {
    // One that was sent before may have arrived, unheard: it can only be replaced.
    if (failureKind(failure) !== 'refused' || !MpinEntryStore.store.isDoubtful) throw failure;
    await replaceMpin(mobileNumber, pin);
  }
}

function onFailure(failure: unknown) {
  if (failure instanceof NotKnown) toastError(failure);
  else if (failureKind(failure) === 'refused') showToast('Failed to Update');
  else toastFailure(errorText(failure));
}

/** Gives an account its MPIN: after a migration, or when the sign-in finds that there is none. */
export function UpdateUserMPIN() {
  const navigation = useNavigation();
  const { isUpdateMpin = false, onSuccess } = useRoute<RouteProp<LegacyScreens, 'UpdateUserMPIN'>>().params ?? {};
  const [step, setStep] = useState<'create' | 'confirm'>('create');
  const toCreate = () => setStep('create');

  useEffect(() => {
    const page = step === 'create' ? 'Create' : 'Confirm';
    void logEventWithDefaultKey(`migrate_mpin_${step}`, `${page} MPIN page is loaded during migration`);
  }, [step]);

  // In the confirm step, back leads to the first entry and counts as dealt with; in the create
  // step it is left to the navigation.
  useBackGuard(() => {
    if (step === 'create') return false;
    toCreate();
    return true;
  });

  async function onConfirmed(pin: string) {
    // A failure passes through here to `ConfirmMpin`, which gets `onFailure` for it; the steps
    // below are then not reached.
    await withLoading(() => send(pin, isUpdateMpin));
    return () => {
      // With a callback the entry store isn't reset here and the app isn't entered: both are left
      // to the caller.
      if (onSuccess) return onSuccess();
      MpinEntryStore.reset();
      return closeThen(150, enterApp);
    };
  }

  return (
    <PlainScreen>
      <KeyboardAvoidingWrapper scrollable={false}>
        {step === 'create' ? (
          <CreateMpin
            title="Create your 4-digit Mobile PIN (MPIN)"
            text="Remember your 4-digit MPIN, which serves as your login code to enter the app."
            button="Continue"
            initial={MpinEntryStore.store.mpin1}
            onNext={(pin) => {
              // Stored before the step changes, as `ConfirmMpin` reads it when it is drawn. On the
              // way back it fills the first field again through `initial`.
              MpinEntryStore.setMpin1(pin);
              setStep('confirm');
            }}
            onBack={navigation.goBack}
          />
        ) : (
          <ConfirmMpin
            expected={MpinEntryStore.store.mpin1}
            button="Continue"
            onConfirmed={onConfirmed}
            onFailure={onFailure}
            onLastMismatch={toCreate}
            onBack={toCreate}
          />
        )}
      </KeyboardAvoidingWrapper>
    </PlainScreen>
  );
}
