/*
 * Draws a bar in a ground colour with a band of light that sweeps over it from left to right
 * without end. The band is a gradient as wide as the bar, moved by an animation declared in its
 * style, so no state changes while it runs.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Colors } from '../../assets/colors';

type Colours = readonly [string, string, string];

type Props = {
  width?: ViewStyle['width'];
  height?: number;
  radius?: number;
  /** From the ground to the crest of the wave. */
  colors?: Colours;
  style?: StyleProp<ViewStyle>;
};

const greys: Colours = [Colors.bgLightGray, '#cad1d9', '#9EADBA'];

/** A bar that stands in for what loads. Give it the size of what comes. */
export const Shimmer = memo(function Shimmer({ width = '100%', height = 15, radius = 6, colors = greys, style }: Props) {
  // Whoever asked the system for less motion gets the plain ground.
  const still = useReducedMotion();
  const [ground, slope, crest] = colors;
  // The gradient begins and ends in the ground colour, so its edges blend into the bar. `style`
  // comes last and can override the measures.
  return (
    <View style={[{ width, height, borderRadius: radius, overflow: 'hidden', backgroundColor: ground }, style]}>
      {!still && (
        <Animated.View style={[StyleSheet.absoluteFill, wave]}>
          <LinearGradient colors={[ground, slope, crest, slope, ground]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
    </View>
  );
});

/**
 * The percentages are of the wave's own width: it starts just left of the bar and ends just right
 * of it, so the jump back happens out of sight.
 */
const wave = {
  animationName: { from: { transform: [{ translateX: '-100%' }] }, to: { transform: [{ translateX: '100%' }] } },
  animationDuration: '1.6s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;
