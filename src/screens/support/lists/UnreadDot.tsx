import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';

/** At the upper right corner of what has unread messages. */
export function UnreadDot({ count }: { count: number }) {
  return count > 0 ? <View style={styles.dot} role="img" aria-label="Unread messages" /> : null;
}

const styles = StyleSheet.create({
  dot: { position: 'absolute', top: 0, right: 0, width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.red },
});
