/*
 * Works out what the pharmacies make of a paid order and shapes it into successful and failed
 * parts. No timer runs: the answer is worked out when somebody asks or when the world changes, by
 * comparing the clock with paidAt, and is then kept in the order's declinedBy. Because it can be
 * worked out late, answerAsOf takes the world from before a change, so that later stock doesn't
 * alter an answer already due.
 */
import { currentOffer } from '../pharmacy/stock';
import { now, world, type World } from '../world';
import type { Order } from './index';
import type { Priced } from './price';

type Group = Priced['items'][number];

/**
 * Paid at 1000 with a wait of 3000, an order counts as answered from 4000 on, that moment
 * included. An unpaid order never does.
 */
const isAnswered = ({ paidAt }: Order, after: number) => paidAt !== undefined && now() >= paidAt + after;

/**
 * A pharmacy that has run out of something meanwhile turns its part of the order down. That is decided once, when it
 * answers: what it has tomorrow changes nothing.
 */
function answer(order: Order, { offers, pharmaciesAnswerAfter }: Pick<World, 'offers' | 'pharmaciesAnswerAfter'>) {
  // An empty declinedBy is still an array and thus true, so an order that no pharmacy turned down
  // isn't decided again.
  if (order.declinedBy || !isAnswered(order, pharmaciesAnswerAfter)) return;
  // One item that is out of stock is enough for the pharmacy to turn down its whole group.
  const isOut = ({ items }: Group) => items.some(({ sku }) => currentOffer(sku._id, offers).isOutOfStock);
  order.declinedBy = order.priced.items.filter(isOut).map(({ store }) => store._id);
}

/** Has the pharmacies answer that should have before the world was changed. */
export function answerAsOf(before: World): void {
  // The orders come from the present world, but the offers and the waiting time from the one
  // before the change.
  for (const order of Object.values(world.medicineOrders)) answer(order, before);
}

/**
 * Repeats some values under further names, such as the product's name as productName and the
 * store's as alias, beside the original fields.
 */
function orderLine({ sku, product, quantity, totalPrice, consent, store }: Group['items'][number]) {
  const { company } = store;
  return {
    quantity, totalPrice, consent, sku,
    product: { ...product, productName: product.name, images: [product.image.signedUrl] },
    store: { ...store, alias: store.name, partner: { _id: company._id, alias: company.name, logo: { logoSignedUrl: company.logo.signedUrl } } },
  };
}

function succeeded(order: Order, group: Group, at: string) {
  // One payment can cover several pharmacies, so each part gets an id of its own: MED-1A2B3C4D and
  // a store s1 give MED-1A2B3C4D-s1. It replaces the fields spread from the whole order, as do the
  // items and the total.
  const id = `${order.transactionId}-${group.store._id}`;
  const step = { value: false, reason: null, createdAt: null };
  return {
    orderData: {
      ...order,
      _id: id,
      nanoId: id,
      items: group.items.map(orderLine),
      orderStatusTimeline: [{ status: 'new', createdAt: at }],
      deliveryStatusTimeline: [],
      total: group.totalAmount,
      stores: [{ store: group.store, status: { confirmation: step, isHandedOff: step } }],
      clientId: 'super-app',
      customerId: order.userId,
    },
    transaction: {
      _id: `transaction-${id}`,
      userId: order.userId,
      transactionId: order.transactionId,
      paymentId: order.paymentId,
      prescriptionIds: order.prescriptionIds,
      service: 'medicine_delivery',
      status: 'paid',
      paymentReferenceId: order.paymentId,
      createdAt: at,
      updatedAt: at,
      isOrdered: true,
      isDelivered: false,
    },
  };
}

/**
 * Taking discount out by name keeps it from reaching the answer through the remaining amounts.
 */
const failed = (order: Order, { store, items, discount: _, ...amounts }: Group) => ({
  ...amounts,
  store,
  storeId: store._id,
  errorMessage: 'Some items have just run out of stock.',
  paymentReferenceId: order.paymentId,
  items: items.map(({ sku, quantity, totalPrice, consent, storesWhereAvailable }) => ({
    storeId: store._id, sku, quantity, totalPrice, consent, storesWhereAvailable: storesWhereAvailable.map(({ _id }) => _id),
  })),
});

/** What has become of a paid order, pharmacy by pharmacy; nothing as long as they haven't answered. */
export function createdOrders(order: Order) {
  // Must come before declinedBy is read, since this call may be the one that sets it.
  answer(order, world);
  // answer sets declinedBy only for an order with a paidAt, so the default of 0 is there for the
  // type.
  const { priced, paidAt = 0, declinedBy } = order;
  if (!declinedBy) return undefined;
  // The moment when the pharmacies answered, not that of the query, so that asking again later
  // gives the same time.
  const at = new Date(paidAt + world.pharmaciesAnswerAfter).toISOString();
  // The refund adds up the grand totals of these groups, delivery included: goods for 50.75 and a
  // rider for 49 give back 99.75.
  const missing = priced.items.filter(({ store }) => declinedBy.includes(store._id));
  return {
    paymentDetails: {
      itemSubTotal: priced.itemSubTotal,
      shoppersFee: priced.shoppersFee,
      totalDeliveryFee: priced.totalDeliveryFee,
      amountPaid: priced.amountToPay,
    },
    amountToRefund: missing.reduce((sum, { grandTotal }) => sum + grandTotal, 0),
    successfulOrdersData: priced.items.filter((group) => !missing.includes(group)).map((group) => succeeded(order, group, at)),
    failedOrdersData: missing.map((group) => failed(order, group)),
  };
}
