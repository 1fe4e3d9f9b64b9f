/*
 * Turns the backend's answer about an order into the flat object that the order page and its parts
 * draw from. readOrder takes the status from the timeline first, because that status decides
 * whether the packed or the ordered lines are shown, which amount goes with them, and which entry
 * of looks applies. Loosely typed pieces of the answer are cast to the local types and given
 * fallbacks on the way, so a missing piece becomes an empty text, an empty list or undefined
 * instead of an error.
 */
import {
  orderStatusCancelled, orderStatusDeclined, orderStatusDelivered, orderStatusFailed, orderStatusNoRider, orderStatusOnTheWay, orderStatusProcessing,
  orderStatusSubmitted, orderStatusWithdraw,
} from '../../assets/images/images';
import type { PharmaOrderDetailsQuery } from '../../graphql/OrderDetails.generated';
import { latestStep } from '../../services/orders/orderStatus';
import { fullName } from '../../utils/names';

/**
 * Null is ruled out here, so a caller has to check for a missing order before calling readOrder,
 * as OrderStatusContent does.
 */
type Details = NonNullable<PharmaOrderDetailsQuery['pharmaOrderDetails']>;

export type OrderSummaryLine = {
  quantity?: number;
  sku?: { _id?: string; skuPrice?: number };
  product?: { productName?: string; packStrength?: string; medicineType?: string; images?: string[] };
};

type Fulfillment = {
  store?: { partner?: { alias?: string; logo?: { logoSignedUrl?: string } } };
  fulfilledTotal?: number;
  fulfilledItems?: OrderSummaryLine[];
};

/**
 * A cast gives this shape, nothing checks it at run time. Discounts may be text such as '5.00',
 * hence amountOr.
 */
type PerStore = {
  totalAmount?: number;
  shoppersFee?: number;
  deliveryFee?: number;
  grandTotal?: number;
  discounts?: { item?: string | number; shipping?: string | number };
  discount?: string | number;
};

type Look = {
  title: string;
  text: string;
  picture: number;
  /** Of four; none for an order that left the usual way. */
  step?: number;
  /** It ended without a delivery: the money goes back. */
  isRefunded?: boolean;
};

/**
 * Keyed by the status of the latest step. Partial makes a lookup possibly undefined, so a status
 * without an entry has no look and readers must allow for that. The refund sentence must stay
 * worded exactly as withoutRefund cuts it, or a free order would still promise money.
 */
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
  declined: {
    title: 'Order Declined',
    text: 'No pharmacy can process your order at this time. Your payment will be refunded',
    picture: orderStatusDeclined,
    isRefunded: true,
  },
  // Another rider is looked for.
  booking_failed: { title: 'Order Failed', text: 'No rider found at the moment', picture: orderStatusNoRider },
  cancelled: {
    title: 'Order Cancelled',
    text: 'The Pharmacy has cancelled your order due to an unexpected error. Your payment will be refunded',
    picture: orderStatusCancelled,
    isRefunded: true,
  },
  failed: { title: 'Order Failed', text: 'Error occured while processing your order', picture: orderStatusFailed, isRefunded: true },
  withdraw: {
    title: 'Order Withdrawn',
    text: 'You have successfully withdrawn your order. Your payment will be refunded',
    picture: orderStatusWithdraw,
    isRefunded: true,
  },
};

/** Of what cost nothing, nothing comes back. */
const withoutRefund = (look: Look): Look => ({ ...look, text: look.text.replace('. Your payment will be refunded', ''), isRefunded: false });

/**
 * Null, undefined or anything else that is no array becomes an empty list. The items themselves
 * are cast, not checked.
 */
const list = <Item>(value: unknown) => (Array.isArray(value) ? (value as Item[]) : []);
/**
 * Treats zero, in either form, as no amount: '0.00' becomes 0 and gives undefined, while '5.00'
 * comes back as the same text. A missing or unreadable value is NaN and gives undefined too.
 */
const amountOr = (value: string | number | undefined) => (Number(value) ? value : undefined);

/** What lines hold, in whatever order. */
const contentOf = (lines: readonly OrderSummaryLine[]) => lines.map(({ sku, quantity }) => `${sku?._id} ${quantity}`).sort().join();

/** An order as its page shows it. What the backend keeps whole is read here alone. */
export function readOrder({ pharmacyDetails, transactionDetails, paymentDetails }: Details) {
  const step = latestStep(pharmacyDetails?.orderStatusTimeline);
  // Without a step this is an empty text, which matches no look and leaves the ordered lines in
  // place.
  const status = step?.status ?? '';
  // Only the first fulfillment is read, for the lines, the amount and the pharmacy alike.
  const [first] = list<Fulfillment>(pharmacyDetails?.fulfillments);
  const ordered = list<OrderSummaryLine>(pharmacyDetails?.items);
  // Once the pharmacy has packed, that is what comes.
  const isPacked = ['in_progress', 'in_transit', 'completed'].includes(status) && Array.isArray(first?.fulfilledItems);
  // Lines and amount must switch on the same flag to agree. With a and b ordered for 20 but a and
  // c packed for 15, a new order shows a, b and 20, and one in transit shows a, c and 15. An empty
  // packed list still counts as packed.
  const lines = isPacked ? list<OrderSummaryLine>(first?.fulfilledItems) : ordered;
  const perStore = ((transactionDetails?.data as { perStore?: PerStore } | null)?.perStore ?? {}) as PerStore;
  const { firstName, lastName, instruction } = (pharmacyDetails?.destinationInfo ?? {}) as Record<string, string | null | undefined>;
  const voucher = transactionDetails?.voucher?.data as { voucher_code?: string } | null | undefined;
  const look = looks[status];
  // A strict test: an order whose total is missing is not taken for free, so its refund text
  // stays.
  const isFree = perStore.grandTotal === 0;
  return {
    status,
    since: step?.createdAt,
    look: look && isFree ? withoutRefund(look) : look,
    isFree,
    arrival: pharmacyDetails?.arrival ?? '',
    receiver: fullName(firstName, lastName),
    address: (pharmacyDetails?.destinationAddress as { fullAddress?: string } | null)?.fullAddress ?? '',
    notes: instruction ?? '',
    pharmacy: first?.store?.partner?.alias ?? '',
    logo: first?.store?.partner?.logo?.logoSignedUrl,
    ordered,
    /** What comes, as far as the pharmacy has said. */
    lines,
    /** Something else comes than what was ordered, or less of it. */
    isAdjusted: contentOf(lines) !== contentOf(ordered),
    amount: isPacked ? first?.fulfilledTotal : pharmacyDetails?.total,
    perStore,
    itemDiscount: amountOr(perStore.discounts?.item) ?? amountOr(perStore.discount),
    shippingDiscount: amountOr(perStore.discounts?.shipping),
    voucherCode: voucher?.voucher_code?.toUpperCase(),
    transactionNo: transactionDetails?.paymentReferenceId ?? '',
    date: transactionDetails?.createdAt,
    method: paymentDetails?.method,
  };
}

/**
 * Derived from readOrder, so a field added to its result reaches the parts without a second
 * declaration.
 */
export type Order = ReturnType<typeof readOrder>;
