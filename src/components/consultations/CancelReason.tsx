/*
 * Draws a heading over a tinted box with the reason in it; an empty reason still leaves the box,
 * so the caller decides whether to show it.
 */
import { StyleSheet, View } from 'react-native';

import { radii, space } from '../../assets/tokens';
import { Text } from '../Text';

/** Why a consultation was cancelled. */
export const CancelReason = ({ reason, title = 'Reason' }: { reason: string; title?: string }) => (
  <View style={styles.block}>
    <Text role="heading" font="Gilroy-Bold" size="md">
      {title}
    </Text>
    <View style={styles.box}>
      <Text>{reason}</Text>
    </View>
  </View>
);

/**
 * `alignSelf` keeps the block at full width where a parent centres its children.
 */
const styles = StyleSheet.create({
  block: { gap: space(2), alignSelf: 'stretch' },
  box: { padding: space(4), borderRadius: radii.card, backgroundColor: '#FDE0E3' },
});
