/*
 * Fills its share of a column with a picture, cropped from the bottom so that its top stays in
 * view, and lays a gradient with the logo over the lower edge. The parent needs a height of its
 * own for flex to divide.
 */
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { veloraCareColored } from '../../assets/images/images';
import { fadeToWhite } from '../../assets/tokens';
import { Picture } from '../Picture';

/** A scene that fades into the page, with the product's logo on the fade. */
export function FadedHero({ picture }: { picture: number }) {
  // Follows rotation and resizing: a window of 400 × 800 gives a fade 160 high and a logo 340
  // wide.
  const { width, height } = useWindowDimensions();
  return (
    <View style={{ flex: 2.3 }}>
      <Image source={picture} style={StyleSheet.absoluteFill} contentFit="cover" contentPosition="top" aria-hidden />
      <LinearGradient colors={fadeToWhite} style={[styles.fade, { height: height * 0.2 }]}>
        <Picture source={veloraCareColored} width={width * 0.85} height={71.32} label="VeloraMD" />
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', justifyContent: 'flex-end' },
});
