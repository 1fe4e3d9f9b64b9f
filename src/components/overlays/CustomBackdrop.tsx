import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import type { BackdropProps } from './sheetProps';

type DimProps = {
  animatedIndex: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  color: string;
  /** The opacity between two places of the sheet. */
  from: [index: number, opacity: number];
  to: [index: number, opacity: number];
  onPress: () => void;
};

function Dim({ animatedIndex, style, color, from, to, onPress }: DimProps) {
  const opacity = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [from[0], to[0]], [from[1], to[1]], Extrapolation.CLAMP),
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style, { backgroundColor: color }, opacity]} aria-hidden>
      <Pressable style={StyleSheet.absoluteFill} onPress={onPress} accessible={false} tabIndex={-1} />
    </Animated.View>
  );
}

/** Dims the screen fully once the sheet has reached its first snap point; a tap closes the sheet. */
export function StandardBackdrop({ animatedIndex, style, close }: BackdropProps) {
  return <Dim animatedIndex={animatedIndex} style={style} color="#000000" from={[-1, 0]} to={[0, 0.5]} onPress={close} />;
}

/** For sheets that open at their second snap point: clear at the first one, dim from there on. */
export function CustomBackdrop({ animatedIndex, style, close, onPress }: BackdropProps & { onPress?: () => void }) {
  return <Dim animatedIndex={animatedIndex} style={style} color="#9ca3af" from={[0, 0]} to={[0.7, 0.7]} onPress={onPress ?? close} />;
}

/** For a page that must not compete with the sheet above it. */
export function DeepBackdrop({ animatedIndex, style, close }: BackdropProps) {
  return <Dim animatedIndex={animatedIndex} style={style} color="#171720" from={[-1, 0]} to={[0, 0.8]} onPress={close} />;
}

/** Darker, for forms whose sheet stands over many fields. */
export function DarkBackdrop({ animatedIndex, style, close }: BackdropProps) {
  return <Dim animatedIndex={animatedIndex} style={style} color="#000000" from={[-1, 0]} to={[0, 0.75]} onPress={close} />;
}
