import type { ReactNode } from 'react';
import { PixelRatio, ScrollView, StyleSheet } from 'react-native';

/**
 * The room at both sides of a page: six points for each pixel in a point, so that dense screens get more air.
 * A computer's screen counts as a phone's.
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

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { paddingHorizontal: pageMargin, paddingBottom: 20 } });
