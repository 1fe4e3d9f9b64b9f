/*
 * Draws a still dot in a fixed box with two animated rings behind it, hidden from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Colors } from '../../../assets/colors';

/** A green dot out of which rings grow and fade: the doctor is here right now. */
export function AvailablePulse() {
  // Whoever has asked the system for reduced motion sees the dot alone.
  const isStill = useReducedMotion();
  return (
    <View style={styles.box} aria-hidden>
      {!isStill && (['0s', '1.8s'] as const).map((animationDelay) => <Animated.View key={animationDelay} style={[styles.ring, growing, { animationDelay }]} />)}
      <View style={styles.dot} />
    </View>
  );
}

/**
 * The ring is 25 wide, so a scale of 0.4 starts it at 10, just the width of the dot, and it seems
 * to come out of its edge. The second ring's delay of 1.8s is half the duration, which spaces the
 * rings evenly.
 */
const growing = {
  animationName: { from: { transform: [{ scale: 0.4 }], opacity: 0.7 }, to: { transform: [{ scale: 1 }], opacity: 0 } },
  animationDuration: '3.6s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  box: { width: 25, height: 25, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: 25, height: 25, borderRadius: 12.5, backgroundColor: Colors.lighterGreen },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.greenStatus },
});
