/*
 * Checks through the running sandbox what lifecycle.ts does to a plan as time passes, and what
 * cancelling one costs. The tests change cards, subscriptions or authentications with PATCH world,
 * and two of them also move the clock. What came of it is then read back from the API and from the
 * list of charges. POST reset lets one test go through two cases.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox } from '../testing';

const { ask, turn, signIn, later } = sandbox();

const MARIA = '9175550101';
const DAY = 24 * 3_600_000;

type Held = { current: { status: { description: string }; expiry: string; retryCount: number }[] };
type World = { charges: { amount: number }[]; subscriptions: Record<string, { planId: number }[]> };

/**
 * Sums up the first plan in one list: status, whether the paid time reaches beyond 19 days, failed
 * tries, and amounts charged. The plan is queried before the world, because subscriptionsOf makes
 * due charges only when it is called.
 */
const held = async () => {
  const { access_token } = await signIn(MARIA);
  const { data } = await ask<Held>('{ current: subscriptionPlansCurrent { status { description } expiry retryCount } }', {}, access_token);
  const [{ status, expiry, retryCount }] = data!.current;
  const { charges } = await turn<World>('GET world');
  return [status.description, Date.parse(expiry) > Date.now() + 19 * DAY, retryCount, charges.map(({ amount }) => amount)];
};

test('a plan renews by its card; without one it is late, suspended, and ends', async () => {
  await later(19 * DAY);
  assert.deepEqual(await held(), ['Active', true, 0, [399]]);
  await turn('POST reset');
  await turn('PATCH world', { cards: { [MARIA]: [] } });
  // The bill fails at expiry and again a day later, which gives the 2. The third failure comes two
  // days after expiry, the suspension three days after it, and the end 30 days after that.
  for (const [day, status, tries] of [[19, 'Active', 2], [22, 'Suspended', 3], [52, 'Cancelled', 3]] as const) {
    await later(day * DAY);
    assert.deepEqual(await held(), [status, false, tries, []]);
  }
});

test('a suspended plan goes on once a card pays; what a voucher gave ends', async () => {
  const { cards, subscriptions } = await turn<World & { cards: object }>('GET world');
  await turn('PATCH world', { cards: { [MARIA]: [] } });
  await later(25 * DAY);
  assert.equal((await held())[0], 'Suspended');
  await turn('PATCH world', { cards });
  // The new period begins when the card is found and not at the old expiry, so there is one charge
  // and the count is back at 0.
  assert.deepEqual(await held(), ['Active', true, 0, [399]]);

  await turn('POST reset');
  // With no nextDate, renew ends the plan before it looks at cards, hence no charge and no tries.
  await turn('PATCH world', { subscriptions: { [MARIA]: [{ ...subscriptions[MARIA][0], nextDate: null }] } });
  await later(25 * DAY);
  assert.deepEqual(await held(), ['Cancelled', false, 0, []]);
});

test('a plan with a fee due ends only once the fee is paid, and once', async () => {
  const { subscriptions } = await turn<World>('GET world');
  await turn('PATCH world', { subscriptions: { [MARIA]: [{ ...subscriptions[MARIA][0], planId: 1 }] } });
  const { access_token } = await signIn(MARIA);
  const cancel = async (more = {}) => {
    const document = 'mutation ($tokenId: String, $authId: String) { subscriptionPlanToCancel(subsId: 5001, tokenId: $tokenId, authId: $authId) { id } }';
    return (await ask(document, more, access_token)).errors?.[0].message ?? 'done';
  };
  assert.equal(await cancel(), 'A pre-termination fee of ₱500.00 is due.');
  const authentications = { a: { id: 'a', tokenId: 'tok-maria-1', amount: 500, status: 'VERIFIED' } };
  await turn('PATCH world', { authentications });
  const paid = { tokenId: 'tok-maria-1', authId: 'a' };
  // The calls run in order, so the second meets a plan that has ended and adds no second 500.
  assert.deepEqual([await cancel(paid), await cancel(paid)], ['done', 'This subscription has ended already.']);
  assert.deepEqual((await turn<World>('GET world')).charges.map(({ amount }) => amount), [500]);
});
