import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useSecondTap } from './useSecondTap';

export const dim = { black: 'rgba(0, 0, 0, 0.5)', blue: 'rgba(111, 125, 137, .4)' } as const;

type Props = {
  children: ReactNode;
  color?: string;
  /** A tap beside the content. Screen readers use the back key or the dialog's own buttons instead. */
  onPressOutside?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Content in the middle of the window over a dim layer. */
export function Centered({ children, color = dim.blue, onPressOutside, style }: Props) {
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.layer, { backgroundColor: color }, style]}>
      {onPressOutside && <Outside onPress={onPressOutside} />}
      {children}
    </KeyboardAvoidingView>
  );
}

function Outside({ onPress }: { onPress: () => void }) {
  return <Pressable style={StyleSheet.absoluteFill} onPress={useSecondTap(onPress)} accessible={false} tabIndex={-1} aria-hidden />;
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
