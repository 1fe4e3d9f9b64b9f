/*
 * Picks one of three placeholder layouts by `type` and builds it from `Shimmer` bars inside
 * `Loading`, which gives screen readers one progressbar for the whole group. Rows and tiles share
 * the circle with its icon; the banner has none. `tiles` matters only in the tile layout and
 * `height` only in the banner.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { IconKey } from '../../assets/icons';
import { greys, radii } from '../../assets/tokens';
import { Icon } from '../Icon';
import { Shimmer } from './Shimmer';

/**
 * In `type`, `string & {}` accepts any word yet keeps 'list' and 'banner' among the editor's
 * suggestions, which a plain `string` would swallow.
 */
type Props = {
  /** Rows, one wide block, or (any other word) a row of tiles. */
  type: 'list' | 'banner' | (string & {});
  /**
   * An empty string leaves the circle bare, while leaving the prop out gives the 'user' icon.
   */
  iconType?: IconKey | '';
  /** How many stand in a row. */
  tiles?: number;
  /** Of the block. */
  height?: number;
};

/** Stands in for a list, a banner or tiles while they load. */
export const ShimmerLoading = memo(function ShimmerLoading({ type, iconType = 'user', tiles = 4, height = 90 }: Props) {
  // One element serves every row or tile; React mounts it separately in each place.
  const circle = <View style={styles.circle}>{iconType !== '' && <Icon name={iconType} size={15} color={greys['gray.500']} />}</View>;
  if (type === 'banner') {
    return (
      <Loading>
        <Shimmer height={height} radius={radii.card} />
      </Loading>
    );
  }
  if (type === 'list') {
    return (
      <Loading>
        {[0, 1, 2].map((row) => (
          <View key={row} style={styles.row}>
            {circle}
            <View style={styles.bars}>
              <Shimmer width="70%" />
              <Shimmer width="50%" height={10} />
              <Shimmer width="40%" height={10} />
            </View>
          </View>
        ))}
      </Loading>
    );
  }
  // Whatever is neither 'banner' nor 'list' lands here, a misspelt word included.
  return (
    <Loading tiles>
      {Array.from({ length: tiles }, (_, tile) => (
        <View key={tile} style={styles.tile}>
          {circle}
          <Shimmer width={70} />
        </View>
      ))}
    </Loading>
  );
});

/**
 * `tiles` sets the children side by side; without it they stack in a column.
 */
function Loading({ tiles, children }: { tiles?: boolean; children: ReactNode }) {
  return (
    <View role="progressbar" aria-label="Loading" style={tiles && styles.tiles}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: 50, height: 50, borderRadius: 25, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.bgLightGray },
  row: { flexDirection: 'row', gap: 10, width: '100%', paddingLeft: 5, paddingRight: 15, paddingTop: 15 },
  bars: { flex: 1, gap: 10 },
  tiles: { flexDirection: 'row', justifyContent: 'space-evenly' },
  tile: { alignItems: 'center', gap: 10 },
});
