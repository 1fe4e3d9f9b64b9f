import { createContext, type ReactNode, use } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet } from 'react-native';

import { hideKeyboard } from '../../platform/keyboard';
import { FormScroll } from './FormScroll';

/** How far below the window's top the route begins that holds the form. Keyboards are measured in the window. */
export const RouteTop = createContext(0);

/** The body of a form: makes room for the keyboard, which goes away with a tap beside the fields. */
export function KeyboardAvoidingWrapper({ children, scrollable = true }: { children: ReactNode; scrollable?: boolean }) {
  const body = (
    <Pressable accessible={false} tabIndex={-1} style={styles.fill} onPress={hideKeyboard}>
      {children}
    </Pressable>
  );
  // Android no longer shrinks a window that reaches behind its bars; where it still does, nothing is left to pad.
  return (
    <KeyboardAvoidingView style={styles.fill} behavior="padding" keyboardVerticalOffset={use(RouteTop)}>
      {scrollable ? (
        <FormScroll>{body}</FormScroll>
      ) : (
        body
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
