/*
 * Holds the parts of the product page that state facts, and two of them, the picture and the name,
 * also serve its skeleton. Those two accept a product with gaps, while the others need the loaded
 * one. Each takes the product as a prop and works out for itself whether it has something to show.
 * The price is passed in, because it depends on the pharmacy selected on the page.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { productDefaultImage } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { CatalogueProduct } from '../../../graphql/CatalogueQueries';
import { peso } from '../../../utils/money';
import { lineInCart } from '../../../utils/lineInCart';
import type { Product } from '../../../graphql/ProductQueries';
import { lineSlop } from '../../../utils/hitSlop';

/**
 * Every field may be absent here, since a skeleton draws from whatever a list passed along.
 */
type Known = Partial<CatalogueProduct>;

/**
 * Upper and lower case count the same, so "RX" and "Rx" both match. A missing type counts as no
 * prescription.
 */
const isRx = ({ medicineType }: Known) => medicineType?.toLowerCase() === 'rx';

/** Why nobody can buy it now. */
function obstacle({ isOutOfStock, isAvailable }: Known): string | undefined {
  // Being out of stock comes first, so a product that is also unavailable in the area shows this
  // one reason.
  if (isOutOfStock) return 'Out of Stock';
  // The comparison with false matters: a product that is only partly known has no such field, and
  // it must not be labelled as unavailable while it loads.
  return isAvailable === false ? 'Not available in your area' : undefined;
}

/** What the product is, at one glance: its picture, price and name, whether it needs a prescription or is sold out. */
export function ProductFacts({ product, price }: { product: Product; price?: number | null }) {
  return (
    <View style={styles.facts}>
      <ProductPicture product={product} />
      <InCart product={product} />
      <View>
        <Text font="Gilroy-Bold" size="2xl" color={Colors.primary}>
          {peso(price)}
        </Text>
        <ProductName product={product} />
      </View>
    </View>
  );
}

export function ProductPicture({ product }: { product: Known }) {
  // One text drives both signs: where there is a reason, the picture fades and the band with that
  // reason lies across it.
  const missing = obstacle(product);
  return (
    <View style={styles.panel}>
      <Picture source={product.images?.[0]?.signedUrl} width="100%" height={200} fallback={productDefaultImage} style={missing && styles.faded} />
      {isRx(product) && (
        <Text font="Gilroy-Bold" size="md" color={Colors.white} aria-label="On prescription" style={styles.rx}>
          Rx
        </Text>
      )}
      {missing && (
        <Text font="Gilroy-Bold" color={Colors.white} align="center" style={styles.band}>
          {missing}
        </Text>
      )}
    </View>
  );
}

export function ProductName({ product: { pack, packMoleculeString, packStrength, packForm } }: { product: Known }) {
  // Missing parts are dropped before joining, so a strength of "500 mg" and a form "Tablet" give
  // "500 mg / Tablet", and the form alone gives "Tablet" without a stray slash.
  return (
    <View>
      <Text role="heading" font="Gilroy-Bold" size={24}>
        {pack}
      </Text>
      <Text color={greys['gray.500']} numberOfLines={1}>
        {packMoleculeString}
      </Text>
      <Text color={greys['gray.500']}>{[packStrength, packForm].filter(Boolean).join(' / ')}</Text>
    </View>
  );
}

function InCart({ product }: { product: Product }) {
  // Stays above the early return: the line can come and go while the page is open, and hooks have
  // to be called in the same order each time.
  const navigation = useNavigation();
  const line = lineInCart(product);
  if (!line) return null;
  // The count comes from the line in the cart, not from the quantity box on this page, so changing
  // the box leaves it as it is.
  return (
    <View style={styles.inCart}>
      <Text style={styles.fills}>
        <Text font="Gilroy-Bold" size="lg" color={Colors.textBlue}>
          {line.quantity}x{' '}
        </Text>
        This item is already in your cart
      </Text>
      <Press role="link" hitSlop={lineSlop} onPress={() => navigation.navigate('Cart', { enabledBack: true })}>
        <Text font="Gilroy-Bold" color={Colors.textBlue}>
          Update in cart
        </Text>
      </Press>
    </View>
  );
}

export function PrescriptionReminder({ product }: { product: Product }) {
  // The same test puts the Rx mark on the picture, so the mark and the reminder appear together.
  if (!isRx(product)) return null;
  return (
    <Text size="xs" style={styles.reminder}>
      <Text font="Gilroy-Bold" size="xs">
        REMINDER:
      </Text>{' '}
      A doctor’s prescription is required to purchase this product. Please upload your prescription before you confirm your order.
    </Text>
  );
}

export function AboutProduct({ product }: { product: Product }) {
  // The labels are also the React keys below, so they have to differ from each other. Object
  // entries keep the order in which these are written, which is the order on the page.
  const lines = {
    'MIMS Classification: ': product.mimsClassification,
    'Manufacturer: ': product.manufacturer,
    'Distributor: ': product.distributor,
    'Pack Form: ': product.packForm,
  };
  // A fact that is missing keeps its label with nothing after it; the rows are not filtered.
  return (
    <View style={styles.about}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        About the product
      </Text>
      {Object.entries(lines).map(([label, value]) => (
        <Text key={label}>
          {label}
          <Text font="Gilroy-Bold">{value}</Text>
        </Text>
      ))}
    </View>
  );
}

/**
 * The band has no top of its own: the panel centres its children vertically, and this places the
 * band across the middle of the picture. The panel also clips the picture to its rounded corners.
 */
const styles = StyleSheet.create({
  facts: { gap: space(4), paddingHorizontal: space(4) },
  panel: { justifyContent: 'center', overflow: 'hidden', borderRadius: radii.panel, backgroundColor: '#F4F7FB' },
  faded: { opacity: 0.3 },
  rx: { position: 'absolute', top: space(3), left: space(3), paddingHorizontal: 8, paddingVertical: 4, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.primary },
  band: { position: 'absolute', left: 0, right: 0, paddingVertical: space(2), backgroundColor: greys['gray.500'] },
  inCart: { flexDirection: 'row', alignItems: 'center', gap: space(3), padding: space(3), borderRadius: radii.card, backgroundColor: Colors.disabledPrimary },
  fills: { flex: 1 },
  reminder: { marginHorizontal: space(4), padding: space(3), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
  about: { gap: space(1), paddingHorizontal: space(4) },
});
