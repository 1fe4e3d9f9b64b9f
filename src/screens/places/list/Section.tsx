/*
 * Lays out a titled block with shared padding; `FrequentLocations` and `SavedLocations` both put
 * their rows in it, so a change of spacing here moves both.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text role="heading" font="Gilroy-Bold" size="lg">
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingHorizontal: space(5), paddingVertical: space(4) } });
