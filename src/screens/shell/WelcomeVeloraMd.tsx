/*
 * Shows a background video above a short greeting and a Continue button, without state or params.
 * The video's address is built from the WEBSITE_URL setting, so it comes over the network and not
 * with the app. Continue resets to OverView, the route that Splash also picks for a person without
 * a session.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { veloraCareColored } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { NextButton } from '../../components/buttons/NextButton';
import { PageFoot } from '../../components/layout/PageFoot';
import { Picture } from '../../components/Picture';
import { Text } from '../../components/Text';
import { resetTo } from '../../navigation/navigationRef';
import { BackgroundVideo } from '../../platform/video';
import { address } from '../../services/settings';

/** A welcome over moving pictures. Nothing leads here at present. */
export function WelcomeVeloraMd() {
  return (
    <BaseScreen>
      <View style={styles.stage}>
        <BackgroundVideo url={`${address('WEBSITE_URL')}/content/welcome.mp4`} />
      </View>
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="xl" align="center">
          Welcome to the new
        </Text>
        <Picture source={veloraCareColored} width={203} height={54} label="VeloraMD" />
        <Text size="md" align="center">
          Your new one-stop-shop{'\n'}for all your health needs.
        </Text>
      </View>
      <PageFoot>
        <NextButton title="Continue" onPress={() => resetTo('OverView')} />
      </PageFoot>
    </BaseScreen>
  );
}

/**
 * The stage takes the height that the texts and the foot leave, clips the video at its edges and
 * shows its own background wherever the video doesn't cover it.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, overflow: 'hidden', backgroundColor: Colors.bgLightBlue },
  texts: { alignItems: 'center', gap: space(3), padding: space(6) },
});
