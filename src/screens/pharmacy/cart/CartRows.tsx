/*
 * Draws the two kinds of rows in the cart list. A pharmacy's row ticks all its lines at once; a
 * line's row has its own tick, quantity, price and instructions. Ticks and quantities go straight
 * to the cart store and come back as new snapshots, which is what redraws a row. Removal and
 * instructions go up through callbacks, since their dialogs belong to the page. Being out of stock
 * changes much of a line: it fades, its quantity is locked and its instructions lead to the
 * product's page.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Snapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { PrescriptionLogo, productDefaultImage } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { instructionLabel } from '../../../components/cart/instructions';
import { Icon } from '../../../components/Icon';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { AppItem } from '../../../components/lists/AppItem';
import { QuantityBox } from '../../../components/lists/QuantityBox';
import { RxBadge } from '../../../components/pharmacy/RxBadge';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { CartStore } from '../../../services/CartStore';
import { CartRemark } from '../../../utils/enumerations';
import { hasLongWord } from '../../../utils/hasLongWord';
import { lineSlop } from '../../../utils/hitSlop';
import { peso } from '../../../utils/money';
import { useProductPage } from '../products/useProductPage';
import { cart } from './cart';
import { type Group, type Line, priceOf } from './lines';

/**
 * Read-only copies of what the store holds: a row can't change its line directly and has to go
 * through the methods of cart.
 */
export type ShownLine = Snapshot<Line>;
export type ShownStore = Snapshot<Group['store']>;

/**
 * lines counts only those that aren't leaving, and isTicked is true only if all of these are
 * ticked; CartList works out both.
 */
type StoreProps = { store: ShownStore; lines: number; isTicked: boolean };

/** A pharmacy of the cart; its tick is that of all its lines. */
export const StoreRow = memo(function StoreRow({ store, lines, isTicked }: StoreProps) {
  // The tick is sent with a test on the group, so it reaches the lines by their pharmacy and the
  // row needn't know their ids.
  return (
    <View style={styles.store}>
      <AppItem
        title={store.name ?? ''}
        titleStyle={styles.storeName}
        titleNumberOfLines={2}
        subTitle={`${lines} items`}
        localImage={store.company?.logo?.signedUrl}
        imageStyle={styles.logo}
        handleCheckbox={(ticked) => cart.tick(ticked, (_, group) => group.store._id === store._id)}
        isChecked={isTicked}
        style={styles.storeRow}
      />
      <HorizontalRule height={2} color={Colors.lightGrayer} />
    </View>
  );
});

/**
 * onRemove only asks for the removal: Cart puts the question, and the line stays until it is
 * confirmed.
 */
type LineProps = {
  line: ShownLine;
  onRemove: (id: string) => void;
  onInstruct: (line: ShownLine) => void;
};

/**
 * memo skips lines whose snapshot is unchanged, so a new quantity in one line needn't redraw the
 * others. That holds only while the callbacks keep their identity too.
 */
export const CartAppItem = memo(function CartAppItem({ line, onRemove, onInstruct }: LineProps) {
  const open = useProductPage();
  const { _id, product, quantity, entry, isOutOfStock, isTicked, prescriptionId, remarks } = line;
  // Either the style or false, which React Native skips in a style list. It is put on the parts
  // one by one, so the tick and the stock message keep their full strength.
  const faded = isOutOfStock && styles.faded;
  // A name with a long word needs the whole width: it gets 3 lines instead of 2, and the price
  // moves from beside it to below the pack strength.
  const isLong = hasLongWord(product?.name);
  // A field that scrolls away isn't left by anybody.
  useEffect(() => () => cart.leaveField(_id), [_id]);
  // Built once and placed in one of two spots, which exclude each other through isLong.
  const price = (
    <Text font="Gilroy-Bold" style={faded}>
      {peso(priceOf(line))}
    </Text>
  );

  /** Its page offers what could take its place. */
  function openProduct() {
    // Stored before the page opens, so that it can tell from the start which line it was opened
    // from and whether that one is out of stock. It is set for lines in stock as well, which
    // replaces what an earlier line left there.
    CartStore.setCartReplaceItem({ id: _id, isOos: isOutOfStock });
    open({ _id: product?._id ?? '' });
  }

  // The log entry is written in both cases. Out of stock there is nothing to instruct, so the
  // press leads to the product's page; otherwise Cart opens the sheet for this line.
  function instruct() {
    logEventWithDefaultKey('Cart_consent_preference', 'clicked on Instructions/Consent Preference');
    if (isOutOfStock) openProduct();
    else onInstruct(line);
  }

  // entry, what is being typed, goes before the stored quantity: with quantity 2 and entry 5 the
  // field shows 5, and without an entry 2. As ?? passes over only null and undefined, an entry of
  // 0 would be shown too. Leaving the field is reported both on blur and by the effect above,
  // which covers a row that unmounts or is given another line.
  return (
    <View style={styles.line}>
      <View style={styles.row}>
        <Checkbox boxOnly checked={isTicked} onChange={(ticked) => cart.tick(ticked, (one) => one._id === _id)} label={product?.name ?? ''} />
        <View style={faded}>
          <Picture source={product?.image?.signedUrl} width={75} height={75} fallback={productDefaultImage} style={styles.picture} />
          {product?.medicineType === 'RX' && (
            <View style={styles.rx}>
              <RxBadge />
            </View>
          )}
        </View>
        <View style={styles.middle}>
          <View style={styles.titles}>
            <Press disabled={isOutOfStock} onPress={openProduct} style={[styles.fills, faded]}>
              <Text font="Gilroy-Bold" numberOfLines={isLong ? 3 : 2}>
                {product?.name}
              </Text>
            </Press>
            {prescriptionId ? <Picture source={PrescriptionLogo} width={30} height={30} label="From your e-prescription" /> : null}
            {!isLong && price}
          </View>
          <Text size="xs" color={greys['gray.500']} numberOfLines={1} style={faded}>
            {product?.packStrength}
          </Text>
          {isLong && price}
          <QuantityBox
            // The list hands its rows on as it scrolls: what somebody types must not reach another line.
            key={_id}
            quantity={entry ?? quantity}
            updateQuantity={(asked) => cart.setQuantity(_id, asked)}
            onBlur={() => cart.leaveField(_id)}
            removeItem={() => onRemove(_id)}
            disabled={isOutOfStock}
            style={styles.quantity}
          />
        </View>
      </View>
      {remarks?.includes(CartRemark.PRICE_UPDATED) && <Remark text="The price of this product has been updated." />}
      {remarks?.includes(CartRemark.STORE_UPDATED) && <Remark text="The store of this product has been updated." />}
      <AppItemConsent line={line} onPress={instruct} />
    </View>
  );
});

