import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox } from '../testing';

const { ask, turn, signIn } = sandbox();

type Started = { initializePaymentV2: { paymentInfo: { status: string } | null; errors: { message: string }[] | null } };

test('neither a proof of the card’s owner nor a card for one payment pays twice', async () => {
  const { access_token } = await signIn('9175550101');
  const token = (id: string) => ({ id, number: '4111111111111111', status: 'VERIFIED', expiryMonth: '12', expiryYear: '2031', isForOnce: id === 'once' });
  const proof = (id: string, tokenId: string) => ({ id, tokenId, amount: 500, status: 'VERIFIED' });
  const authentications = { a: proof('a', 'kept'), b: proof('b', 'kept'), c: proof('c', 'once'), d: proof('d', 'once') };
  await turn('PATCH world', { cardTokens: { kept: token('kept'), once: token('once') }, authentications });
  let orders = 0;
  async function pay(tokenId: string, authenticationId: string) {
    const input = { eventId: `demo-500-order${(orders += 1)}`, method: 'CARD', tokenId, authenticationId };
    const document = 'mutation ($input: PaymentInitializeInputV2!) { initializePaymentV2(input: $input) { paymentInfo { status } errors { message } } }';
    const { paymentInfo, errors } = (await ask<Started>(document, { input }, access_token)).data!.initializePaymentV2;
    return paymentInfo?.status ?? errors?.[0].message;
  }
  const used = 'The card’s authentication was used already.';
  assert.deepEqual([await pay('kept', 'a'), await pay('kept', 'a'), await pay('kept', 'b')], ['CAPTURED', used, 'CAPTURED']);
  assert.deepEqual([await pay('once', 'c'), await pay('once', 'd')], ['CAPTURED', used]);
});
