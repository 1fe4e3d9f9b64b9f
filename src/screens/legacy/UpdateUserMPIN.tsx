import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../assets/colors';
import { linkResultFailed } from '../../assets/images/images';
import { ConfirmMpin } from '../../components/code/ConfirmMpin';
import { CreateMpin } from '../../components/code/CreateMpin';
import { KeyboardAvoidingWrapper } from '../../components/layout/KeyboardAvoidingWrapper';
import { BoxToast, showToast } from '../../components/overlays/toast';
import { useBackGuard } from '../../components/overlays/useBackGuard';
import { enterApp } from '../../navigation/followLink';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { AuthService } from '../../services/AuthService';
import { LegacyMigrationStore } from '../../stores/LegacyMigrationStore';
import { MpinEntryStore } from '../../stores/MpinEntryStore';
import { errorText } from '../../utils/errorText';
import { closeThen, withLoading } from '../../utils/flow';
import type { LegacyScreens } from './routes';

async function send(pin: string, replaces: boolean, isRetry: boolean): Promise<boolean> {
  const { countryCode = '63', number = '' } = LegacyMigrationStore.store.mobileNumber ?? {};
  await AuthService.refreshTokens();
  const request = replaces ? AuthService.updateMPIN : AuthService.createMPIN;
  const { success } = await request({ countryCode, number }, pin);
  // The answer to an earlier try may have got lost: then the MPIN is there already.
  return success || (isRetry && (await AuthService.loginWithPIN({ countryCode, number }, pin)).success);
}

/** Gives an account its MPIN: after a migration, or when the sign-in finds that there is none. */
export function UpdateUserMPIN() {
  const navigation = useNavigation();
  const { isUpdateMpin = false, onSuccess } = useRoute<RouteProp<LegacyScreens, 'UpdateUserMPIN'>>().params ?? {};
  const [step, setStep] = useState<'create' | 'confirm'>('create');
  const [failed, setFailed] = useState(false);
  const toCreate = () => setStep('create');

  useEffect(() => {
    const page = step === 'create' ? 'Create' : 'Confirm';
    void logEventWithDefaultKey(`migrate_mpin_${step}`, `${page} MPIN page is loaded during migration`);
  }, [step]);

  useBackGuard(() => {
    if (step === 'create') return false;
    toCreate();
    return true;
  });

  async function onConfirmed(pin: string) {
    try {
      if (!(await withLoading(() => send(pin, isUpdateMpin, failed)))) return showToast('Failed to Update');
      if (onSuccess) return onSuccess();
      MpinEntryStore.reset();
      await closeThen(150, enterApp);
    } catch (failure) {
      setFailed(true);
      showToast(<BoxToast message={errorText(failure)} icon={linkResultFailed} />, { closeOthers: true });
    }
  }

  return (
    <SafeAreaView style={styles.page}>
      <KeyboardAvoidingWrapper scrollable={false}>
        {step === 'create' ? (
          <CreateMpin
            title="Create your 4-digit Mobile PIN (MPIN)"
            text="Remember your 4-digit MPIN, which serves as your login code to enter the app."
            button="Continue"
            initial={MpinEntryStore.store.mpin1}
            onNext={(pin) => {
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
            onLastMismatch={toCreate}
            onBack={toCreate}
          />
        )}
      </KeyboardAvoidingWrapper>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
