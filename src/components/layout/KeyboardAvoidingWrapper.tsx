import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { hideKeyboard } from '../../platform/keyboard';
import { FormScroll } from './FormScroll';

/** The body of a form: makes room for the keyboard, which goes away with a tap beside the fields. */
export function KeyboardAvoidingWrapper({ children, scrollable = true }: { children: ReactNode; scrollable?: boolean }) {
  // The keyboard is measured from the top of the window, and a sheet of iOS begins lower. Before Android 15 the window's height leaves out the bars.
  const sheetTop = Math.max(0, useWindowDimensions().height - useSafeAreaFrame().height);
  const body = (
    <Pressable accessible={false} tabIndex={-1} style={styles.fill} onPress={hideKeyboard}>
      {children}
    </Pressable>
  );
  // Android no longer shrinks a window that reaches behind its bars; where it still does, nothing is left to pad.
  return (
    <KeyboardAvoidingView style={styles.fill} behavior="padding" keyboardVerticalOffset={sheetTop}>
      {scrollable ? (
        <FormScroll>{body}</FormScroll>
      ) : (
        body
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
