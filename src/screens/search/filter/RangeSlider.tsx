/*
 * Lets a lower and an upper value be picked on one track by drag, tap, arrow keys or screen reader
 * actions. A drag keeps its unfinished range in `moving` and shows that; each way of moving ends
 * in `finish`, which drops `moving` and reports the range once. The slider doesn't store the
 * result, so the caller has to pass it back as `value` or the thumbs return to where they were.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { Colors } from '../../../assets/colors';
import { shadows } from '../../../assets/tokens';

export type Range = readonly [lower: number, upper: number];

type Props = {
  minimum: number;
  maximum: number;
  /** What one key or one swipe of a screen reader moves a thumb by. */
  jump: number;
  value: Range;
  /** The names of the two thumbs. */
  labels: readonly [string, string];
  onSlidingComplete: (value: Range) => void;
};

const THUMB = 22;

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Two thumbs on one track that can't cross. Only the slider itself moves before the finger has let go. */
export function RangeSlider({ minimum, maximum, jump, value, labels, onSlidingComplete }: Props) {
  // How far a thumb can travel: the laid out width less one thumb. It is 0 until the first layout,
  // so both thumbs start at the left end.
  const [width, setWidth] = useState(0);
  const [moving, setMoving] = useState<Range>();
  // A range given the wrong way round or beyond the ends is put right here: with limits 0 and
  // 1000, [1200, 300] becomes [300, 1000]. The comparison is needed because `sort` would otherwise
  // compare numbers as text.
  const [lower, upper] = value.map((end) => clamp(end, minimum, maximum)).sort((one, other) => one - other) as [number, number];
  const shown = moving ?? [lower, upper];

  // Half a thumb is taken off because values belong to a thumb's centre. With limits 0 to 20000
  // and a width of 300, x = 161 gives 150 / 300, so 10000; `placeOf` turns that back into a left
  // edge of 150.
  const valueAt = (x: number) => Math.round(minimum + (clamp(x - THUMB / 2, 0, width) / width) * (maximum - minimum));
  const placeOf = (end: number) => ((end - minimum) / (maximum - minimum)) * width;

  /** The thumb nearer to where the finger came down goes to where it is now. */
  function slid(from: number, x: number): Range {
    // With both thumbs at 500 the distances are equal, so the direction decides: a finger now
    // above 500 takes the upper one, otherwise the lower. `lower` and `upper` come from `value`,
    // not from `moving`, so they hold still during a drag.
    const [start, at] = [valueAt(from), valueAt(x)];
    const nearer = Math.abs(start - lower) - Math.abs(start - upper) || at - upper;
    return nearer > 0 ? [lower, Math.max(at, lower)] : [Math.min(at, upper), upper];
  }

  function finish(next: Range) {
    setMoving(undefined);
    onSlidingComplete(next);
  }

  const slide = Gesture.Pan()
    .runOnJS(true)
    // A finger that goes up or down scrolls the page.
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onUpdate(({ x, translationX }) => setMoving(slid(x - translationX, x)))
    .onEnd(({ x, translationX }) => finish(slid(x - translationX, x)));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd(({ x }) => finish(slid(x, x)));

  const step = (which: 0 | 1, by: number) =>
    finish(which === 0 ? [clamp(lower + by, minimum, upper), upper] : [lower, clamp(upper + by, lower, maximum)]);

  // The tap waits for the pan to fail, so one touch can't end in both.
  return (
    <GestureDetector gesture={Gesture.Exclusive(slide, tap)}>
      <View style={styles.area} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - THUMB)}>
        <View style={styles.track} />
        <View style={[styles.track, styles.chosen, { left: placeOf(shown[0]) + THUMB / 2, width: placeOf(shown[1]) - placeOf(shown[0]) }]} />
        {([0, 1] as const).map((which) => (
          <View
            key={which}
            accessible
            tabIndex={0}
            role="slider"
            aria-label={labels[which]}
            aria-valuemin={minimum}
            aria-valuemax={maximum}
            aria-valuenow={shown[which]}
            accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
            onAccessibilityAction={({ nativeEvent }) => step(which, nativeEvent.actionName === 'increment' ? jump : -jump)}
            {...{
              onKeyDown: ({ key }: { key: string }) => {
                if (key === 'ArrowRight' || key === 'ArrowUp') step(which, jump);
                if (key === 'ArrowLeft' || key === 'ArrowDown') step(which, -jump);
              },
            }}
            style={[styles.thumb, { left: placeOf(shown[which]) }]}
          />
        ))}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: 44, justifyContent: 'center' },
  track: { position: 'absolute', left: THUMB / 2, right: THUMB / 2, height: 4, borderRadius: 2, backgroundColor: Colors.lighterGray },
  chosen: { right: undefined, backgroundColor: Colors.bgBlue },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: Colors.bgBlue,
    boxShadow: shadows.raised,
  },
});
