/*
 * A small white tag reading "Rx" that screen readers announce as "On prescription"; it takes no
 * props and does not shrink in a tight row.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';

/** Marks what is sold on prescription. */
export function RxBadge() {
  return (
    <Text font="Gilroy-Bold" size={10} numberOfLines={1} color={Colors.white} aria-label="On prescription" style={styles.badge}>
      Rx
    </Text>
  );
}

const styles = StyleSheet.create({
  badge: { flexShrink: 0, paddingHorizontal: 5, paddingVertical: 1, borderRadius: 4, overflow: 'hidden', backgroundColor: Colors.primary },
});
