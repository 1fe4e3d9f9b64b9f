/*
 * Answers the app's requests about payments and saved cards. initializePaymentV2 finds what is to
 * be paid through findOrder and hands it to startPayment; the wallets' pages are then served by
 * the gateway, one port above this server. Queries and the paymentStatus subscription describe a
 * payment through paymentInfo, so a hold on payments shows in both. Saved cards are kept per
 * caller and point to the gateway's tokens by tokenId.
 */
import { randomUUID } from 'node:crypto';

import { filter, map, pipe } from 'graphql-yoga';

import { type Area, type Context, Refusal } from '../area';
import { listen, publish } from '../events';
import { isoNow, world } from '../world';
import { findOrder, sells } from './orders';
import { chargeCards, hasPage, isExpired, NotStarted, startPayment, wallets } from './start';
import type { Card, Payment } from './world';

/** The gateway's address beside this server: the next port. */
const gatewayOrigin = (origin: string) => origin.replace(/:(\d+)$/, (_, port) => `:${Number(port) + 1}`);

/**
 * Methods without a page of their own get a null checkoutUrl. For the others a server on port 4000
 * leads to port 4001; an origin that doesn't end in a port is left unchanged.
 */
export function paymentInfo(payment: Payment, origin: string) {
  // A hold only hides the outcome: the stored status stays as it is and shows again once the hold
  // ends.
  const status = world.paymentsHeld ? 'PENDING' : payment.status;
  return {
    id: payment.id,
    paymentId: payment.id,
    chargeId: `charge-${payment.id}`,
    referenceId: payment.id,
    transactionId: payment.transactionId,
    amount: payment.amount.toFixed(2),
    currency: 'PHP',
    method: payment.method,
    platform: 'NATIVE',
    serviceType: payment.serviceType,
    status,
    gateway: 'XENDIT',
    checkoutUrl: hasPage(payment.method) ? `${gatewayOrigin(origin)}/checkout/${payment.id}` : null,
    isExpired: isExpired(payment),
  };
}

/**
 * Someone else's payment looks the same as one that doesn't exist: both give undefined.
 */
function ownPayment(id: string, { caller }: Context): Payment | undefined {
  const payment = world.payments[id];
  return payment?.owner === caller.number ? payment : undefined;
}

/**
 * Stores the empty list on first use, so that a card pushed to the result is kept in the world.
 */
const ownCards = ({ caller }: Context): Card[] => (world.cards[caller.number] ??= []);

function ownCard(id: string, context: Context): Card {
  const card = ownCards(context).find((one) => one.id === id);
  if (!card) throw new Refusal('This card is not saved any more.', 404);
  return card;
}

/**
 * Compares the objects themselves, so the card must come from the caller's list. One card ends up
 * as the default and all others lose it.
 */
function makePrimary(card: Card, context: Context) {
  for (const other of ownCards(context)) other.isDefault = other === card;
}

type CardInput = { maskedCardNumber: string; paymentProcessor: string; tokenId: string; isDefault?: boolean; expiryMonth: string; expiryYear: string };

/** An order for trying payments out: its id names the amount. */
sells((id, number) => {
  // "demo-500-order1" costs 500 pesos and "demo-49.50-order2" 49.50. Other ids give undefined,
  // which lets findOrder ask the next finder.
  const amount = /^demo-(\d+(\.\d+)?)-/.exec(id)?.[1];
  if (!amount) return undefined;
  return {
    id,
    transactionId: `DEMO-${id.slice(-6).toUpperCase()}`,
    serviceType: 'on_demand_video_gp',
    // The discounts are ignored.
    price: () => Number(amount),
    // A demo order has no record of its own, so a charge bearing its id is what makes it paid, and
    // pay has nothing to write.
    isPaid: () => world.charges.some(({ orderId }) => orderId === id),
    pay: () => void number,
  };
});

