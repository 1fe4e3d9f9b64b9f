/*
 * Fills its parent with opaque white and centres the logo on it. Render it after the content it
 * should hide, since later siblings are drawn on top.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { veloraCareColored } from '../../assets/images/images';
import { Picture } from '../Picture';

/** In place of what is nobody else's business. */
export const Cover = () => (
  <View style={styles.cover}>
    <Picture source={veloraCareColored} width={180} height={45} label="VeloraMD" />
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.white },
});
