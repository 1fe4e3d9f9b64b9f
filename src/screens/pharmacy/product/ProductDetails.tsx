/*
 * Shows one product as it is sold for a delivery place and leads a person from a pharmacy and a
 * quantity to the cart. The product is asked for once a place is known; until then the place
 * finder stands in. The chosen pharmacy lives in the page and the quantity in the bar below it.
 * Pressing the button saves both in the replacement store and raises the consent, and the sheet's
 * save then runs the adding, which reads that store. Afterwards the product is fetched again,
 * whether the adding went well or not.
 */
import { useState } from 'react';
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { InstructionSheet } from '../../../components/cart/InstructionSheet';
import { ListMessage } from '../../../components/lists/ListMessage';
import type { Quantity } from '../../../components/lists/QuantityBox';
import { Text } from '../../../components/Text';
import type { CatalogueProduct, Offer } from '../../../graphql/CatalogueQueries';
import { useParams } from '../../../navigation/useParams';
import { showAlert } from '../../../platform/alert';
import type { Position } from '../../../platform/location/position';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { CartStore } from '../../../services/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import { insist } from '../../../utils/flow';
import { lineInCart } from '../../../utils/lineInCart';
import type { Product } from '../../../graphql/ProductQueries';
import { logInstruction } from '../parts/logInstruction';
import { PlaceFinder } from '../parts/PlaceFinder';
import { usePlace } from '../parts/usePlace';
import { AddToCartOutcome } from './AddToCartOutcome';
import { addToCart } from './addToCart';
import { canBeChosen, presetOffer } from './offers';
import { PharmacyOption } from './PharmacyOption';
import { ProductDetailsSkeleton } from './ProductDetailsSkeleton';
import { AboutProduct, PrescriptionReminder, ProductFacts } from './ProductFacts';
import { ProductHeader } from './ProductHeader';
import { ProductQuantityBox } from './ProductQuantityBox';
import { RelatedSection } from './RelatedSection';
import { useProduct } from './useProduct';

export function ProductDetails() {
  // The params carry at least an id, and whatever else the list before it knew, which fills the
  // skeleton while the product loads.
  const known = useParams('ProductDetails');
  const place = usePlace();
  // The key makes another product start with a new page, so a pharmacy or a quantity picked for
  // the former one can't carry over. A new place keeps the page and just changes the query.
  return (
    <BaseScreen>
      <ProductHeader showConciergeButton />
      {place ? <ProductPage key={known._id} known={known} place={place} /> : <PlaceFinder whileLoading={<ProductDetailsSkeleton />} />}
    </BaseScreen>
  );
}

type PageProps = { known: { _id: string } & Partial<CatalogueProduct>; place: Position };

function ProductPage({ known, place }: PageProps) {
  // The id alone goes into the query; the rest of what is known serves the skeleton and never
  // mixes with the loaded product.
  const { product, loading, error, refetch } = useProduct(known._id, place);
  // Holds the id of the partner and not the offer itself, so that the price and stock are looked
  // up anew in the latest product at each render. While it is undefined, the preset offer counts.
  const [chosen, setChosen] = useState<string>();
  // A failure has an alert, which leads back.
  if (!product) return loading || error ? <ProductDetailsSkeleton known={known} /> : <ListMessage title="This product is not available right now" />;

  // A product without offers gives an empty list here, and then there is no price to show. With
  // offers but no choice, the first one's price stands at the top, though it isn't selected.
  const offers = product.skus ?? [];
  // A pharmacy that has run out meanwhile gives way to none: another one would be chosen unasked.
  const offer = chosen ? offers.find((one) => one.partner?._id === chosen && canBeChosen(one)) : presetOffer(product);

  function choose({ partner }: Offer) {
    setChosen(partner?._id);
    logEventWithDefaultKey(`Product_details_${partner?.alias?.toLowerCase()}`, `clicked on ${partner?.alias} button`);
  }

  // The bar sits beside the scrolling part but inside the keyboard view, so its quantity field
  // moves up with the keyboard instead of being covered.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <ProductFacts product={product} price={(offer ?? offers[0])?.skuPrice} />
        <View style={styles.pharmacies}>
          <Text role="heading" font="Gilroy-Bold" size="md" style={styles.heading}>
            Select a pharmacy
          </Text>
          <PharmacyOption tabs={offers} selected={offer} onPress={choose} />
        </View>
        <PrescriptionReminder product={product} />
        <AboutProduct product={product} />
        <Related product={product} place={place} />
      </ScrollView>
      <AddToCartBar product={product} offer={offer} />
      <InstructionSheet
        isRx={product.medicineType === 'RX'}
        onPick={logInstruction}
        // A page that doesn't tell of the line would have it added again.
        save={(consent) => addToCart(consent).finally(() => void insist(refetch).catch(() => undefined))}
      />
      <AddToCartOutcome />
    </KeyboardAvoidingView>
  );
}

