/*
 * Takes an order of medicine from its price to its payment and answers for it afterwards. The
 * order is stored under a new transaction id before the payment starts, because the payment finds
 * it through the lookup given to sells. Paying marks that same record with paidAt, from which the
 * pharmacies' answer is worked out later. If the payment can't start, the record is removed again.
 */
import { randomUUID } from 'node:crypto';

import type { Area, Context } from '../area';
import { paymentInfo } from '../payments';
import { findOrder, sells } from '../payments/orders';
import { NotStarted, startPayment } from '../payments/start';
import { now, world } from '../world';
import { answerAsOf, createdOrders } from './created';
import { ownPart, withdraw } from './parts';
import { type Asked, type Priced, priceOrder } from './price';

type Delivery = { destinationInfo: object; destinationAddress: object; documents?: object[]; prescriptionIds?: string[] };

export type Order = Delivery & {
  transactionId: string;
  number: string;
  userId: string;
  priced: Priced;
  /**
   * Set together with paidAt when the order is paid; until then both are absent.
   */
  paymentId?: string;
  /** In milliseconds. */
  paidAt?: number;
  /** The pharmacies that have turned their part down, once they have answered. */
  declinedBy?: string[];
};

declare module '../world' {
  interface World {
    /** By their transaction ids. */
    medicineOrders: Record<string, Order>;
    /** How long the pharmacies take to answer, in milliseconds. */
    pharmaciesAnswerAfter: number;
  }
}

sells((id, number) => {
  const order = world.medicineOrders[id];
  // An unknown id and an order of another number look the same to whoever asks.
  if (order?.number !== number) return undefined;
  return {
    id,
    transactionId: id,
    serviceType: 'medicine_delivery',
    // The price was fixed when the order was made, so later changes to the cart or the offers
    // don't alter what is due.
    price: () => order.priced.amountToPay,
    isPaid: () => order.paidAt !== undefined,
    pay(paymentId) {
      // Changes the stored order in place, so isPaid and the queries see the payment at once.
      Object.assign(order, { paymentId, paidAt: now() });
      // The priced items carry the ids of their cart lines. Just these leave the cart, and only on
      // payment: after an order of a and b, a line c is still there, and a failed payment leaves
      // the cart as it was.
      const bought = order.priced.items.flatMap(({ items }) => items.map(({ _id }) => _id));
      world.carts[number] = (world.carts[number] ?? []).filter((line) => !bought.includes(line.id));
    },
  };
});

type Start = Delivery & { input: Asked & { method?: string; tokenId?: string; authenticationId?: string }; bin?: string };

function initializePaymentMedicineDelivery(_: unknown, { input, bin, ...delivery }: Start, context: Context) {
  const { number, user } = context.caller;
  // The first eight hex digits of a UUID in capitals, as in MED-1A2B3C4D.
  const transactionId = `MED-${randomUUID().slice(0, 8).toUpperCase()}`;
  // The price is worked out before the assignment, so if that throws, no order is stored.
  world.medicineOrders[transactionId] = { ...delivery, transactionId, number, userId: user._id, priced: priceOrder({ ...input, bin }, context) };
  try {
    return { paymentInfo: paymentInfo(startPayment(findOrder(transactionId, number)!, number, input), context.origin) };
  } catch (failure) {
    // Only a payment that couldn't start becomes an error within the answer; any other failure is
    // passed on.
    if (!(failure instanceof NotStarted)) throw failure;
    delete world.medicineOrders[transactionId];
    return { errors: [{ message: failure.message }] };
  }
}

export const orders: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      pharmacyCheckout: (_, asked: Asked, context) => priceOrder(asked, context),
      pharmaCreateOrderDetails(_, { transactionId }: { transactionId: string }, { caller }) {
        const order = world.medicineOrders[transactionId];
        // Another caller's order, an unknown id and an order still without an answer all give
        // null.
        return (order?.number === caller.number && createdOrders(order)) || null;
      },
      pharmaOrderDetails: (_, { orderId }: { orderId: string }, context) => ownPart(orderId, context) ?? null,
    },
    Mutation: {
      initializePaymentMedicineDelivery,
      pharmacyCancelOrder: (_, { orderId }: { orderId: string }, context) => withdraw(orderId, context),
    },
  },
  changed: answerAsOf,
  // The pharmacies answer three seconds after the payment unless a test sets another time.
  seed: () => ({ medicineOrders: {}, pharmaciesAnswerAfter: 3000, endedOrders: {}, replacedOffers: {} }),
};
