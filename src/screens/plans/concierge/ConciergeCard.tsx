/*
 * Draws the plan's card: a badge centred on a gradient that runs from left to right, since its
 * start and end differ only in x. It stretches to its parent's width, and its height is 177 unless
 * the caller gives one, as the success page does with 140.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConciergeIcon } from '../../../assets/images/images';
import { ImageBadge } from './ImageBadge';

/** The concierge's plan as a card. */
export const ConciergeCard = ({ height = 177 }: { height?: number }) => (
  <LinearGradient colors={['#4996FE', '#CFE4FF']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={[styles.card, { height }]}>
    <ImageBadge img={ConciergeIcon} bgTitle={Colors.primary} titleColor={Colors.white} title="Concierge 30-days" />
  </LinearGradient>
);

const styles = StyleSheet.create({ card: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', borderRadius: 16 } });
