/*
 * Runs payments against a sandbox through the same GraphQL calls an app makes. Tokens and
 * authentications are written straight into the world, which skips the card form and the challenge
 * page. The first test checks how often a proof or a card can pay, the second what becomes of slow
 * charges when their orders change meanwhile.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox } from '../testing';

/**
 * Both tests share this sandbox, so each prepares the cards and proofs it needs.
 */
const { ask, later, turn, signIn } = sandbox();

type Started = { initializePaymentV2: { paymentInfo: { status: string } | null; errors: { message: string }[] | null } };

test('neither a proof of the card’s owner nor a card for one payment pays twice', async () => {
  const { access_token } = await signIn('9175550101');
  // Only the token named "once" is limited to one payment.
  const token = (id: string) => ({ id, number: '4111111111111111', status: 'VERIFIED', expiryMonth: '12', expiryYear: '2031', isForOnce: id === 'once' });
  const proof = (id: string, tokenId: string) => ({ id, tokenId, amount: 500, status: 'VERIFIED' });
  const authentications = { a: proof('a', 'kept'), b: proof('b', 'kept'), c: proof('c', 'once'), d: proof('d', 'once') };
  await turn('PATCH world', { cardTokens: { kept: token('kept'), once: token('once') }, authentications });
  let orders = 0;
  async function pay(tokenId: string, authenticationId: string) {
    // Each call pays a new order, so a refusal can't come from the order being paid already. The
    // 500 in the id is the price and equals the amount of the proofs.
    const input = { eventId: `demo-500-order${(orders += 1)}`, method: 'CARD', tokenId, authenticationId };
    const document = 'mutation ($input: PaymentInitializeInputV2!) { initializePaymentV2(input: $input) { paymentInfo { status } errors { message } } }';
    const { paymentInfo, errors } = (await ask<Started>(document, { input }, access_token)).data!.initializePaymentV2;
    // Gives the status if the payment started, otherwise the first error's message.
    return paymentInfo?.status ?? errors?.[0].message;
  }
  const used = 'The card’s authentication was used already.';
  // The second payment fails because proof "a" is spent; the third succeeds with the same card and
  // a fresh proof.
  assert.deepEqual([await pay('kept', 'a'), await pay('kept', 'a'), await pay('kept', 'b')], ['CAPTURED', used, 'CAPTURED']);
  // Proof "d" is unused, yet it is refused with the same message, because the card itself was good
  // for one payment.
  assert.deepEqual([await pay('once', 'c'), await pay('once', 'd')], ['CAPTURED', used]);
});

test('a card that takes its time is charged all the same once its order is cancelled or paid otherwise; a declined one isn’t', async () => {
  const { access_token } = await signIn('9175550101');
  const query = async <Data>(document: string, variables: object) => (await ask<Data>(document, variables, access_token)).data!;
  const tokenOf = (id: string, number: string) => ({ id, number, status: 'VERIFIED', expiryMonth: '12', expiryYear: '2031' });
  const cardTokens = { good: tokenOf('good', '4111111111111111'), declined: tokenOf('declined', '5200000000008000') };
  // Charges now take 60 seconds, which leaves time to cancel or pay otherwise.
  await turn('PATCH world', { cardTakes: 60_000, cardTokens });
  const start = async (eventId: string, tokenId?: string) => {
    // Each order gets a proof of its own, as a used one would be refused. Its amount of 500 is
    // above the price of each order here: 350, 200 and 300.
    const authenticationId = `${tokenId} for ${eventId}`;
    await turn('PATCH world', { authentications: { [authenticationId]: { id: authenticationId, tokenId, amount: 500, status: 'VERIFIED' } } });
    const input = { eventId, ...(tokenId ? { method: 'CARD', tokenId, authenticationId } : { method: 'PH_GCASH' }) };
    const document = 'mutation ($input: PaymentInitializeInputV2!) { initializePaymentV2(input: $input) { paymentInfo { id checkoutUrl } } }';
    return (await query<{ initializePaymentV2: { paymentInfo: { id: string; checkoutUrl: string } } }>(document, { input })).initializePaymentV2.paymentInfo;
  };
  const reserve = 'mutation { reserveConsultationEvent(userId: "user-maria", serviceType: on_demand_video_gp, roomCode: "REGULAR_VROOM", reason: "Cough") { _id } }';
  const { _id: eventId } = (await query<{ reserveConsultationEvent: { _id: string } }>(reserve, {})).reserveConsultationEvent;

  // The statuses below follow this order: the consultation, the order also paid by wallet, and the
  // declined card.
  const cards = [await start(eventId, 'good'), await start('demo-200-order1', 'good'), await start('demo-300-order2', 'declined')];
  await query('mutation ($eventId: String!) { cancelConsultationReservation(eventId: $eventId) { _id } }', { eventId });
  // Turns the checkout page's address into that of its Pay button and opens it, as pressing the
  // button would.
  await fetch((await start('demo-200-order1')).checkoutUrl.replace('/checkout/', '/payment/callback/') + '/pay');

  const state = async () => {
    const details = 'query ($paymentId: String!) { paymentDetails(paymentId: $paymentId) { status } }';
    const statuses = [];
    for (const { id } of cards) statuses.push((await query<{ paymentDetails: { status: string } }>(details, { paymentId: id })).paymentDetails.status);
    // Read after the status queries, which bring due charges up to date first.
    const { charges, consultations } = await turn<{ charges: { amount: number }[]; consultations: Record<string, { status: string }> }>('GET world');
    return [statuses, charges.map(({ amount }) => amount), consultations[eventId].status];
  };
  await later(55_000);
  // Before the 60 seconds are over the wallet's 200 is the only charge.
  assert.deepEqual(await state(), [['PENDING', 'PENDING', 'PENDING'], [200], 'patient_cancelled']);
  await later(61_000);
  // The slow cards add 350 for the cancelled consultation and a second 200 for the order the
  // wallet had paid. The declined 300 leaves no charge, and the consultation stays cancelled.
  assert.deepEqual(await state(), [['CAPTURED', 'CAPTURED', 'FAILED'], [200, 350, 200], 'patient_cancelled']);
});
