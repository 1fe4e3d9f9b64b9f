/*
 * Draws the medicine categories as a grid of tappable tiles, and covers loading and failure in the
 * same component. Its props are the result of `useCategories` plus a press handler, so a caller
 * can spread the hook's result straight in. Real tiles and shimmering ones share their size and
 * grid styles, so the data arrives into the same columns.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { ItemPicture } from '../lists/ItemPicture';
import { ListFailure } from '../lists/ListFailure';
import { Shimmer } from '../lists/Shimmer';
import { Text } from '../Text';
import type { MedicineCategory } from '../../graphql/CategoryQueries';
import type { useCategories } from './useCategories';

const SIZE = 65;

type ItemProps = { item: MedicineCategory; onPress: (category: MedicineCategory) => void };

/**
 * `memo` skips a tile whose item and handler are unchanged, so it helps only while the caller
 * passes the same `onPress` function. The arrow for each item is made inside the tile, where it
 * does not defeat this.
 */
const CategoryItem = memo(function CategoryItem({ item, onPress }: ItemProps) {
  return (
    <Press onPress={() => onPress(item)} style={styles.tile}>
      <ItemPicture pictureUrl={item.icon} size={SIZE} />
      <Text font="Gilroy-SemiBold" size={11} align="center" style={styles.name}>
        {item.category}
      </Text>
    </Press>
  );
});

type Props = ReturnType<typeof useCategories> & {
  /** How many stand in while the categories load. */
  count?: number;
  onPress: (category: MedicineCategory) => void;
};

/** Medicine categories, four to a row. */
export function CategoryItems({ categories, error, refetch, count = 12, onPress }: Props) {
  // Loaded categories win over an error that comes with them. An empty list is truthy and gives an
  // empty grid, not the skeleton.
  if (categories) {
    return (
      <View style={styles.grid}>
        {categories.map((item) => (
          <CategoryItem key={item._id} item={item} onPress={onPress} />
        ))}
      </View>
    );
  }
  return error ? <ListFailure error={error} refresh={refetch} /> : <CategoryGridSkeleton count={count} />;
}

/**
 * At 25% a tile, the default 12 make three full rows.
 */
export function CategoryGridSkeleton({ count = 12 }: { count?: number }) {
  return (
    <View role="progressbar" aria-label="Loading" style={styles.grid}>
      {Array.from({ length: count }, (_, tile) => (
        <View key={tile} style={styles.tile}>
          <Shimmer width={SIZE} height={SIZE} radius={SIZE / 2} />
          <Shimmer width={SIZE} height={12} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '25%', alignItems: 'center', gap: space(2), marginBottom: 25 },
  // The longest of the usual words fits, also on the narrowest phones.
  name: { alignSelf: 'stretch', letterSpacing: -0.2 },
});
