import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';

import { hideKeyboard } from '../../platform/keyboard';
import { FormScroll } from './FormScroll';

/** The body of a form: makes room for the keyboard, which goes away with a tap beside the fields. */
export function KeyboardAvoidingWrapper({ children, scrollable = true }: { children: ReactNode; scrollable?: boolean }) {
  const body = (
    <Pressable accessible={false} tabIndex={-1} style={styles.fill} onPress={hideKeyboard}>
      {children}
    </Pressable>
  );
  // Android no longer shrinks a window that reaches behind its bars; where it still does, nothing is left to pad.
  return (
    <KeyboardAvoidingView style={styles.fill} behavior="padding">
      {scrollable ? (
        <FormScroll>{body}</FormScroll>
      ) : (
        body
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
