import type { ReactNode } from 'react';
import { PixelRatio, ScrollView, StyleSheet } from 'react-native';

/**
 * The room at both sides of a page: 6 × the screen's pixel ratio, so 12 on older phones and 18 on most.
 * A computer's screen has the ratio 1 and gets a phone's 18.
 */
export const pageMargin = Math.round(6 * (PixelRatio.get() > 1 ? PixelRatio.get() : 3));

/** The scrolling body of a screen. */
export function Container({ children }: { children: ReactNode }) {
  return (
    <ScrollView style={styles.fill} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1, paddingHorizontal: pageMargin, paddingBottom: 20 } });
