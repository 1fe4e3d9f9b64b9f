/*
 * Keeps one state, the snap index, which the handle, the open prop, a drag, the backdrop and the
 * back key all set. An effect then animates the shared index towards it and reports the change,
 * and the panel's offset is worked out from that shared index. A drag moves the shared index
 * directly and sets the state only when it ends.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Colors } from '../../assets/colors';
import { radii, shadows } from '../../assets/tokens';
import { Layer } from './Layer';
import { DEFAULT_SNAP_POINTS, type SheetProps } from './sheetProps';
import { heightOf, snapAfterDrag } from './snapping';

export const SheetScrollView = ScrollView;

/** A panel that slides up over the screen, in a dialog of the browser. */
export function Sheet({ ref, children, snapPoints = DEFAULT_SNAP_POINTS, index = 0, open, onChange, backdrop: Backdrop, label }: SheetProps) {
  const { height: windowHeight } = useWindowDimensions();
  const heights = snapPoints.map((point) => heightOf(point, windowHeight));
  const tallest = Math.max(...heights);
  /** The snap point it rests at or goes to; -1: closed. */
  const [at, setAt] = useState(-1);
  const animatedIndex = useSharedValue(-1);
  const report = useEffectEvent((index: number) => onChange?.(index));

  useImperativeHandle(ref, () => ({ present: () => setAt(index), dismiss: () => setAt(-1) }), [index]);

  const [followed, setFollowed] = useState<boolean>();
  // Compared while drawing, so a sheet mounted with open true starts at its index. A later change
  // of index alone doesn't move an open sheet, and open turning undefined leaves it where it is.
  if (open !== followed) {
    setFollowed(open);
    if (open !== undefined) setAt(open ? index : -1);
  }

  // Starts at -1, so a sheet that mounts closed reports nothing.
  const told = useRef(-1);
  useEffect(() => {
    animatedIndex.set(withTiming(at, { duration: 240 }));
    if (told.current !== at) report(at);
    told.current = at;
  }, [at, animatedIndex]);

  // Two lists in step: heights 200 and 600 give places -1, 0, 1 and visible 0, 200, 600. Index 0.5
  // shows 400 of the panel, which is pushed down by the other 200.
  const places = [-1, ...heights.keys()];
  const visible = [0, ...heights];
  const panel = useAnimatedStyle(() => ({
    transform: [{ translateY: tallest - interpolate(animatedIndex.value, places, visible) }],
  }));

  const start = heights[at] ?? 0;
  const drag = Gesture.Pan()
    .runOnJS(true)
    .onUpdate(({ translationY }) => {
      const height = Math.min(tallest, Math.max(0, start - translationY));
      // The same lists the other way round, which needs the heights in ascending order. From 200,
      // a drag up by 100 shows 300, so the index is 0.25.
      animatedIndex.set(interpolate(height, visible, places));
    })
    .onEnd(({ translationY, velocityY }) => {
      const next = snapAfterDrag(heights, start - translationY, velocityY);
      setAt(next);
      // Needed when the sheet falls back to the point it left: the state doesn't change then, so
      // the effect doesn't run.
      animatedIndex.set(withTiming(next, { duration: 200 }));
    });

  const close = () => setAt(-1);
  return (
    <Layer open={at !== -1} onBack={close} label={label}>
      <Backdrop animatedIndex={animatedIndex} close={close} />
      <Animated.View style={[styles.panel, { height: tallest }, panel]}>
        <GestureDetector gesture={drag}>
          <View style={styles.grip}>
            <View style={styles.handle} />
          </View>
        </GestureDetector>
        <View style={[styles.body, at !== -1 && { maxHeight: heights[at] - GRIP }]}>{children}</View>
      </Animated.View>
    </Layer>
  );
}

/**
 * Taken off the body's height too, so that content at a lower snap point ends at the window's
 * edge.
 */
const GRIP = 24;

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: radii.panel,
    borderTopRightRadius: radii.panel,
    backgroundColor: Colors.white,
    boxShadow: shadows.floating,
  },
  grip: { height: GRIP, alignItems: 'center', justifyContent: 'center', cursor: 'grab' as never },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: Colors.bgLightGray },
  body: { flex: 1 },
});
