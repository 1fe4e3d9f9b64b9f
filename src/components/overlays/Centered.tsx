import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const dim = { black: 'rgba(0, 0, 0, 0.5)', blue: 'rgba(111, 125, 137, .4)', light: 'rgba(30, 34, 46, 0.2)' } as const;

type Props = {
  children: ReactNode;
  color?: string;
  /** A tap beside the content. Screen readers use the back key or the dialog's own buttons instead. */
  onPressOutside?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Content in the middle of the window over a dim layer. */
export function Centered({ children, color = dim.blue, onPressOutside, style }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    // On phones the keyboard's room takes the place of this view's own padding: what `style` asks for is the inner one's.
    <KeyboardAvoidingView behavior="padding" style={[styles.window, { backgroundColor: color }]}>
      {onPressOutside && <Pressable style={StyleSheet.absoluteFill} onPress={onPressOutside} accessible={false} tabIndex={-1} aria-hidden />}
      <View style={[styles.middle, { marginTop: top, marginBottom: bottom }, style]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  // Taps beside the content are for what lies behind.
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
