/*
 * Draws the two pieces that the package's pages share: its badge on a gradient from left to right,
 * and the list of what it includes. Their texts are fixed; the card's height is the one thing a
 * caller can set, as the receipt does with 140.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { VeloraCareIcon } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { ImageBadge } from '../concierge/ImageBadge';
import { Check } from '../concierge/PackagePage';

/** The package as a card. */
export const CareCard = ({ height = 177 }: { height?: number }) => (
  <LinearGradient colors={[Colors.tealLight, Colors.tealLightest]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={[styles.card, { height }]}>
    <ImageBadge img={VeloraCareIcon} bgTitle={Colors.teal} titleColor={Colors.white} title="VeloraCare" />
  </LinearGradient>
);

/**
 * The offer and the page of the plan's details both show this list, so a change here reaches both.
 */
export const CarePerks = () => (
  <View style={styles.perks}>
    <Check>Unlimited video consultations via fastpass</Check>
    <Check>Access to E-Medical documents</Check>
    <Check>Medical/Fit to work certificate</Check>
    <Check>1 Week coverage</Check>
  </View>
);

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  perks: { gap: space(3) },
});
