import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Shimmer } from '../../../components/lists/Shimmer';
import type { CatalogueProduct } from '../../../graphql/CatalogueQueries';
import { CARD_HEIGHT, ProductItem } from './ProductItem';
import { useProductPage } from './useProductPage';

type Props = {
  products: readonly CatalogueProduct[];
  /** In place of opening the product above this page. */
  onPress?: (product: CatalogueProduct) => void;
  onEndReached?: () => void;
  footer?: ReactElement;
};

const keyOf = ({ _id }: CatalogueProduct) => `product-item-${_id}`;

/** Products as cards in two columns; only those in sight are drawn. The next page is asked for well before the end. */
export function ProductGrid({ products, onPress, onEndReached, footer }: Props) {
  const open = useProductPage();
  return (
    <FlashList
      data={products}
      numColumns={2}
      keyExtractor={keyOf}
      renderItem={({ item }) => <ProductItem item={item} onPress={onPress ?? open} />}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // Two rows ahead, so that pictures are there when their cards come into sight.
      drawDistance={2 * CARD_HEIGHT}
      onEndReached={onEndReached}
      onEndReachedThreshold={2}
      ListFooterComponent={footer}
    />
  );
}

/** Two rows of cards while the first products load. */
export function ProductGridSkeleton() {
  return (
    <View role="progressbar" aria-label="Loading" style={styles.skeleton}>
      {[0, 1, 2, 3].map((card) => (
        <View key={card} style={styles.card}>
          <Shimmer height={180} radius={12} />
          <Shimmer height={20} radius={10} />
          <Shimmer width="40%" radius={8} />
          <Shimmer width="40%" radius={8} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', flexWrap: 'wrap' },
  card: { width: '50%', height: CARD_HEIGHT, gap: space(2), paddingHorizontal: 6 },
});
