/*
 * Shows the landing page with one way on, to the entry of the mobile number, and the version lines
 * below it. Mounting it locks `LockStore`; pressing the pill logs the choice, clears the guest
 * mark and navigates.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { continueArrow, loginbg } from '../../../assets/images/images';
import { shadows, space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Press } from '../../../components/buttons/Press';
import { FadedHero } from '../../../components/layout/FadedHero';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { device } from '../../../platform/device';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { LockStore } from '../../../stores/LockStore';
import { UserStatusStore } from '../../../stores/UserStatusStore';

/** The landing of everyone who isn't signed in. */
export function LoginMain() {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  // Added as padding to the lower part, so the version lines stay clear of the system's bottom bar
  // while the white background reaches the edge.
  const { bottom } = useSafeAreaInsets();
  useScreen();
  // Nobody is signed in here: links wait.
  useEffect(() => LockStore.lock(), []);

  // One press logs two events, so their counts can't be added up as separate presses.
  function onPress() {
    logEventWithDefaultKey('walkthrough_register_login', 'clicked Register or Login button');
    logEventWithDefaultKey('register_login_mobile', 'clicked Mobile Number button');
    // The method gets an explicit false here. It is called before navigating, so the mark is dealt
    // with before the next screen is opened.
    UserStatusStore.toggleUserIsGuest(false);
    navigation.navigate('LoginMobileNumber');
  }

  // The pill takes 87 percent of the window's width: 348 in a window 400 wide. The hero and
  // `lower` share the page, and `lower` spreads the pill and the versions evenly over its own
  // height.
  return (
    <BaseScreen fullScreen backgroundColor={Colors.bgLightGray}>
      <FadedHero picture={loginbg} />
      <View style={[styles.lower, { paddingBottom: bottom }]}>
        <Press onPress={onPress} style={[styles.pill, { width: width * 0.87 }]}>
          <Text font="Gilroy-SemiBold" size="md" color={Colors.secondaryBlack}>
            Enter your mobile number
          </Text>
          <Picture source={continueArrow} width={40} height={40} />
        </Press>
        <View>
          <Text size="xs" color={Colors.secondaryBlack} align="center">
            Version: {device.nativeVersion()}
          </Text>
          <Text size="xs" color={Colors.secondaryBlack} align="center">
            Runtime Version: {device.runtimeVersion()}
          </Text>
        </View>
      </View>
    </BaseScreen>
  );
}

/**
 * The pill's figures belong together: the radius 29 is half of the height 58, which makes the ends
 * round, and the right padding 9 equals the space above and below the arrow, (58 - 40) / 2.
 * Changing the height or the arrow's size means changing these too.
 */
const styles = StyleSheet.create({
  lower: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly', backgroundColor: Colors.white },
  pill: {
    height: 58,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: space(6),
    paddingRight: 9,
    borderRadius: 29,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
});