export const payments: Area = {
  folder: __dirname,
  namedTypes: ['PaymentCardTokenized'],
  resolvers: {
    Query: {
      paymentMethods: () => ({
        gateway: 'XENDIT',
        paymentMethods: ['CARD', ...wallets].map((name) => ({ name, isAvailable: true, isDefault: name === 'CARD' })),
      }),
      paymentDetails(_, { paymentId }: { paymentId: string }, context: Context) {
        // Comes before the lookup, so that a card charge that has fallen due shows in the answer.
        chargeCards();
        const payment = ownPayment(paymentId, context);
        return payment ? paymentInfo(payment, context.origin) : null;
      },
      tokenizedPaymentCards: (_, __, context: Context) => ownCards(context),
      transaction(_, { transactionId, paymentId }: { transactionId?: string; paymentId?: string }, { caller }: Context) {
        chargeCards();
        const own = Object.values(world.payments).filter(({ owner }) => owner === caller.number);
        // Several payments can share a transaction id, as when an order is tried with a card and
        // then with a wallet; the last match is taken.
        const payment = own.findLast((one) => one.id === paymentId || one.transactionId === transactionId);
        return payment && { ...payment, _id: payment.id, paymentId: payment.id, service: payment.serviceType, userId: caller.user._id };
      },
    },
    Mutation: {
      initializePaymentV2(_, { input }: { input: { eventId?: string; method?: string } }, context: Context) {
        const order = findOrder(input.eventId ?? '', context.caller.number);
        if (!order) throw new Refusal('There is nothing to pay for.', 404);
        try {
          return { paymentInfo: paymentInfo(startPayment(order, context.caller.number, input), context.origin), errors: null };
        } catch (failure) {
          // Only NotStarted becomes an entry in errors. Everything else, a Refusal included, is
          // passed on as thrown.
          if (!(failure instanceof NotStarted)) throw failure;
          return { paymentInfo: null, errors: [{ message: failure.message }] };
        }
      },
      tokenizedPaymentCardToSave(_, { input }: { input: CardInput }, context: Context) {
        const token = world.cardTokens[input.tokenId];
        if (!token || token.status === 'FAILED') throw new Refusal('This card can’t be saved.');
        // Entering a card again gives it a new token, so a duplicate is recognised by its mask and
        // expiry date instead.
        const isSame = ({ maskedCardNumber, expiryMonth, expiryYear }: Card) =>
          maskedCardNumber === input.maskedCardNumber && expiryMonth === input.expiryMonth && expiryYear === input.expiryYear;
        if (ownCards(context).some(isSame)) throw new Refusal('RESOURCE_ALREADY_EXISTS');
        const times = { createdAt: isoNow(), updatedAt: isoNow() };
        const { _id: customerId } = context.caller.user;
        // isDefault comes after the spread input on purpose: the card starts as no default, and
        // makePrimary sets it while clearing the others.
        const card: Card = { id: randomUUID(), customerId, clientId: 'super-app', ...times, ...input, isDefault: false };
        // Has to precede makePrimary, which goes through the saved list and would otherwise clear
        // the old default without setting the new one.
        ownCards(context).push(card);
        if (input.isDefault) makePrimary(card, context);
        return card;
      },
      tokenizedPaymentCardUpdate(_, { cardId, isDefault }: { cardId: string; isDefault?: boolean }, context: Context) {
        const card = ownCard(cardId, context);
        // Taking the default away promotes no other card, so a caller may be left with none.
        if (isDefault) makePrimary(card, context);
        else card.isDefault = false;
        return card;
      },
      tokenizedPaymentCardToDelete(_, { cardId }: { cardId: string }, context: Context) {
        const card = ownCard(cardId, context);
        // The list is replaced, not changed in place, so an array obtained earlier still holds the
        // card.
        world.cards[context.caller.number] = ownCards(context).filter((one) => one !== card);
        // The gateway knows it no longer.
        delete world.cardTokens[card.tokenId];
        return card;
      },
    },
    Subscription: {
      paymentStatus: {
        // Events carry only the id. The payment is read when the event arrives, and ids no longer
        // in the world are dropped.
        subscribe: (_, { paymentId }: { paymentId: string }, { origin }: Context) =>
          pipe(
            listen<string>(`paymentStatus ${paymentId}`),
            filter((id) => id in world.payments),
            map((id) => paymentInfo(world.payments[id], origin)),
          ),
      },
    },
  },
  changed(before) {
    chargeCards();
    // Goes on only when a hold has just been lifted. Subscribers were shown PENDING during it, so
    // each payment is announced again with its real status.
    if (!before.paymentsHeld || world.paymentsHeld) return;
    for (const { id } of Object.values(world.payments)) publish(`paymentStatus ${id}`, id);
  },
  // The saved mask is what mask makes of the token's number, so entering this card again with the
  // same expiry date counts as a duplicate.
  seed: () => ({
    cards: {
      '9175550101': [
        {
          id: 'card-maria-1', tokenId: 'tok-maria-1', customerId: 'client-maria', maskedCardNumber: '400000XXXXXX1000', clientId: 'super-app',
          paymentProcessor: 'VISA', isDefault: true, expiryMonth: '08', expiryYear: '2031',
          createdAt: '2025-04-02T05:00:00.000Z', updatedAt: '2025-04-02T05:00:00.000Z',
        },
      ],
    },
    cardTokens: { 'tok-maria-1': { id: 'tok-maria-1', number: '4000000000001000', expiryMonth: '08', expiryYear: '2031', status: 'VERIFIED' } },
    authentications: {},
    payments: {},
    charges: [],
    paymentsHeld: false,
    cardTakes: 0,
  }),
};
