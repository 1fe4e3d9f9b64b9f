/*
 * Draws a shimmering circle beside two shimmering bars whose widths follow the window.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Text } from '../Text';
import { Shimmer } from './Shimmer';

/** Stands in for a row with a round picture, under its title where there is one. */
export function ItemLoading({ title }: { title?: string }) {
  // The hook renders anew when the window changes size. At a width of 400 the bars ask for 200 and
  // 280.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.item}>
      {title && (
        <Text font="Gilroy-Bold" size="xl">
          {title}
        </Text>
      )}
      <View style={styles.row}>
        <Shimmer width={50} height={50} radius={25} />
        <View style={styles.bars}>
          <Shimmer width={width * 0.5} height={20} radius={5} />
          <Shimmer width={width * 0.7} height={30} radius={5} style={styles.longest} />
        </View>
      </View>
    </View>
  );
}

/**
 * `longest` is capped at the width of `bars`, which may shrink, so the longer bar stays within a
 * narrow row.
 */
const styles = StyleSheet.create({
  item: { gap: 10, marginBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  bars: { flexShrink: 1, gap: 10 },
  longest: { maxWidth: '100%' },
});
