/*
 * Shows one picture full-screen in a layer, to be zoomed and dragged by hand. Pinch, pan and
 * double tap write to the same shared values for scale and offset, and the animated style reads
 * them, so a finger's move needs no render of the component. Each gesture ends in settle, which
 * brings scale and offset back into their allowed range.
 */
import { Image, type ImageSource } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '../assets/colors';
import { Press } from './buttons/Press';
import { Icon } from './Icon';
import { Layer } from './overlays/Layer';

type Props = {
  open: boolean;
  onClose: () => void;
  source: ImageSource;
  label: string;
  /** Keeps the picture on the phone. */
  onKeep?: () => void;
};

/** One picture on the whole screen. Two fingers or two taps bring it closer. */
export function ImageViewer({ open, ...rest }: Props) {
  // The viewer is mounted only while open, so each opening starts again at scale 1 in the middle.
  return (
    <Layer open={open} onBack={rest.onClose} label={rest.label}>
      {open && <Viewer {...rest} />}
    </Layer>
  );
}

const CLOSEST = 5;
const CLOSE = 2.5;

function Viewer({ onClose, source, label, onKeep }: Omit<Props, 'open'>) {
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const scale = useSharedValue(1);
  const [x, y] = [useSharedValue(0), useSharedValue(0)];
  // Gestures report scale and translation counted from their own beginning, so the values held at
  // that moment are kept here as the base to add to.
  const start = useSharedValue({ scale: 1, x: 0, y: 0 });

  const note = () => {
    'worklet';
    start.value = { scale: scale.value, x: x.value, y: y.value };
  };
  /** The picture never leaves the screen. */
  const settle = (to: number) => {
    'worklet';
    // The overhang on each side is half of what the scaling added. At width 400 and scale 2.5 that
    // is 400 * 1.5 / 2 = 300, so x stays between -300 and 300; at scale 1 the limit is 0, which
    // centres the picture.
    const within = (value: number, size: number) => Math.max(Math.min(value, (size * (to - 1)) / 2), (-size * (to - 1)) / 2);
    scale.value = withTiming(to);
    x.value = withTiming(within(x.value, width));
    y.value = withTiming(within(y.value, height));
  };

  const pinch = Gesture.Pinch()
    .onStart(note)
    .onUpdate((event) => {
      // While the fingers are down the scale may sink to 0.8 or pass CLOSEST; the end of the pinch
      // brings it back to between 1 and 5.
      scale.value = Math.max(0.8, start.value.scale * event.scale);
    })
    .onEnd(() => settle(Math.min(CLOSEST, Math.max(1, scale.value))));
  const pan = Gesture.Pan()
    .onStart(note)
    .onUpdate(({ translationX, translationY }) => {
      // At its plain size the picture has no overhang, so dragging is ignored.
      if (scale.value <= 1) return;
      x.value = start.value.x + translationX;
      y.value = start.value.y + translationY;
    })
    .onEnd(() => settle(Math.max(1, scale.value)));
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => settle(scale.value > 1 ? 1 : CLOSE));

  // The offsets stand before the scale, so they count in screen points. After it, a drag of 10 at
  // scale 2 would move the picture by 20.
  const placed = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }] }));

  return (
    <View style={styles.page}>
      <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
        <Animated.View style={[StyleSheet.absoluteFill, placed]}>
          <Image source={source} contentFit="contain" accessibilityLabel={label} style={StyleSheet.absoluteFill} />
        </Animated.View>
      </GestureDetector>
      {onKeep && (
        <Press aria-label="Save to photos" onPress={onKeep} feedback="dim" style={[styles.button, { top: top + 8, left: 8 }]}>
          <Icon name="download" size={24} color={Colors.white} />
        </Press>
      )}
      <Press aria-label="Close" onPress={onClose} feedback="dim" style={[styles.button, { top: top + 8, right: 8 }]}>
        <Icon name="close" size={28} color={Colors.white} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.standardBlack },
  button: { position: 'absolute', width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
});
