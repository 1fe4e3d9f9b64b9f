/*
 * Fills the screen with a notice while the maintenance flag in AppStatusStore is set, and offers
 * the support address as a mail link. The flag is read through a valtio snapshot, so a change in
 * the store renders the page anew and runs the effect. Once the flag is off, the effect hands over
 * to Splash.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { maintenance as cone } from '../../assets/images/images';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';
import { resetTo } from '../../navigation/navigationRef';
import { outside } from '../../platform/outside';
import { settings } from '../../services/settings';
import { AppStatusStore } from '../../stores/AppStatusStore';

/**
 * Built once, when the module loads, from the same setting that the link shows as its text.
 */
const mail = `mailto:${settings.SUPPORT_EMAIL}`;

export function Maintenance() {
  const { maintenance } = useSnapshot(AppStatusStore.store);

  // Runs on mount as well, so the page leaves at once if the flag is already off. Splash is the
  // target because it works out anew whether the app is closed and whether there is a session.
  useEffect(() => {
    if (!maintenance) resetTo('Splash');
  }, [maintenance]);

  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.content}>
        <View style={styles.circle}>
          <Picture source={cone} width={74} height={78} style={{ marginTop: -16 }} />
        </View>
        <Text font="Gilroy-Bold" size="2xl" align="center" role="heading">
          We&apos;re currently under maintenance
        </Text>
        <Text color={Colors.secondaryBlack} align="center">
          We&apos;re busy updating our system to improve your VLR experience. Please check back again soon. We apologize for any
          inconvenience this might have caused. Thank you for your patience.
        </Text>
        <Text color={Colors.secondaryBlack} align="center">
          Have a question or concern?{'\n'}Contact us at{' '}
          <Text color={Colors.primary} role="link" onPress={() => outside.open(mail)}>
            {settings.SUPPORT_EMAIL}
          </Text>
        </Text>
      </View>
      <View style={{ flex: 1 }} />
    </SafeAreaView>
  );
}

/**
 * The empty View after the content has flex 1 against its 4, so the texts are centred in the upper
 * four fifths of the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white, paddingHorizontal: 24 },
  content: { flex: 4, alignItems: 'center', justifyContent: 'center', gap: 16 },
  circle: { width: 105, height: 105, borderRadius: 53, backgroundColor: Colors.whiteishBlue, alignItems: 'center', justifyContent: 'center' },
});
