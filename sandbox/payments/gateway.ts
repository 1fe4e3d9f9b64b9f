// The card gateway and the wallets' pages. They answer under an origin of their own, as in life.
import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import { Refusal, Reply, route } from '../area';
import { world } from '../world';
import { brandOf, isCardNumber, mask, outcomeOf } from './cards';
import { findOrder } from './orders';
import { paymentPage } from './pages';
import { isExpired, settle } from './start';
import type { Authentication, Token } from './world';

/**
 * The number is only required to be a string here, since the route answers a bad one in the
 * gateway's own error form. The route doesn't read card_cvn, should_authenticate or amount.
 */
const cardDetails = z.object({
  card_number: z.string(),
  card_exp_month: z.string().regex(/^(0[1-9]|1[0-2])$/),
  card_exp_year: z.string().regex(/^20\d\d$/),
  card_cvn: z.string().regex(/^\d{3,4}$/),
  is_multiple_use: z.boolean(),
  should_authenticate: z.boolean(),
  amount: z.number().min(0),
});

const authenticationRequest = z.object({ amount: z.number().min(0), currency: z.literal('PHP'), token_id: z.string() });

/**
 * Returned by the routes, not thrown, unlike Refusal.
 */
const refuse = (error: { error_code: string; message: string }) => new Reply(JSON.stringify(error), 'application/json', 400);

/**
 * The full number stays in the world and only its mask is sent. The page's address is included
 * just when a challenge has to be answered first.
 */
function tokenRecord({ id, number, status, expiryMonth, expiryYear }: Token, page?: string) {
  return {
    id,
    status,
    masked_card_number: mask(number),
    card_info: { brand: brandOf(number) },
    card_expiration_month: expiryMonth,
    card_expiration_year: expiryYear,
    ...(page && { payer_authentication_url: page }),
  };
}

/** As the challenge page reports it. Readers take the brand and the number from different places. */
function authenticationRecord({ id, tokenId, status }: Authentication) {
  const { number } = world.cardTokens[tokenId];
  const [masked_card_number, brand] = [mask(number), brandOf(number)];
  const failure = status === 'FAILED' && { failure_reason: 'AUTHENTICATION_FAILED' };
  return { id, status, masked_card_number, card_info: { brand }, metadata: { brand, masked_card_number }, ...failure };
}

function authentication(id: string): Authentication {
  const found = world.authentications[id];
  if (!found) throw new Refusal('There is no such authentication.', 404);
  return found;
}

