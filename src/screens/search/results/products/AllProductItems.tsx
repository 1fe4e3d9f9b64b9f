/*
 * Shows up to five products as a strip that scrolls sideways, under a heading whose link opens the
 * Pharmacy tab. Each tile hands its product to the `open` of useOpenProduct, which checks the
 * delivery and then leads to the product's page. The popup of that hook is drawn here too, below
 * the strip.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../../assets/colors';
import { space } from '../../../../assets/tokens';
import { Press } from '../../../../components/buttons/Press';
import { RxBadge } from '../../../../components/pharmacy/RxBadge';
import { Text } from '../../../../components/Text';
import type { FoundProduct } from '../../graphql/SearchQueries';
import { SeeAll } from '../SeeAll';
import type { Delivery, Ways } from '../SearchOptions';
import { ProductPicture } from './ProductPicture';
import { useOpenProduct } from './useOpenProduct';

/**
 * Only `jumpTo` is taken from `Ways`, as the Pharmacy tab has a single list and no badge to set.
 */
type Props = { product: readonly FoundProduct[]; defaultLocation: Delivery } & Pick<Ways, 'jumpTo'>;

/** The first products found, side by side. */
export function AllProductItems({ product, defaultLocation, jumpTo }: Props) {
  // Stands above the early return because hooks must run on every render, also when no product was
  // found.
  const { open, popup } = useOpenProduct(defaultLocation);
  if (product.length === 0) return null;
  // `popup` has to be rendered, or a product that can't be delivered would give no sign when
  // pressed. "handled" lets a tap reach a tile while the keyboard is open, instead of only closing
  // it.
  return (
    <View>
      <SeeAll title="Items" link="See All" onPress={() => jumpTo('pharmacy')} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={styles.strip} contentContainerStyle={styles.tiles}>
        {product.slice(0, 5).map((data) => (
          <PharmaList key={data._id} data={data} onPress={open} />
        ))}
      </ScrollView>
      {popup}
    </View>
  );
}

function PharmaList({ data, onPress }: { data: FoundProduct; onPress: (product: FoundProduct) => void }) {
  // A tile takes 37% of the window: 148 of 400, with a square picture of that size. Two tiles and
  // the third's beginning then fit beside each other.
  const width = useWindowDimensions().width * 0.37;
  return (
    <Press onPress={() => onPress(data)} style={[styles.tile, { width }]}>
      <ProductPicture images={data.images} size={width} />
      <View style={styles.name}>
        <Text font="Gilroy-Bold" numberOfLines={2} style={styles.shrinks}>
          {data.productName}
        </Text>
        {data.medicineType === 'RX' && <RxBadge />}
      </View>
      <Text color={Colors.secondaryBlack}>{data.packStrength}</Text>
    </Press>
  );
}

/**
 * The strip's margin of -20 and the tiles' padding of 20 cancel out, so the first tile starts in
 * line with the heading.
 */
const styles = StyleSheet.create({
  // As wide as the screen, not as the page between its margins.
  strip: { marginHorizontal: -20 },
  tiles: { gap: 16, paddingHorizontal: 20 },
  tile: { gap: space(1) },
  name: { flexDirection: 'row', alignItems: 'flex-start', gap: space(1), marginTop: space(1) },
  shrinks: { flexShrink: 1 },
});
