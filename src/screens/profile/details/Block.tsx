/*
 * Lays out a titled section, with an optional link at the far end of the heading's row and the
 * children evenly spaced below.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

/** A headed group of fields. */
export function Block({ title, link, children }: { title: string; link?: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          {title}
        </Text>
        {link}
      </View>
      {children}
    </View>
  );
}

/**
 * With `space-between` a lone child sits at the start, so the title keeps its place without a
 * link.
 */
const styles = StyleSheet.create({
  block: { gap: space(5), paddingHorizontal: space(5), paddingVertical: space(6) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
