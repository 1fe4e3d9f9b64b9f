import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Colors } from '../../assets/colors';

type Props = {
  /** Of each ring. */
  size?: number;
  count?: number;
  /** Of one ring's way, in milliseconds. */
  duration?: number;
  /** How large a ring starts and ends. */
  min?: number;
  max?: number;
  color?: string;
};

/** Rings that grow and fade, for as long as something is awaited. */
export function Ripple({ size = 120, count = 3, duration = 3000, min = 0.5, max = 2, color = Colors.primary }: Props) {
  const still = useReducedMotion();
  const ring = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  const grow = { from: { opacity: 1, transform: [{ scale: min }] }, to: { opacity: 0, transform: [{ scale: max }] } };
  return (
    <View style={[styles.rings, { width: size, height: size }]} pointerEvents="none">
      {Array.from({ length: still ? 1 : count }, (_, k) => (
        <Animated.View
          key={k}
          style={[
            StyleSheet.absoluteFill,
            ring,
            // Unseen until its turn.
            { opacity: still ? 0.2 : 0 },
            // At rest one ring shows around what lies before it.
            still && { transform: [{ scale: max * 0.8 }] },
            !still && {
              animationName: grow,
              animationDuration: `${duration}ms`,
              animationDelay: `${(duration / count) * k}ms`,
              animationIterationCount: 'infinite',
              animationTimingFunction: 'ease-in-out',
            },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rings: { position: 'absolute' } });