/**
 * The row asks for each remark separately, so a line whose price and store have both changed shows
 * two of these.
 */
const Remark = ({ text }: { text: string }) => (
  <Text font="Gilroy-Bold" size="xs" color={Colors.green}>
    {text}
  </Text>
);

/** What the pharmacy does when the product turns out to be unavailable. */
function AppItemConsent({ line, onPress }: { line: ShownLine; onPress: () => void }) {
  // Both forms use the same onPress; it is instruct in the row that decides between the product's
  // page and the sheet.
  const { consent, isOutOfStock, product, replacementItem } = line;
  if (isOutOfStock) {
    // The link to a replacement is left out for RX products, which get the message alone.
    return (
      <View style={styles.instruction}>
        <Text font="Gilroy-Bold" size="xs" color={Colors.red} style={[styles.fills, styles.words]}>
          This item is currently out of stock.
        </Text>
        {product?.medicineType !== 'RX' && (
          <Press role="link" hitSlop={lineSlop} onPress={onPress}>
            <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
              Add Replace Item
            </Text>
          </Press>
        )}
      </View>
    );
  }
  // If instructionLabel has no wording for the consent, the row invites to set one. A line without
  // a replacement passes an empty name.
  return (
    <Press onPress={onPress} style={styles.instruction}>
      <Text font="Gilroy-Bold" size="xs" color={Colors.textBlack} style={[styles.fills, styles.words]}>
        <Text font="Gilroy-SemiBold" size={12} color={Colors.textBlue}>
          Instructions:{' '}
        </Text>
        {instructionLabel(consent, replacementItem?.product?.name ?? '') ?? 'Set Instructions'}
      </Text>
      <Icon name="chevronRight" size={20} />
    </Press>
  );
}

/**
 * The logo's radius of 17.5 is half of its 35, which makes it a circle. The RX badge is taken out
 * of the flow and lies on the upper left corner of the picture, so it doesn't move the texts
 * beside it.
 */
const styles = StyleSheet.create({
  store: { borderTopWidth: 16, borderTopColor: Colors.bgGray },
  storeRow: { paddingHorizontal: space(4) },
  storeName: { fontSize: 16 },
  logo: { width: 35, height: 35, borderWidth: 1, borderRadius: 17.5, borderColor: Colors.lighterGray },
  line: { gap: space(2), paddingHorizontal: space(4), paddingVertical: space(4), borderBottomWidth: 1, borderBottomColor: Colors.lightGrayer },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space(2) },
  faded: { opacity: 0.3 },
  picture: { borderRadius: radii.card },
  rx: { position: 'absolute', top: 0, left: 0 },
  middle: { flex: 1, gap: 2 },
  titles: { flexDirection: 'row', gap: space(2) },
  fills: { flex: 1 },
  quantity: { width: 120, minWidth: 120, marginTop: space(2), paddingVertical: 4, borderWidth: 1, borderColor: Colors.lighterGray, backgroundColor: Colors.white },
  instruction: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: space(2), paddingRight: space(1), borderRadius: 8, backgroundColor: Colors.bgGray },
  words: { textTransform: 'capitalize' },
});
