/*
 * Draws one product as a card of fixed height, with its picture, name, strength and lowest price.
 * Pressing it hands the item to the caller, which decides where that leads. While a line of the
 * cart is being replaced, the card also gets a button that opens the replacement dialog. That
 * state is read from the cart store, so cards already on screen gain or lose the button when it
 * changes.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { productDefaultImage } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { Press } from '../../../components/buttons/Press';
import { useRested } from '../../../components/lists/useRested';
import { RxBadge } from '../../../components/pharmacy/RxBadge';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { CatalogueProduct } from '../../../graphql/CatalogueQueries';
import { CartStore } from '../../../services/CartStore';
import { peso } from '../../../utils/money';
import { ReplaceItemModal } from './ReplaceItemModal';

/**
 * The grid counts on this number too: it draws 2 x 324 = 648 ahead, and its skeleton cards have
 * the same height. Content that needs more room must raise it here, or the card clips it.
 */
export const CARD_HEIGHT = 324;
const PICTURE = 179;

type Props = { item: CatalogueProduct; onPress: (item: CatalogueProduct) => void };

/** A product as a card, for grids and rows. */
export const ProductItem = memo(function ProductItem({ item, onPress }: Props) {
  // The memo compares props by reference, so a card skips its parent's redraws as long as it gets
  // the same item and the same callback.
  const { productName, packStrength, lowestPrice, isOutOfStock, medicineType, images } = item;
  // A product without images gives null, the same value that the picture gets while it waits.
  const picture = images?.[0]?.signedUrl ?? null;
  // The address is held back until this hook agrees, so a card can be on screen before its picture
  // is asked for.
  const rested = useRested(picture);
  // An empty id means that nothing is being replaced, which is the same test that the product page
  // makes.
  const replaces = useSnapshot(CartStore.store).cartReplaceItem.id !== '';
  // The replace button stands next to the pressable part and not inside it, so pressing it doesn't
  // open the product as well.
  return (
    <View style={styles.cell}>
      <View style={styles.card}>
        <Press onPress={() => onPress(item)} style={styles.product}>
          <View style={styles.picture}>
            <Picture
              source={rested ? picture : null}
              width="100%"
              height={PICTURE}
              contentFit="cover"
              fallback={productDefaultImage}
              style={isOutOfStock && styles.faded}
            />
            {isOutOfStock && (
              <Text font="Gilroy-Bold" size="xs" color={Colors.white} align="center" style={styles.band}>
                Out of Stock
              </Text>
            )}
          </View>
          <View style={styles.texts}>
            <View style={styles.name}>
              <Text font="Gilroy-Bold" numberOfLines={1} style={styles.shrinks}>
                {productName}
              </Text>
              {medicineType === 'RX' && <RxBadge />}
            </View>
            <Text size="xs" color={greys['gray.500']} numberOfLines={1}>
              {packStrength}
            </Text>
            <Text font="Gilroy-Bold" size="lg" style={styles.price}>
              {peso(lowestPrice)}
            </Text>
          </View>
        </Press>
        {replaces && <ReplaceButton item={item} />}
      </View>
    </View>
  );
});

function ReplaceButton({ item }: { item: CatalogueProduct }) {
  // Each card keeps its own dialog state, so opening one leaves the others closed.
  const [asks, setAsks] = useState(false);
  // A stock state that is null or undefined counts as in stock, so the button is disabled just for
  // products known to be sold out.
  return (
    <>
      <FixedPill label="Replace Item" disabled={item.isOutOfStock ?? false} onPress={() => setAsks(true)} style={styles.replace} />
      <ReplaceItemModal modalShow={asks} onCancelPress={() => setAsks(false)} data={item} />
    </>
  );
}

/**
 * The outer cell has the fixed height and holds the gaps, and the card fills what is left. The
 * replace button takes its height from the product part, so the cell doesn't grow. The automatic
 * margin pushes the price to the bottom, which lines prices up across a row.
 */
const styles = StyleSheet.create({
  cell: { height: CARD_HEIGHT, paddingHorizontal: 6, paddingBottom: space(3) },
  card: { flex: 1, overflow: 'hidden', borderWidth: 1, borderRadius: radii.card, borderColor: Colors.lighterGray, backgroundColor: Colors.white },
  product: { flex: 1 },
  picture: { justifyContent: 'center' },
  faded: { opacity: 0.3 },
  band: { position: 'absolute', left: 0, right: 0, paddingVertical: space(1), backgroundColor: greys['gray.500'] },
  texts: { flex: 1, gap: 2, padding: space(3) },
  name: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  shrinks: { flexShrink: 1 },
  price: { marginTop: 'auto' },
  replace: { height: 36, margin: space(2), marginTop: 0 },
});
