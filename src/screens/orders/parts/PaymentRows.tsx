import { Colors } from '../../../assets/colors';
import { Section } from '../../../components/checkout/Section';
import { DetailRows } from '../../../components/layout/DetailRows';
import { getPaymentDisplay } from '../../../services/payments/methods';
import { paysByCard } from '../../../stores/PaymentStore';
import { formatDate } from '../../../utils/dates';
import { peso, pesoOrFree } from '../../../utils/money';
import type { readOrder } from '../order';

/** The order's transaction, and what its amount is made of. */
export function PaymentRows({ order }: { order: ReturnType<typeof readOrder> }) {
  const { perStore, itemDiscount, shippingDiscount, method, transactionNo, date } = order;
  const discount = (label: string, value: string | number | undefined) => (value === undefined ? [] : [{ label, value: `-₱${value}`, color: Colors.primary }]);
  return (
    <>
      <Section>
        <DetailRows
          title="Transaction Details"
          rows={[
            { label: 'Transaction No.', value: transactionNo, color: Colors.primary },
            { label: 'Transaction date', value: formatDate(date, 'dddd MMM DD, YYYY | h:mm A') },
          ]}
        />
      </Section>
      <Section>
        <DetailRows
          title="Payment Details"
          rows={[
            { label: 'Item subtotal', value: peso(perStore.totalAmount) },
            { label: 'Shoppers fee', value: pesoOrFree(perStore.shoppersFee) },
            { label: 'Delivery Fee', value: pesoOrFree(perStore.deliveryFee) },
            ...discount('Shipping discount', shippingDiscount),
            ...discount('Discount', itemDiscount),
            { label: 'Payment option', value: paysByCard(method) ? 'Credit Card' : getPaymentDisplay(method).label || 'None' },
          ]}
        />
      </Section>
    </>
  );
}
