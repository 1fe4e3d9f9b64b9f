/*
 * Stacks a label, the field and its error with an even gap, and holds no state. An empty label or
 * error counts as none and leaves no blank line, so TextField can pass '' to colour its border
 * without any words here. The "(optional)" hint sits inside the label and goes with it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Text } from '../Text';

type Props = { label?: string; optional?: boolean; error?: string; children: ReactNode };

/** The label over a field and the error under it. */
export function FieldFrame({ label, optional, error, children }: Props) {
  return (
    <View style={styles.frame}>
      {label ? (
        <Text font="Gilroy-SemiBold">
          {label}
          {optional && (
            <Text size="xs" color={Colors.secondaryBlack}>
              {' (optional)'}
            </Text>
          )}
        </Text>
      ) : null}
      {children}
      {error ? (
        <Text size="xs" color={Colors.danger} role="alert" style={styles.error}>
          {error}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: space(1.5) },
  error: { paddingHorizontal: space(1) },
});
