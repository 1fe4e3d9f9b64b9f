/*
 * Shows one category's products with a search field above them. Text goes from `typed` to
 * `searched` after a pause, and only `searched` reaches `Products`, which hands it with the
 * category and the place to `useProductPages`. Without a place there is nothing to ask for, so
 * `PlaceFinder` stands there instead. `Products` then chooses between skeleton, failure, empty
 * message and grid.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { SearchInput } from '../../../components/inputs/SearchInput';
import { ListFailure } from '../../../components/lists/ListFailure';
import { ListMessage } from '../../../components/lists/ListMessage';
import { NextPage } from '../../../components/lists/NextPage';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { useParams } from '../../../navigation/useParams';
import type { Position } from '../../../platform/location/position';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { categorySlug } from '../categories/categorySlug';
import { PlaceFinder } from '../parts/PlaceFinder';
import { TopButtons } from '../parts/TopButtons';
import { TopRow } from '../parts/TopRow';
import { usePlace } from '../parts/usePlace';
import { ProductGrid, ProductGridSkeleton } from '../products/ProductGrid';
import { useProductPages } from './useProductPages';

/**
 * Milliseconds without a keystroke before the search follows the text.
 */
const PAUSE = 500;

export function Category() {
  useScreen();
  const { _id, category } = useParams('Category');
  const place = usePlace();
  const [typed, setTyped] = useState('');
  const [searched, setSearched] = useState('');

  // Each keystroke cancels the timer of the one before. Keys at 0, 200 and 400 ms lead to one
  // search, at 900 ms. Submitting skips the wait by setting `searched` directly.
  useEffect(() => {
    const timer = setTimeout(() => setSearched(typed), PAUSE);
    return () => clearTimeout(timer);
  }, [typed]);

  // Both are emptied together, so the full list is asked for at once instead of half a second
  // later.
  function clear() {
    setTyped('');
    setSearched('');
  }

  return (
    <BaseScreen>
      <CategoryHeader category={category} />
      <View style={styles.search}>
        <SearchInput
          showIcon
          placeholder="What medicine are you looking for?"
          value={typed}
          onChangeText={setTyped}
          onSubmitSearch={() => setSearched(typed)}
          clearInputValue={clear}
          onFocus={() => logEventWithDefaultKey(`${categorySlug(category)}_search`, 'submitted Search input')}
        />
      </View>
      <View style={styles.products}>
        {place ? <Products category={_id} searchString={searched} {...place} /> : <PlaceFinder whileLoading={<ProductGridSkeleton />} />}
      </View>
    </BaseScreen>
  );
}

function Products(asked: { category: string; searchString: string } & Position) {
  // While another search loads, `products` and `of` still belong to the former one. The grid
  // therefore stays, faded, under the spinner, and its key changes only when the new answer
  // arrives.
  const { products, of, loading, loadingMore, error, refresh, onEndReached } = useProductPages(asked);
  // A failure takes the whole space only when there is nothing to show. With products in hand, the
  // error goes to the grid's footer, where the next page can be asked for again. This check must
  // come before the one on length, as `products` may be undefined.
  if (!products) return error ? <ListFailure error={error} refresh={refresh} /> : <ProductGridSkeleton />;
  // An empty array is an answer without products, unlike undefined, which means no answer yet.
  if (!products.length) return <ListMessage title="No items listed" />;
  return (
    <>
      <View style={[styles.fills, loading && styles.former]}>
        {/* Another search begins at its top. */}
        <ProductGrid key={of} products={products} onEndReached={onEndReached} footer={<NextPage loading={loadingMore} error={error} load={onEndReached} />} />
      </View>
      {loading && <ActivityIndicator size="large" color={Colors.primary} aria-label="Searching" style={styles.searching} />}
    </>
  );
}

function CategoryHeader({ category }: { category: string }) {
  const goBack = useGoBack();

  // Replaces the arrow's own action so that leaving is logged too, under the category's slug.
  function leave() {
    goBack();
    logEventWithDefaultKey(`${categorySlug(category)}_back`, 'clicked on back button');
  }

  return (
    <TopRow onBack={leave}>
      <Text role="heading" font="Gilroy-Bold" size="lg" numberOfLines={2} style={styles.title}>
        {category}
      </Text>
      <TopButtons showConciergeButton />
    </TopRow>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
  search: { paddingHorizontal: space(4), paddingBottom: space(4) },
  products: { flex: 1, paddingHorizontal: 10 },
  fills: { flex: 1 },
  former: { opacity: 0.3 },
  searching: { position: 'absolute', top: space(10), alignSelf: 'center' },
});
