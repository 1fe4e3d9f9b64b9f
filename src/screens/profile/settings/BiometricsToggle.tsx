/*
 * Shows a switch for biometric login and keeps it in step with the status held by `AuthService`.
 * Switching on takes three checks in a row: biometrics enrolled on the phone, the MPIN on another
 * screen, then the phone's own prompt. Switching off takes only a yes in a dialog.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { biometricsDisable } from '../../../assets/images/images';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { closeToasts, showToast } from '../../../components/overlays/toast';
import { Tick } from '../../../components/Tick';
import { biometrics } from '../../../platform/biometrics';
import { AuthService } from '../../../services/AuthService';
import { BioMetricStatusEnum } from '../../../services/auth/types';

/** Lets the phone's biometrics stand for the MPIN, or not. */
export function BiometricsToggle() {
  const navigation = useNavigation();
  // Off until the stored status has been read, so an enabled switch can show as off for a moment.
  const [on, setOn] = useState(false);
  const [asking, setAsking] = useState(false);
  useEffect(() => {
    // If the status can't be read, the failure is logged and the switch stays off.
    AuthService.getBiometricsStatus().then((status) => setOn(status === BioMetricStatusEnum.ENABLED), console.warn);
  }, []);

  // Handed to `MPINRequest` as a route parameter, so it runs from there while this component still
  // holds the switch.
  async function onPinSuccess() {
    closeToasts();
    const { success, error, warning = '' } = await biometrics.prompt({ message: 'Verify to enable biometrics', cancelLabel: 'Cancel' });
    // Nothing has been stored by this point, so a cancelled or failed prompt leaves the switch
    // off. The prompt's own warning is preferred; the fixed text stands in when it is empty.
    if (!success) return showToast(error === 'user_cancel' ? 'User cancelled' : warning || 'Biometrics could not be verified');
    // Stored before the switch turns: if this throws, the switch stays off and the success screen
    // doesn't open.
    await AuthService.setBiometricsEnabled(BioMetricStatusEnum.ENABLED);
    setOn(true);
    navigation.navigate('BiometricsEnabled');
  }

  async function onPress() {
    // A press while on changes nothing yet; it only opens the dialog, whose first button calls
    // `disable`.
    if (on) return setAsking(true);
    // Asked before the MPIN, so that nobody types it only to learn that the phone has no
    // biometrics set up.
    if (await biometrics.isEnrolled()) return navigation.navigate('MPINRequest', { onPinSuccess });
    showToast("Set up your phone's fingerprint or face unlock first");
  }

  async function disable() {
    // The dialog closes last, so if storing fails it stays open and the switch stays on.
    await AuthService.setBiometricsEnabled(BioMetricStatusEnum.DISABLED);
    setOn(false);
    setAsking(false);
  }

  return (
    <>
      <Press role="switch" aria-checked={on} aria-label="Biometrics Login" hitSlop={6} onPress={onPress} style={[styles.track, on && styles.on]}>
        <View style={styles.knob}>
          {on ? <Tick size={18} color={Colors.primary} /> : <Icon name="close" size={16} color={Colors.standardBlack} />}
        </View>
      </Press>
      <DialogCard
        open={asking}
        picture={biometricsDisable}
        title="Disable biometrics?"
        text="Are you sure you want to disable biometrics login?"
        buttons={[
          { label: 'Yes, disable biometrics', onPress: disable },
          { label: 'Cancel', plain: true, onPress: () => setAsking(false) },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  track: { width: 52, height: 32, justifyContent: 'center', alignItems: 'flex-start', paddingHorizontal: 4, borderRadius: 16, backgroundColor: '#E0E2E9' },
  on: { alignItems: 'flex-end', backgroundColor: Colors.primary },
  knob: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: Colors.white },
});
