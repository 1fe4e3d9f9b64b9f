/*
 * Draws the tinted, rounded box around a message's content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';

/** Grey for agents, blue for the person. */
export function Bubble({ isOwn = false, children }: { isOwn?: boolean; children: ReactNode }) {
  // The own style comes later in the array, so it replaces the background while padding and
  // corners stay.
  return <View style={[styles.bubble, isOwn && styles.own]}>{children}</View>;
}

const styles = StyleSheet.create({
  bubble: { maxWidth: '100%', paddingHorizontal: space(4), paddingVertical: space(3), borderRadius: 16, backgroundColor: '#F7F8FA' },
  own: { backgroundColor: '#ECF2FC' },
});
