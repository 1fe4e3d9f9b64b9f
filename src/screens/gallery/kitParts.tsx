/*
 * Holds what the gallery pages share: the shape of a section and a plain wide button that opens
 * something.
 */
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii, space } from '../../assets/tokens';
import { Press } from '../../components/buttons/Press';
import { Text } from '../../components/Text';

/**
 * Content gets no props, so a section must bring its own sample data.
 */
export type KitSection = { title: string; Content: ComponentType };

export function Opener({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Press onPress={onPress} feedback="light" style={styles.opener}>
      <Text font="Gilroy-SemiBold">{label}</Text>
    </Press>
  );
}

/**
 * A minimum height lets a label that wraps grow the button beyond 48.
 */
const styles = StyleSheet.create({
  opener: { minHeight: 48, justifyContent: 'center', paddingHorizontal: space(4), borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
});
