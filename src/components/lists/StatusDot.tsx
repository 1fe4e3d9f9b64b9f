/*
 * Draws a ringed dot in the lower right corner of its parent, with a spoken label because a screen
 * reader can't convey the colour.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';

/** Whether a person is there, as a dot on the picture. */
export function StatusDot({ available }: { available: boolean }) {
  return (
    <View
      role="img"
      aria-label={available ? 'Available now' : 'Not available now'}
      style={[styles.dot, { backgroundColor: available ? Colors.green : Colors.textDarkGray }]}
    />
  );
}

/**
 * The border lies inside the 19, which leaves 13 for the colour.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 19,
    height: 19,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: Colors.white,
  },
});
