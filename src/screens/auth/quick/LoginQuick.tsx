/*
 * Shows the lock screen: the MPIN pad, the biometric button and the links for switching user and
 * for a forgotten MPIN. It locks LockStore on mounting and leaves the unlocking to PinPad and
 * Biometrics, which enter the app themselves. Its own state is only which of the two dialogs is
 * open.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { veloraCareColored } from '../../../assets/images/images';
import { greys, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { useScreen } from '../../../components/useScreen';
import { leaveAccount } from '../../../navigation/leaveAccount';
import { device } from '../../../platform/device';
import { logEventWithDefaultKey, logEventWithUserDetails } from '../../../services/AnalyticsLogger';
import { LockStore } from '../../../stores/LockStore';
import { lineSlop } from '../../../utils/hitSlop';
import { ForgotMPINModal } from '../forgot/ForgotMPINModal';
import { Biometrics } from './Biometrics';
import { PinPad } from './PinPad';
import { SwitchUserModal } from './SwitchUserModal';

/** The lock of the app, for whoever has a session on this phone. */
export function LoginQuick() {
  // Each dialog has its own flag, set by its link and cleared by its onClose.
  const [switching, setSwitching] = useState(false);
  const [forgotten, setForgotten] = useState(false);
  useScreen();
  // Whatever road led here: nothing from outside opens above the pad.
  useEffect(() => LockStore.lock(), []);

  function onSwitchUser() {
    logEventWithUserDetails('login_switch_user', 'clicked Switch User');
    setSwitching(true);
  }

  // The event marks the opening of the dialog, before anything has been chosen in it.
  function onForgotMpin() {
    logEventWithDefaultKey('forgot_mpin_mobile', 'user proceed to verify via mobile');
    setForgotten(true);
  }

  // Runs when Yes is pressed. The account is left first, and only the returned step closes the
  // dialog and moves on. Until then the dialog stays open and busy shows on its button; if
  // leaveAccount throws, the dialog stays open too.
  const { run: switchUser, busy } = useAction(async () => {
    const goOn = await leaveAccount();
    return () => {
      setSwitching(false);
      return goOn();
    };
  });

  // PinPad gets no onSuccess here, so an accepted MPIN enters the app. The dialogs sit outside the
  // ScrollView and do not scroll with the page.
  return (
    <BaseScreen>
      <ScrollView contentContainerStyle={styles.page} bounces={false}>
        <Picture source={veloraCareColored} width={180} height={45} label="VeloraMD" />
        <View style={styles.welcome}>
          <Text role="heading" font="Gilroy-Bold" size="2xl" align="center">
            Welcome!
          </Text>
          <Text color={Colors.secondaryBlack} align="center">
            Never share your MPIN with anyone
          </Text>
        </View>
        <PinPad />
        <Biometrics />
        <View style={styles.links}>
          <LinkText onPress={onSwitchUser}>Switch User</LinkText>
          <LinkText onPress={onForgotMpin}>Forgot MPIN?</LinkText>
        </View>
        <Text size="xs" color={greys['gray.500']} align="center">
          Version {device.appVersion()}
        </Text>
      </ScrollView>
      <ForgotMPINModal open={forgotten} onClose={() => setForgotten(false)} />
      <SwitchUserModal open={switching} onClose={() => setSwitching(false)} onYes={switchUser} busy={busy} />
    </BaseScreen>
  );
}

/**
 * lineSlop widens the touch area, since the link is only as tall as its line of text.
 */
function LinkText({ children, onPress }: { children: string; onPress: () => void }) {
  return (
    <Press onPress={onPress} hitSlop={lineSlop}>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        {children}
      </Text>
    </Press>
  );
}

/**
 * flexGrow lets the page fill a tall screen, where space-between spreads the parts over the
 * height. On a short screen the content outgrows it and scrolls.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(2),
    paddingHorizontal: space(6),
    paddingVertical: space(4),
  },
  welcome: { gap: space(1) },
  links: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
});
