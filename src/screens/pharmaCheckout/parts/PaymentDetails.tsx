/*
 * Lists the subtotal, the delivery fee and whatever was taken off, with a banner above when
 * delivery is free. It works from the amounts it is given and adds nothing up. A voucher may
 * lessen the items, the delivery or both, so each has a row of its own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Text } from '../../../components/Text';
import type { PricedOrder } from '../../../graphql/pharmacyCheckoutQueries';
import { lessened, peso, pesoOrFree } from '../../../utils/money';

/**
 * The two amounts of the first group must be there; the rest may be left out, and then their rows
 * and the banner don't show. That lets a caller that knows just a total discount use the same
 * list.
 */
type Amounts = Pick<PricedOrder, 'itemSubTotal' | 'totalDeliveryFee'> &
  Partial<Pick<PricedOrder, 'voucherDetails' | 'itemDiscount' | 'deliveryDiscount' | 'isFreeDelivery'>> & {
    /** All that came off, where nobody knows what for. */
    discount?: number;
  };

/** What the amount is made of. Greyed while another price is asked for. */
export function PaymentDetails({ priced, isOld = false }: { priced: Amounts; isOld?: boolean }) {
  // The default of 0 keeps the last row away when no discount is given. That row starts at one
  // centavo, because subtracting decimals can leave a crumb: 0.3 - 0.1 - 0.2 is about
  // -0.00000000000000003, and such a rest, above or below zero, must not show as a discount.
  const { itemSubTotal, totalDeliveryFee, voucherDetails, itemDiscount, deliveryDiscount, isFreeDelivery, discount = 0 } = priced;
  // Kept in this component alone, so the banner stays closed through new prices but returns once
  // the component is mounted again.
  const [isClosed, setIsClosed] = useState(false);
  const voucher = voucherDetails?.data;
  return (
    <>
      {isFreeDelivery && !isClosed && (
        <View style={styles.banner}>
          <Text size="xs" style={styles.words}>
            <Text font="Gilroy-Bold" size="xs">
              {'Congratulations! Delivery is on us!\n'}
            </Text>
            {'Purchase totaling ₱1,500 and above qualify for '}
            <Text font="Gilroy-Bold" size="xs">
              FREE
            </Text>
            {' delivery.'}
          </Text>
          <CloseCross onPress={() => setIsClosed(true)} />
        </View>
      )}
      <View style={[styles.rows, isOld && styles.old]}>
        <AmountRow label="Item subtotal" value={peso(itemSubTotal)} />
        <AmountRow label="Delivery Fee" note="Same day delivery" value={pesoOrFree(totalDeliveryFee)} />
        {Boolean(voucher?.discount_value) && <AmountRow label="Promo discount" note={voucher?.voucher_code} value={lessened(itemDiscount)} isDiscount />}
        {Boolean(voucher?.shipping_discount_value) && (
          <AmountRow label="Shipping discount" note={voucher?.voucher_code} value={lessened(deliveryDiscount)} isDiscount />
        )}
        {discount >= 0.01 && <AmountRow label="Discount" value={lessened(discount)} isDiscount />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', paddingLeft: space(3), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
  words: { flex: 1 },
  rows: { gap: space(3), alignSelf: 'stretch' },
  old: { opacity: 0.4 },
});
