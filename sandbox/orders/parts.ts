/*
 * Works out what has become of each pharmacy's part of a paid order. No running status is stored:
 * it is computed on each read from the payment time, the clock and world.endedOrders, so moving
 * the clock is enough to move an order on. partsOf builds the parts, ownParts narrows them to the
 * caller's paid orders, and withdraw looks a part up through the same path before it writes an
 * ending.
 */
import { type Context, Refusal } from '../area';
import { currentOffer, pesos, productBy, productPicture } from '../pharmacy/stock';
import { now, world } from '../world';
import { createdOrders } from './created';
import type { Order } from './index';

declare module '../world' {
  interface World {
    /** Orders that didn't go their usual way, by their ids: "withdraw", "declined", "booking_failed", "cancelled" or "failed", and since when, in milliseconds. */
    endedOrders: Record<string, { status: string; at: number }>;
    /** What the pharmacies pack in place of an offer that has run out: another offer's id by the ordered one's. */
    replacedOffers: Record<string, string>;
  }
}

/** How long after the payment an order reaches each step, in seconds. */
const steps = [
  { status: 'new', after: 0 },
  { status: 'in_progress', after: 30 },
  { status: 'in_transit', after: 120 },
  { status: 'completed', after: 1800 },
];

/** The newest first. */
function timelineOf(id: string, paidAt: number) {
  // Steps later than the ending are dropped, and then whatever lies in the future. Paid at 0 s and
  // withdrawn at 20 s, an order keeps "new" and gains "withdraw"; "in_progress" at 30 s never
  // comes. The ending is appended last, so after the reversal it stands first even if a step falls
  // on the same millisecond.
  const end = world.endedOrders[id];
  const way = steps.map(({ status, after }) => ({ status, at: paidAt + after * 1000 })).filter(({ at }) => !end || at <= end.at);
  return [...way, ...(end ? [end] : [])].filter(({ at }) => at <= now()).reverse();
}

type Line = NonNullable<ReturnType<typeof createdOrders>>['successfulOrdersData'][number]['orderData']['items'][number];

function packed(line: Line): Line {
  // Replacements are followed one step only: a replacement that is itself listed as replaced is
  // not looked up again.
  const other = world.replacedOffers[line.sku._id];
  if (!other) return line;
  const { productId, centavos } = currentOffer(other);
  const { name, strength } = productBy(productId);
  // Swaps just the picture's part of the address, so whatever surrounds it in the ordered line's
  // image stays.
  const image = line.product.images[0].replace(productPicture(line.product._id), productPicture(productId));
  return {
    ...line,
    sku: { ...line.sku, _id: other, skuPrice: pesos(centavos) },
    product: { ...line.product, _id: productId, productName: name, packStrength: strength, images: [image] },
    totalPrice: pesos(centavos * line.quantity),
  };
}

function perStore({ priced, transactionId }: Order, id: string) {
  // The part's id is the order's transaction id and the store's id joined by a hyphen; no match
  // gives undefined.
  const group = priced.items.find(({ store }) => id === `${transactionId}-${store._id}`);
  return group && { totalAmount: group.totalAmount, shoppersFee: group.shoppersFee, deliveryFee: group.deliveryFee, grandTotal: group.grandTotal, discounts: group.discount };
}

/** The pharmacies' parts of an order, each on its own way. */
export function partsOf(order: Order) {
  // An unpaid order counts as paid this moment, which puts it at "new".
  const paidAt = order.paidAt ?? now();
  return (createdOrders(order)?.successfulOrdersData ?? []).map(({ orderData, transaction }) => {
    // The ordered lines stay in items; these differ from them only where an offer was replaced,
    // and the fulfilled total is summed from these in whole centavos.
    const fulfilledItems = orderData.items.map(packed);
    return {
      pharmacyDetails: {
        _id: orderData._id,
        items: orderData.items,
        destinationInfo: order.destinationInfo,
        destinationAddress: order.destinationAddress,
        total: orderData.total,
        arrival: 'Within the day',
        orderStatusTimeline: timelineOf(orderData._id, paidAt).map(({ status, at }) => ({ status, createdAt: new Date(at).toISOString() })),
        fulfillments: orderData.stores.map(({ store }) => ({
          store: { ...store, alias: store.name, partner: { alias: store.company.name, logo: { logoSignedUrl: store.company.logo.signedUrl } } },
          fulfilledTotal: pesos(fulfilledItems.reduce((sum, { totalPrice }) => sum + Math.round(totalPrice * 100), 0)),
          fulfilledItems,
        })),
      },
      transactionDetails: {
        _id: transaction._id,
        paymentReferenceId: order.transactionId,
        createdAt: new Date(paidAt).toISOString(),
        isOrdered: Boolean(order.prescriptionIds?.length),
        data: { perStore: perStore(order, orderData._id) },
        voucher: order.priced.voucherDetails && { data: order.priced.voucherDetails.data },
      },
      paymentDetails: { id: order.paymentId ?? 'free', method: world.payments[order.paymentId ?? '']?.method ?? 'GRATIS' },
    };
  });
}

type Part = ReturnType<typeof partsOf>[number];

/**
 * Relies on the timeline being newest first.
 */
export const statusOf = ({ pharmacyDetails }: Part) => pharmacyDetails.orderStatusTimeline[0]?.status ?? '';

export const isDone = (part: Part) => !['new', 'in_progress', 'in_transit'].includes(statusOf(part));

export const ownParts = ({ caller }: Context) =>
  Object.values(world.medicineOrders)
    .filter(({ number, paidAt }) => number === caller.number && paidAt !== undefined)
    .reverse()
    .flatMap(partsOf);

/**
 * Searches the caller's own parts alone, so somebody else's id gives undefined.
 */
export const ownPart = (id: string, context: Context) => ownParts(context).find(({ pharmacyDetails }) => pharmacyDetails._id === id);

export function withdraw(id: string, context: Context) {
  const part = ownPart(id, context);
  // Possible for less than 30 seconds after the payment. A second withdrawal is refused too, as
  // the status is "withdraw" by then.
  if (!part || statusOf(part) !== 'new') throw new Refusal('The pharmacy is already preparing your order.');
  world.endedOrders[id] = { status: 'withdraw', at: now() };
  // Read again, because the part found above still has the timeline from before the ending.
  return ownPart(id, context);
}
