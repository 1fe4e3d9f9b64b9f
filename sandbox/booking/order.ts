/*
 * Offers consultations to the payment code as orders. The registered lookup answers with an order
 * for the caller's own consultation, or undefined. Pricing stores its lines on the event and
 * paying hands those same lines on, so call price before pay if discounts are to count.
 */
import { type Discounts, sells } from '../payments/orders';
import { isoNow, world } from '../world';
import { pay } from './course';
import { priceLines, totalOf } from './prices';
import type { Consultation } from './world';

const linesFor = (event: Consultation, { pwdDiscount, seniorDiscount, promoDiscount, tokenId = '' }: Discounts) =>
  priceLines(event, {
    pwdId: pwdDiscount?.id,
    seniorCitizenId: seniorDiscount?.id,
    voucherCode: promoDiscount?.promoCode,
    bin: world.cardTokens[tokenId]?.number.slice(0, 6),
  });

/** A specialist may accept before the payment, too. */
export const payable = ['reserved', 'doctor_accepted_ondemand'];

/** Consultations are paid for once reserved, and until their time has run out. */
sells((id, number) => {
  const event = world.consultations[id];
  // A paid event still yields an order, so that isPaid can answer for it.
  if (event?.owner !== number || !(event.paid || payable.includes(event.status))) return undefined;
  return {
    id,
    transactionId: event.transactionId,
    serviceType: event.service,
    price: (discounts) => totalOf((event.quoted = linesFor(event, discounts))),
    isPaid: () => Boolean(event.paid),
    pay(paymentId) {
      const { method, amount } = world.payments[paymentId];
      // Without an earlier quote the lines are priced with no discounts.
      pay(event, { paymentId, method, amount, at: isoNow(), lines: event.quoted ?? priceLines(event, {}) });
    },
  };
});
