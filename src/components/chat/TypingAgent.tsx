/*
 * Shows four dots that swell one after another beside a line of text. Every dot runs the same
 * endless animation and differs only in its delay, which makes the wave. With reduced motion the
 * animation styles are left out and the dots stand still.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Text } from '../Text';

/**
 * Milliseconds for one round. Each dot starts an eighth of it after the one before: at 0, 168.75,
 * 337.5 and 506.25.
 */
const LOOP = 1350;
const dots = [0, 1, 2, 3];

/** Somebody writes an answer. */
export function TypingAgent({ title = 'customer support is typing...' }: { title?: string }) {
  const still = useReducedMotion();
  return (
    <View role="status" style={styles.row}>
      <View style={styles.dots}>
        {dots.map((dot) => (
          <Animated.View key={dot} style={[styles.dot, !still && { ...swelling, animationDelay: `${(dot * LOOP) / 8}ms` }]} />
        ))}
      </View>
      <Text size="xs" color={Colors.secondaryBlack}>
        {title}
      </Text>
    </View>
  );
}

/**
 * The first and last frame are the same, so a new round begins without a jump. A swell peaks at
 * 270 ms and is over at 540 ms; the dot rests until 1350.
 */
const rest = { opacity: 0.5, transform: [{ translateY: 0 }, { scale: 1 }] };

const swelling = {
  animationName: { '0%': rest, '20%': { opacity: 1, transform: [{ translateY: -3 }, { scale: 1.35 }] }, '40%': rest, '100%': rest },
  animationDuration: `${LOOP}ms`,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space(1), height: 30 },
  dots: { width: 30, height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.textDark },
});
