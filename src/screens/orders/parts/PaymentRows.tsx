/*
 * Shows the transaction's number and date, then the sums behind the payment and the way it was
 * paid. The values come ready from readOrder, and this part only formats them. The amount paid in
 * the end is not repeated here, as OrderFooter shows it.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { Section } from '../../../components/checkout/Section';
import { DetailRows } from '../../../components/layout/DetailRows';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { orderedBy, receiptLogo } from '../../../services/payments/methods';
import { formatDate } from '../../../utils/dates';
import { lessened, peso, pesoOrFree } from '../../../utils/money';
import type { Order } from '../order';

/** The order's transaction, and what its amount is made of. */
export function PaymentRows({ order }: { order: Order }) {
  // Both discounts are undefined when they are zero, since readOrder passes them through amountOr;
  // a discount of '0.00' therefore draws no row. The voucher code is the note on either discount
  // row.
  const { perStore, itemDiscount, shippingDiscount, voucherCode, method, transactionNo, date } = order;
  // Direct debit borrows the logo of a card, but orderedBy still gets the real method, so the
  // words beside the logo keep them apart. With no logo for a method, the name stands alone.
  const logo = receiptLogo(method === 'DIRECT_DEBIT' ? 'CARD' : method);
  return (
    <>
      <Section>
        <DetailRows
          title="Transaction Details"
          rows={[
            { label: 'Transaction No.', value: transactionNo, color: Colors.primary },
            { label: 'Transaction date', value: formatDate(date, 'dddd MMM DD, YYYY | hh:mm A') },
          ]}
        />
      </Section>
      <Section title="Payment Details">
        <AmountRow label="Item subtotal" value={peso(perStore.totalAmount)} />
        <AmountRow label="Shoppers fee ⓘ" value={pesoOrFree(perStore.shoppersFee)} />
        <AmountRow label="Delivery Fee" note="Same day delivery" value={pesoOrFree(perStore.deliveryFee)} />
        {shippingDiscount !== undefined && <AmountRow label="Shipping discount" note={voucherCode} value={lessened(shippingDiscount)} isDiscount />}
        {itemDiscount !== undefined && <AmountRow label="Discount" note={voucherCode} value={lessened(itemDiscount)} isDiscount />}
        <AmountRow
          label="Payment option"
          value={
            <View style={styles.method}>
              {logo !== undefined && <Picture source={logo} width={28} height={18} />}
              <Text font="Gilroy-SemiBold">{orderedBy(method)}</Text>
            </View>
          }
        />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ method: { flexDirection: 'row', alignItems: 'center', gap: space(2) } });
