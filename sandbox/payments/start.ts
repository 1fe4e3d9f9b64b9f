import { randomUUID } from 'node:crypto';

import { Refusal } from '../area';
import { publish } from '../events';
import { isoNow, now, world } from '../world';
import { outcomeOf } from './cards';
import { type Discounts, findOrder, type Order } from './orders';
import type { Payment } from './world';

const LIFE = 15 * 60_000;

export const wallets = ['PH_GCASH', 'PH_PAYMAYA', 'PH_GRABPAY', 'PH_SHOPEEPAY'];

/** Whether people pay on a page of its own. */
export const hasPage = (method: string) => method === 'DIRECT_DEBIT' || wallets.includes(method);

type Choice = Discounts & { method?: string; authenticationId?: string };

/** The backend's own answer for an attempt that can't become a payment. */
export class NotStarted extends Refusal {}

/** Begins to pay for an order: by card at once, by wallet on a page of its own, or for nothing. */
export function startPayment(order: Order, owner: string, choice: Choice): Payment {
  chargeCards();
  if (order.isPaid()) throw new NotStarted('This order has been paid already.');
  const amount = Math.max(0, order.price(choice));
  const { method = '' } = choice;
  if (method === 'GRATIS' ? amount > 0 : amount === 0 && !method) throw new NotStarted('This order is not free of charge.');

  const payment: Payment = {
    id: `pay-${randomUUID()}`,
    owner,
    orderId: order.id,
    transactionId: order.transactionId,
    serviceType: order.serviceType,
    amount,
    method,
    status: 'PENDING',
    startedAt: now(),
  };
  if (method === 'CARD') takeAuthentication(choice, amount);
  else if (method !== 'GRATIS' && !hasPage(method)) throw new NotStarted('Please choose a payment method.');
  world.payments[payment.id] = payment;

  if (method === 'GRATIS') settle(payment, order, 'CAPTURED');
  else if (!hasPage(method)) {
    payment.cardEnd = outcomeOf(world.cardTokens[choice.tokenId ?? ''].number).declined ? 'FAILED' : 'CAPTURED';
    // A change of plans waits for its card.
    if (order.serviceType === 'subscription' || world.cardTakes === 0) settle(payment, order, payment.cardEnd);
  }
  return payment;
}

/** Neither a proof nor a card that was given for one payment pays another. */
function takeAuthentication({ tokenId = '', authenticationId = '' }: Choice, amount: number) {
  const authentication = world.authentications[authenticationId];
  const token = world.cardTokens[tokenId];
  const holds = authentication?.tokenId === tokenId && ['VERIFIED', 'APPROVED'].includes(authentication.status);
  if (!token || !holds || authentication.amount < amount) throw new NotStarted('The card was not authenticated for this amount.');
  if (authentication.isUsed || (token.isForOnce && token.isUsed)) throw new NotStarted('The card’s authentication was used already.');
  authentication.isUsed = true;
  token.isUsed = true;
}

/** Ends a payment once; money moves only here. */
export function settle(payment: Payment, order: Order | undefined, status: 'CAPTURED' | 'FAILED'): void {
  if (payment.status !== 'PENDING') return;
  const isPaid = order?.isPaid();
  if (status === 'CAPTURED' && isPaid && !payment.cardEnd) return settle(payment, order, 'FAILED');
  payment.status = status;
  if (status === 'CAPTURED') {
    world.charges.push({ orderId: payment.orderId, paymentId: payment.id, amount: payment.amount, method: payment.method, at: isoNow() });
    if (!isPaid) order?.pay(payment.id);
  }
  if (!world.paymentsHeld) publish(`paymentStatus ${payment.id}`, payment.id);
}

/** An order that is gone can't be paid any more, except by a card that is on its way. */
export function closePayments(orderId: string): void {
  for (const payment of Object.values(world.payments)) if (payment.orderId === orderId && !payment.cardEnd) settle(payment, undefined, 'FAILED');
}

/** Ends the cards' payments that have taken their time, whatever has become of their orders. */
export function chargeCards(): void {
  for (const payment of Object.values(world.payments ?? {})) {
    const { cardEnd, startedAt, orderId, owner } = payment;
    if (cardEnd && now() >= startedAt + world.cardTakes) settle(payment, findOrder(orderId, owner), cardEnd);
  }
}

setInterval(chargeCards, 1000).unref();

export const isExpired = ({ status, startedAt }: Payment) => status === 'PENDING' && now() - startedAt > LIFE;
