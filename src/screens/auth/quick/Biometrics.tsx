/*
 * Offers sign-in through the phone's biometrics and opens the prompt by itself the first time the
 * screen is both enabled and in focus. After that the button is the way to ask again. Nothing is
 * drawn until the stored status has been read and says ENABLED.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { biometric } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { closeToasts, showToast } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { enterApp } from '../../../navigation/followLink';
import { biometrics } from '../../../platform/biometrics';
import { AuthService } from '../../../services/AuthService';
import { BioMetricStatusEnum } from '../../../services/auth/types';

/** Signs in by the phone's own prompt, for whoever chose that. */
export function Biometrics() {
  const navigation = useNavigation();
  const focused = useIsFocused();
  const [enabled, setEnabled] = useState(false);
  // A ref, because setting it must not cause a render. It lives as long as the component, so
  // coming back to the screen does not prompt again.
  const prompted = useRef(false);

  useEffect(() => {
    AuthService.getBiometricsStatus().then((status) => setEnabled(status === BioMetricStatusEnum.ENABLED));
  }, []);

  const { run: prompt } = useAction(
    async () => {
      // Without a refresh token or enrolled biometrics the action ends silently, and the MPIN
      // remains the way in.
      if (!(await AuthService.getRefreshToken()) || !(await biometrics.isEnrolled())) return;
      // The checks above take time, and the person may have moved on; the prompt must not open
      // over another screen.
      if (!navigation.isFocused()) return;
      closeToasts();
      const { success, warning } = await biometrics.prompt({ message: 'Login with your Biometrics', cancelLabel: 'USE MPIN' });
      // Focus is asked again after the prompt: a success that comes once the screen has been left
      // does not enter the app.
      if (success && navigation.isFocused()) enterApp();
      else if (warning) showToast(warning);
    },
    { spinner: false, onFailure: () => showToast('Something went wrong') },
  );

  // An effect event sees the latest prompt without being a dependency, so the effect below runs
  // only when enabled or focused changes.
  const promptOnce = useEffectEvent(() => {
    if (prompted.current) return;
    // Set before the prompt opens, so cancelling it does not lead to a second automatic one.
    prompted.current = true;
    void prompt();
  });
  // The screen may lie under another one from the start: the prompt waits until it shows.
  useEffect(() => {
    if (enabled && focused) promptOnce();
  }, [enabled, focused]);

  if (!enabled) return null;
  return (
    <Press onPress={prompt} style={styles.pill}>
      <Picture source={biometric} width={24} height={24} />
      <Text font="Gilroy-Bold" color="#377CE3">
        Login with Biometrics
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(5),
    borderRadius: 22,
    backgroundColor: '#EBF2FC',
  },
});
