import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { doctUpdate } from '../../assets/images/images';
import { NextButton } from '../../components/buttons/NextButton';
import { FadedHero } from '../../components/layout/FadedHero';
import { PageFoot } from '../../components/layout/PageFoot';
import { Text } from '../../components/Text';
import { resetTo } from '../../navigation/navigationRef';
import { outside } from '../../platform/outside';
import { isBetaBuild, storePage } from '../../services/AppStatusApi';
import { AppStatusStore } from '../../stores/AppStatusStore';

/** Beta builds end here once the live service has opened. No frame: a dialog about the session would lead past it. */
export function BetaClose() {
  const { appStatus } = useSnapshot(AppStatusStore.store);
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();

  useEffect(() => {
    if (isBetaBuild() && appStatus !== 'production') resetTo('Splash');
  }, [appStatus]);

  return (
    <View style={styles.page}>
      <FadedHero picture={doctUpdate} />
      {/* On a small phone the scene above takes all the room that the words leave: two faces look out of it. */}
      <View style={[styles.texts, { flexGrow: height < 700 ? 0 : 1 }]}>
        <Text font="Gilroy-Bold" size="4xl" color={Colors.primary} align="center" role="heading">
          We are now Live!
        </Text>
        <Text color={Colors.secondaryBlack} align="center">
          The VeloraMD SuperApp is now live! Please update to the latest version of the app. If you have already registered
          during beta, you may login using the same mobile number.
        </Text>
      </View>
      <View style={{ paddingBottom: bottom }}>
        <PageFoot>
          <NextButton title="Update now!" onPress={() => outside.open(storePage())} />
        </PageFoot>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  texts: { justifyContent: 'center', gap: 12, paddingHorizontal: 24, paddingTop: 12 },
});
