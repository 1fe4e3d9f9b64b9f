/*
 * Draws twenty grey rows, each with a picture, two lines and a date, under a single `Shimmer` that
 * covers them all. The rows are plain views without state, so the light is the one part that
 * moves.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Shimmer } from './Shimmer';

/**
 * Built once for all loaders. The numbers can serve as keys because the rows never change order.
 */
const rows = Array.from({ length: 20 }, (_, row) => row);

/**
 * White from fully clear to 0.7, so that the grey bars still show through the light.
 */
const light = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.4)', 'rgba(255, 255, 255, 0.7)'] as const;

/** Stands in for a list of records while it loads. One light passes over all: to end eighty would hold up the records. */
export function FlatlistLoader() {
  return (
    <View role="progressbar" aria-label="Loading" style={styles.list}>
      {rows.map((row) => (
        <View key={row} style={styles.row}>
          <View style={[styles.bar, styles.picture]} />
          <View style={styles.lines}>
            <View style={[styles.bar, styles.title]} />
            <View style={[styles.bar, styles.about]} />
          </View>
          <View style={[styles.bar, styles.date]} />
        </View>
      ))}
      <Shimmer colors={light} radius={0} style={styles.light} />
    </View>
  );
}

/**
 * `list` clips what doesn't fit, so the fixed twenty rows are cut off on a short page. `light` is
 * absolute and comes after the rows, which puts it on top of them.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, width: '100%', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingHorizontal: space(4), paddingVertical: space(3) },
  lines: { flex: 1, gap: 10 },
  bar: { height: 12, borderRadius: 6, backgroundColor: Colors.bgLightGray },
  picture: { width: 39, height: 39, borderRadius: 8 },
  title: { width: '80%', height: 14 },
  about: { width: '55%' },
  date: { width: 56 },
  light: { ...StyleSheet.absoluteFill, height: '100%' },
});
