import {
  orderStatusCancelled, orderStatusDeclined, orderStatusDelivered, orderStatusNoRider, orderStatusOnTheWay, orderStatusProcessing, orderStatusSubmitted,
  orderStatusWithdraw,
} from '../../assets/images/images';
import type { PharmaOrderDetailsQuery } from '../../graphql/OrderDetails.generated';

type Details = NonNullable<PharmaOrderDetailsQuery['pharmaOrderDetails']>;

type Line = {
  quantity?: number;
  sku?: { _id?: string; skuPrice?: number };
  product?: { productName?: string; packStrength?: string; images?: string[] };
};

type Fulfillment = {
  store?: { partner?: { alias?: string; logo?: { logoSignedUrl?: string } } };
  fulfilledTotal?: number;
  fulfilledItems?: Line[];
};

type PerStore = {
  totalAmount?: number;
  shoppersFee?: number;
  deliveryFee?: number;
  grandTotal?: number;
  discounts?: { item?: string | number; shipping?: string | number };
  discount?: string | number;
};

type Look = { title: string; text: string; picture: number; /** Of four; none for an order that ended otherwise. */ step?: number };

const looks: Partial<Record<string, Look>> = {
  new: { title: 'Order Submitted', text: 'Your order has been submitted to the pharmacy', picture: orderStatusSubmitted, step: 0 },
  in_progress: {
    title: 'Order Processing',
    text: 'Thank you for purchasing from us! The pharmacy is now preparing your orders',
    picture: orderStatusProcessing,
    step: 1,
  },
  in_transit: { title: 'Order on the way', text: 'Good news! Your order has been shipped', picture: orderStatusOnTheWay, step: 2 },
  completed: { title: 'Order Delivered', text: 'Your order has been delivered', picture: orderStatusDelivered, step: 4 },
  declined: { title: 'Order Declined', text: 'No pharmacy can process your order at this time. Your payment will be refunded', picture: orderStatusDeclined },
  booking_failed: { title: 'Order Failed', text: 'No rider found at the moment', picture: orderStatusNoRider },
  cancelled: {
    title: 'Order Cancelled',
    text: 'The Pharmacy has cancelled your order due to an unexpected error. Your payment will be refunded',
    picture: orderStatusCancelled,
  },
  withdraw: { title: 'Order Withdrawn', text: 'You have successfully withdrawn your order. Your payment will be refunded', picture: orderStatusWithdraw },
};

const list = <Item>(value: unknown) => (Array.isArray(value) ? (value as Item[]) : []);
const isAmount = (value: string | number | undefined) => Boolean(Number(value));

/** An order as its page shows it. What the backend keeps whole is read here alone. */
export function readOrder({ pharmacyDetails, transactionDetails, paymentDetails }: Details) {
  const status = pharmacyDetails?.orderStatusTimeline?.[0]?.status ?? '';
  const [first] = list<Fulfillment>(pharmacyDetails?.fulfillments);
  const ordered = list<Line>(pharmacyDetails?.items);
  // Once the pharmacy has packed, that is what comes.
  const isPacked = ['in_progress', 'in_transit', 'completed'].includes(status);
  const packed = isPacked ? (first?.fulfilledItems ?? ordered) : ordered;
  const perStore = ((transactionDetails?.data as { perStore?: PerStore } | null)?.perStore ?? {}) as PerStore;
  const { firstName = '', lastName = '', instruction = '' } = (pharmacyDetails?.destinationInfo ?? {}) as Record<string, string | undefined>;
  const itemDiscount = isAmount(perStore.discounts?.item) ? perStore.discounts?.item : perStore.discount;
  return {
    status,
    look: looks[status],
    arrival: pharmacyDetails?.arrival ?? '',
    receiver: `${firstName} ${lastName}`.trim(),
    address: (pharmacyDetails?.destinationAddress as { fullAddress?: string } | null)?.fullAddress ?? '',
    notes: instruction,
    pharmacy: first?.store?.partner?.alias ?? '',
    logo: first?.store?.partner?.logo?.logoSignedUrl,
    lines: packed,
    /** Something else comes than what was ordered. */
    isAdjusted: packed.some(({ sku }, index) => sku?._id !== ordered[index]?.sku?._id),
    amount: isPacked ? first?.fulfilledTotal : pharmacyDetails?.total,
    perStore,
    itemDiscount: isAmount(itemDiscount) ? itemDiscount : undefined,
    shippingDiscount: isAmount(perStore.discounts?.shipping) ? perStore.discounts?.shipping : undefined,
    transactionNo: transactionDetails?.paymentReferenceId ?? '',
    date: transactionDetails?.createdAt,
    method: paymentDetails?.method,
  };
}
