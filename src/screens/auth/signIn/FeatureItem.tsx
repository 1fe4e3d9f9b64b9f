/*
 * Draws one slide as wide as the window, with the welcome text laid over a gradient at its foot.
 * Sizes follow the window height, and a low window gets smaller type.
 */
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { defaultImage } from '../../../assets/images/images';
import { fadeToWhite } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

/**
 * A number is a bundled image, a string an address. The default steps in for `undefined` only, not
 * for null.
 */
type Props = { picture?: number | string; description: string };

/** One slide of the walkthrough: a picture that fades into its text. */
export function FeatureItem({ picture = defaultImage, description }: Props) {
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // The limit is inclusive: 677 counts as small, 678 doesn't.
  const small = height <= 677;
  const titleSize = small ? '2xl' : '4xl';
  // At a height of 800 with a bottom inset of 34, the picture takes 766 * 0.8 = 612.8 and the
  // gradient 240, measured from the slide's bottom.
  return (
    <View style={{ width }}>
      <Image source={picture} style={{ width, height: (height - bottom) * 0.8 }} contentFit="contain" accessibilityLabel="overview-background" />
      <LinearGradient colors={fadeToWhite} style={[styles.fade, { height: height * 0.3 }]}>
        <Text font="Gilroy-Bold" size={titleSize} align="center">
          Welcome to
        </Text>
        <Text font="Gilroy-Bold" size={titleSize} align="center" style={{ marginTop: small ? -3 : -8, marginBottom: 4 }}>
          VeloraMD
        </Text>
        <Text font="Gilroy-SemiBold" size={small ? 14 : 18} align="center">
          {description}
        </Text>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, justifyContent: 'flex-end', paddingHorizontal: 40 },
});
