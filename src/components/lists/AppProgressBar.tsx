/*
 * Draws a row of segments: blue before the current step, shimmering at it, grey after it.
 * `progressPointer` is first turned into two numbers, how many segments to draw and which index is
 * current, and each segment compares its own index with the latter.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Shimmer } from './Shimmer';

type Props = {
  /** How many steps there are. */
  progressDivider: number;
  /** The step under way, from 0. */
  progressPointer: number | 'done' | 'abort';
  /** Of every segment. */
  style?: StyleProp<ViewStyle>;
};

const underWay = [Colors.bgBlue, Colors.bgLighterBlue, Colors.bgGray] as const;

export const AppProgressBar = memo(function AppProgressBar({ progressDivider, progressPointer, style }: Props) {
  // 'abort' leaves no segments, and `aria-valuenow` becomes 0 with them.
  const steps = progressPointer === 'abort' ? 0 : progressDivider;
  // 'done' points one past the last segment: of 4 steps, 0 to 3 are blue and none shimmers.
  // 'abort' gives NaN here, which is never compared, as `steps` is 0.
  const current = progressPointer === 'done' ? steps : Number(progressPointer);
  return (
    <View
      role="progressbar"
      aria-label="Progress"
      aria-valuemin={0}
      aria-valuemax={progressDivider}
      aria-valuenow={steps && Math.min(current, steps)}
      style={styles.row}
    >
      {Array.from({ length: steps }, (_, step) =>
        step === current ? (
          <Shimmer key={step} height={4} radius={2} colors={underWay} style={[styles.segment, style]} />
        ) : (
          <View key={step} style={[styles.segment, { backgroundColor: step < current ? Colors.bgBlue : Colors.bgGray }, style]} />
        ),
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 15 },
  segment: { flex: 1, height: 4, marginRight: 4, borderRadius: 2 },
});