export const gatewayRoutes = [
  route('POST /tokens', cardDetails, ({ body, origin }) => {
    const number = body.card_number;
    const outcome = outcomeOf(number);
    // Comes before the outcome's refusal, so a number with a wrong check digit gets
    // VALIDATION_ERROR, whereas the refused test cards pass this check and get their own codes.
    if (!isCardNumber(number)) return refuse({ error_code: 'VALIDATION_ERROR', message: 'The card number is not valid.' });
    if (outcome.refused) return refuse(outcome.refused);
    const id = `tok-${randomUUID()}`;
    const status = outcome.token ?? 'VERIFIED';
    const token: Token = { id, number, status, expiryMonth: body.card_exp_month, expiryYear: body.card_exp_year, isForOnce: !body.is_multiple_use };
    world.cardTokens[id] = token;
    // A token that failed is answered here as well, as an ordinary record with the status FAILED
    // and not as an error.
    if (status !== 'IN_REVIEW') return tokenRecord(token);
    const question = `auth-${randomUUID()}`;
    // The amount 0 makes the challenge page speak of the card instead of a payment and leave out
    // the amount row.
    world.authentications[question] = { id: question, tokenId: id, amount: 0, status: 'IN_REVIEW' };
    return tokenRecord(token, `${origin}/3ds/${question}`);
  }),
  route('POST /authentications', authenticationRequest, ({ body, origin }) => {
    const token = world.cardTokens[body.token_id];
    if (!token) return refuse({ error_code: 'TOKEN_NOT_FOUND', message: 'There is no such card.' });
    const id = `auth-${randomUUID()}`;
    // Cards with no authentication outcome of their own go to the challenge: 4111111111111111 is
    // verified at once, 4000000000001000 has to answer the page.
    const status = outcomeOf(token.number).authentication ?? 'IN_REVIEW';
    world.authentications[id] = { id, tokenId: token.id, amount: body.amount, status };
    return { id, status, ...(status === 'IN_REVIEW' && { payer_authentication_url: `${origin}/3ds/${id}` }) };
  }),

  route('GET /3ds/:id', undefined, ({ params }) => {
    const { amount, tokenId, status } = authentication(params.id);
    const card = `${brandOf(world.cardTokens[tokenId].number)} ending in ${world.cardTokens[tokenId].number.slice(-4)}`;
    const title = 'Confirm it is you';
    // An answered question offers no buttons again.
    if (status !== 'IN_REVIEW') return paymentPage({ brand: 'bank', title, text: 'This question has been answered.' });
    return paymentPage({
      brand: 'bank',
      title,
      text: `Your bank asks you to confirm this ${amount > 0 ? 'payment' : 'card'}.`,
      rows: [['Card', card], ...(amount > 0 ? [['Amount', `₱${amount.toFixed(2)}`] as const] : [])],
      answers: { Pay: `/3ds/${params.id}/pay`, Fail: `/3ds/${params.id}/fail`, Leave: `/3ds/${params.id}/leave` },
    });
  }),
  route('GET /3ds/:id/:answer', undefined, ({ params }) => {
    const found = authentication(params.id);
    // Returns before anything is changed and without a report, so the question stays open and can
    // still be answered.
    if (params.answer === 'leave') return paymentPage({ brand: 'bank', title: 'Nothing was confirmed', text: 'You can close this page.' });
    // The first answer counts. Opening the other button's address afterwards shows and reports the
    // same result again.
    if (found.status === 'IN_REVIEW') {
      // Verified takes both the Pay button and a card without a challenge outcome:
      // 5200000000007002 fails even when Pay is pressed. Any answer other than "pay" fails too.
      found.status = params.answer === 'pay' && !outcomeOf(world.cardTokens[found.tokenId].number).challenge ? 'VERIFIED' : 'FAILED';
      const token = world.cardTokens[found.tokenId];
      // A token that was waiting since the card was entered follows the answer. One that is
      // VERIFIED already keeps its status, even if the proof for a single payment fails.
      if (token.status === 'IN_REVIEW') token.status = found.status;
    }
    const title = found.status === 'VERIFIED' ? 'Thank you' : 'The confirmation failed';
    // Sent after a failure too, then with a failure_reason.
    return paymentPage({ brand: 'bank', title, text: 'You can go back to VeloraMD.', report: authenticationRecord(found) });
  }),

  route('GET /checkout/:id', undefined, ({ params }) => {
    const payment = world.payments[params.id];
    if (!payment) throw new Refusal('There is no such payment.', 404);
    const { method: brand, amount, status } = payment;
    // A payment that was settled or has expired gets a page without buttons.
    if (status !== 'PENDING' || isExpired(payment)) return paymentPage({ brand, title: 'This payment has ended', text: 'You can go back to VeloraMD.' });
    return paymentPage({
      brand,
      title: 'Pay VeloraMD',
      text: 'Check the amount before you pay.',
      rows: [
        ['Amount', `₱${amount.toFixed(2)}`],
        ['Reference', payment.transactionId],
      ],
      answers: { Pay: `/payment/callback/${params.id}/pay`, Fail: `/payment/callback/${params.id}/fail`, Leave: `/payment/callback/${params.id}/leave` },
    });
  }),
  route('GET /payment/callback/:id/:answer', undefined, ({ params }) => {
    const payment = world.payments[params.id];
    if (!payment) throw new Refusal('There is no such payment.', 404);
    // Leaving skips settle, so the payment stays as it was and its checkout page can be opened
    // again until it expires. Any answer but "pay" and "leave" counts as a failure.
    if (params.answer !== 'leave') settle(payment, findOrder(payment.orderId, payment.owner), params.answer === 'pay' ? 'CAPTURED' : 'FAILED');
    // Chosen by the payment's status after settle, not by the button that was pressed.
    const titles = { PENDING: 'Nothing was paid', CAPTURED: 'Paid', FAILED: 'The payment failed' };
    return paymentPage({ brand: payment.method, title: titles[payment.status], text: 'You can go back to VeloraMD.' });
  }),
];