/** While a line of the cart is being replaced, what belongs to its product is offered in its place; a prescription allows none. */
function Related({ product, place }: { product: Product; place: Position }) {
  // An empty id means that no line is being replaced. The snapshot is read before the early return
  // below, as hooks must run in the same order at each render.
  const replaces = useSnapshot(CartStore.store).cartReplaceItem.id !== '';
  const category = product.categories?.[0]?._id;
  const line = lineInCart(product);
  // The related query needs a category, so a product without one shows no section. During a
  // replacement the type of the line in the cart decides, not that of the product.
  if (!category || (replaces && line?.product?.medicineType === 'RX')) return null;
  // The line's pharmacy is looked up among the offers. If it is listed there as out of stock, the
  // title stays "Related Products"; if it has stock or isn't listed, the title speaks of
  // alternatives.
  const isAlternative = replaces && line && !product.skus?.some(({ partner, isOutOfStock }) => isOutOfStock && partner?._id === line.sku?.company?._id);
  return (
    <RelatedSection title={isAlternative ? 'Recommended Alternatives' : 'Related Products'} productId={product._id} category={category} place={place} />
  );
}

function AddToCartBar({ product, offer }: { product: Product; offer?: Offer }) {
  // May hold text while somebody types, even an empty one, so it is turned into a number before it
  // leaves the bar.
  const [quantity, setQuantity] = useState<Quantity>(1);
  // Just an explicit false makes the product unavailable; null or undefined still lets it be sold.
  // At least one pharmacy must list it, even if none of them can be chosen.
  const isSold = !product.isOutOfStock && product.isAvailable !== false && Boolean(product.skus?.length);

  function add() {
    Keyboard.dismiss();
    // An empty field gives 0 and so becomes 1, while "12" becomes 12. The result is written back,
    // so the field shows the number that is really added.
    const count = Number(quantity) || 1;
    setQuantity(count);
    // The button stays enabled without an offer, so that a press can tell what is lacking. Nothing
    // is logged or saved in that case.
    if (!offer) return showAlert({ title: 'Please select a pharmacy' });
    logEventWithDefaultKey('Product_details_add_cart', 'clicked on add to cart button');
    // Saved before the consent is raised, because the adding takes its product from this store and
    // not from the page. The offers are cut down to the selected one, which tells the cart which
    // pharmacy is meant.
    ProductReplacementStore.saveSelectedProduct({ ...product, skus: [offer], quantity: count });
    ProductReplacementStore.showReplacementConsent(true);
  }

  return (
    <View style={styles.bar}>
      <ProductQuantityBox quantity={quantity} updateQuantity={setQuantity} />
      <FixedPill label="Add to Cart" disabled={!isSold} onPress={add} style={[styles.add, !isSold && styles.faded]} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: space(6), paddingTop: space(2), paddingBottom: space(6) },
  pharmacies: { gap: space(3) },
  heading: { paddingHorizontal: space(4) },
  bar: { flexDirection: 'row', alignItems: 'center', gap: space(3), padding: space(4), borderTopWidth: 1, borderTopColor: Colors.lighterGray },
  add: { width: '55%' },
  faded: { opacity: 0.3 },
});
