import { client } from '../client';
import { paymentOf, readEvent } from '../consultations/standing';
import { waitingConsultations } from '../consultations/waiting';
import { Refused, Unanswered } from '../failure';
import * as orders from '../orders/lookForOrder';
import { type FoundPayment, type Outcome, readPayment } from '../payments/readPayment';
import * as packages from '../plans/packages';
import { LockStore } from '../../stores/LockStore';
import { markConsultationRead, markDeclined, markRead } from './markRead';
import { type Order, type Purchase, type Started, startedPurchases } from './startedPurchases';
import { findBesides, findEarlierPurchase, unread } from './tell';

// Jest hoists these calls above the imports, so the modules under test get the mocks as well.
// `query` answers nothing by itself: `signIn` or the test has to say what comes back.
jest.mock('../client', () => ({ client: { query: jest.fn() } }));
jest.mock('../orders/lookForOrder');
jest.mock('../plans/packages');
// Node's own generator stands in for the native module, which Jest can't run. It is fetched inside
// the factory, as a hoisted factory can't use the imports of its file.
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID }));

// Just the two reads are replaced. The rules on a status, such as `hasTakenPlace` and
// `isConsultationOver`, come from the real modules, so the statuses in the tests below have to be
// real ones.
jest.mock('../consultations/standing', () => ({ ...jest.requireActual('../consultations/standing'), readEvent: jest.fn(), paymentOf: jest.fn() }));

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const start = Date.now();
let now = start;
// Time stands still unless a test moves `now`, which makes ages exact to the millisecond. The spy
// covers `Date.now()` alone: a bare `new Date()` would still give the real time.
jest.spyOn(Date, 'now').mockImplementation(() => now);

/**
 * Entries belong to whoever is signed in, so this also decides which of them `own` gives. It
 * replaces whatever `query` answered before, for every query: a test that sets its own answers
 * must include the user again if that is still asked for.
 */
const signIn = (_id: string) => jest.mocked(client.query).mockResolvedValue({ data: { fetchUserDataV2: { _id } } } as never);

/**
 * The module is mocked as a whole, which would leave `linesIn` returning undefined. The real one
 * is needed to match the medicines of an order to the lines of an entry.
 */
const { linesIn } = jest.requireActual<typeof orders>('../orders/lookForOrder');

/** What the backend holds: each payment's outcome, and the lines of each order. */
const told: { payments: Record<string, Outcome | 'no answer'>; orders: Record<string, string[]>; withdrawn: string[] } = { payments: {}, orders: {}, withdrawn: [] };

// Keeps to what `judgeOrder` relies on: the purchase's own payment, or null where the backend
// knows of none, and the orders that may answer for its lines.
jest.mocked(orders.lookForOrder).mockImplementation(async ({ transactionId = '', lines, before }) => {
  const outcome = told.payments[transactionId];
  // A failed look isn't the same as a null payment. Null is a verdict for `byPayment`, pending at
  // first and unclear later; an error leaves the entry without any verdict.
  if (outcome === 'no answer') throw new Error('No answer');
  // Its content doesn't matter here, but it must be there: without `created`, `judgeOrder` gives
  // no result of the kind "medicines", and `numbers` would find no transaction.
  const created = { amountToRefund: 0 } as never;
  const payment: FoundPayment | null = outcome ? { paymentId: transactionId, outcome } : null;
  // A captured payment answers for all lines it was begun for, whatever `told.orders` holds, and
  // no other orders are looked at.
  if (outcome === 'captured') return { payment, placed: [{ id: transactionId, lines: lines.map(({ id }) => id), transactionId, created, isWithdrawn: told.withdrawn.includes(transactionId) }] };
  // Orders that were there when the purchase began can't have come of it.
  const news = Object.entries(told.orders).filter(([id]) => !before?.includes(id));
  return { payment, placed: news.map(([id, all]) => ({ id, lines: linesIn(undefined, all.map((sku) => ({ sku: { _id: sku }, quantity: 1 })), lines), transactionId: id, created, isWithdrawn: told.withdrawn.includes(id) })) };
});

/**
 * A line and its medicine share one id here, so `order('a')` is line a with medicine a. Tests
 * where two lines hold the same medicine give their own lines. With `before` empty, each order in
 * `told` counts as new.
 */
const order = (...ids: string[]): Order => ({ kind: 'medicines', digest: '', lines: ids.map((id) => ({ id, sku: id, quantity: 1 })), before: [] });

/** By wallet, where its transaction is named; else by a card whose start got no answer. */
async function begin(purchase: Order, transactionId?: string) {
  const id = await startedPurchases.add({ ...purchase, method: transactionId ? 'PH_GCASH' : 'CARD', amount: 100 });
  // Without a transaction the entry stays as it is after a start that got no answer: the look
  // finds no payment, and only its age tells whether one may still come.
  if (transactionId) await startedPurchases.note(id, { transactionId });
  return id;
}

/**
 * A result without a transaction gives false instead of being dropped, so that an unexpected one
 * breaks the comparison.
 */
const numbers = async () => (await unread()).results.map(({ result }) => 'transactionId' in result && result.transactionId);
const readDeclined = async (id: string) => markDeclined((await startedPurchases.own()).find((one) => one.id === id)!);
const left = async () => (await startedPurchases.own()).length;

beforeEach(async () => {
  now = start;
  // The mock of `lookForOrder` holds on to this very object, so its fields are replaced and not
  // the object.
  Object.assign(told, { payments: {}, orders: {}, withdrawn: [] });
  await startedPurchases.change(() => []);
  // This also ends the answers that an earlier test gave to `query`. Those of `readEvent` and
  // `paymentOf` stay, so each test of a consultation sets them itself.
  signIn('maria');
});

// The open page `own` is for a and b, while the order `other` holds only a. Wanting both gives
// "partly", wanting a finds it bought. Wanting b finds nothing ordered, so the page decides: it is
// pending, with the change "more", as paying it would buy a besides.
test.each([
  ['both, of which one was ordered', ['a', 'b'], { is: 'partly', ordered: ['a'] }],
  ['that one', ['a'], { is: 'bought', result: { transactionId: 'other' } }],
  ['the other, which the open page would buy with both', ['b'], { is: 'pending', payment: { outcome: 'page', change: 'more' } }],
  ['something else', ['c'], null],
])('an order answers for its own lines: whoever wants %s', async (_, wanted, verdict) => {
  await begin(order('a', 'b'), 'own');
  Object.assign(told, { payments: { own: 'page' }, orders: { other: ['a'] } });
  const earlier = await findEarlierPurchase(order(...wanted));
  // `toMatchObject` doesn't accept null as what is expected, so that case needs its own check.
  if (verdict) expect(earlier).toMatchObject(verdict);
  else expect(earlier).toBeNull();
});

// The one ordered medicine fits either line. `judgeOrder` sorts the wanted lines last, so whoever
// wants only `one` has the order put down to `two`, and the other way round: both stay pending.
// Where both are wanted the sort changes nothing, and the first line takes it.
test.each([
  [['one', 'two'], { is: 'partly', ordered: ['one'] }],
  [['one'], { is: 'pending' }],
  [['two'], { is: 'pending' }],
])('of two lines with the same medicine another phone has ordered one: whoever wants %j', async (wanted, verdict) => {
  const twins = (...ids: string[]): Order => ({ ...order(), lines: ids.map((id) => ({ id, sku: 'a', quantity: 1 })) });
  await begin(twins('one', 'two'), 'own');
  Object.assign(told, { payments: { own: 'page' }, orders: { other: ['a'] } });
  expect(await findEarlierPurchase(twins(...wanted))).toMatchObject(verdict);
});

// The digest alone tells that something has changed, and `goods` whether that touches what is
// delivered or where. With the digest changed and `goods` the same it is only the "discount"; with
// both changed it is the "order".
test.each<[string, Partial<Order>, string | undefined]>([
  ['the lines in another order', { lines: order('b', 'a').lines }, undefined],
  ['an ID or a code', { digest: 'other' }, 'discount'],
  ['the address', { digest: 'other', goods: 'other' }, 'order'],
  ['a quantity', { lines: order('a', 'b').lines.map((line) => ({ ...line, quantity: 2 })) }, 'order'],
  ['one more medicine', { lines: order('a', 'b', 'c').lines }, 'order'],
  ['one medicine less', { lines: order('a').lines }, 'more'],
])('whoever comes back with %s has changed: %s', async (_, news, change) => {
  told.payments.own = 'page';
  const begun = { ...order('a', 'b'), goods: 'here' };
  await begin(begun, 'own');
  expect((await findEarlierPurchase({ ...begun, ...news }))?.payment.change).toBe(change);
});

test('of several open payments, the one for just what is wanted is asked about', async () => {
  Object.assign(told.payments, { own: 'page', other: 'page' });
  await begin({ ...order('a'), goods: 'here' }, 'own');
  await begin({ ...order('a'), goods: 'there' }, 'other');
  // The other payment was added later and has the same line, but its `goods` differ. Were the
  // latest simply taken, a change would be reported here.
  expect(await findEarlierPurchase({ ...order('a'), goods: 'here' })).toMatchObject({ payment: { change: undefined } });
});

test('of an entry of an earlier version nobody knows whether the address has changed: the cheaper payment is advised', async () => {
  told.payments.own = 'page';
  // This entry has no `goods`. With them, a new digest and new goods would give "order", as in the
  // table above; without them there is nothing to compare, and the answer is "discount".
  await begin(order('a'), 'own');
  expect((await findEarlierPurchase({ ...order('a'), digest: 'other', goods: 'there' }))?.payment.change).toBe('discount');
});

test('a start that may still be answered isn’t given up since a part of it was ordered elsewhere', async () => {
  await begin(order('a', 'b'));
  told.orders.other = ['a'];
  // `judgeOrder` already finds a ordered and says "partly". That is held back during the first
  // minute, since the start may yet bring a payment for both lines.
  expect((await findEarlierPurchase(order('a', 'b')))?.payment.outcome).toBe('awaited');
  now += 60_000;
  expect(await findEarlierPurchase(order('a', 'b'))).toMatchObject({ is: 'partly', ordered: ['a'] });
});

test('once a purchase is read, what was begun besides is told only for money of its own', async () => {
  await begin(order('a', 'b'), 'left');
  await begin(order('a'));
  await begin({ ...order(), lines: [{ id: 'removed', sku: 'a', quantity: 1 }] });
  const paid = await begin(order('a'), 'paid');
  Object.assign(told, { payments: { left: 'page', paid: 'captured' }, orders: { paid: ['a'] } });
  // The order `paid` holds medicine a, so it answers for three entries: its own, the unanswered
  // card and the line `removed`, which has the same medicine. The entry `left` also wanted b, so
  // it is only "partly" bought and has no receipt.
  expect(await numbers()).toEqual(['paid', 'paid', 'paid']);
  await markRead(paid, 'paid');
  expect(await numbers()).toEqual([]);
  // Now its own payment went through, which no receipt has told yet. So it is news, although a was
  // read of before.
  told.payments.left = 'captured';
  expect(await numbers()).toEqual(['left']);
  told.payments.left = 'refused';
});

test.each([
  ['a second page', 'second'],
  ['a card whose start never arrives', undefined],
])('a page that was left is paid after “Pay again” by %s: that is told, and once', async (_, second) => {
  const first = await begin(order('a'), 'first');
  // Without a name for the transaction this becomes a card with no payment to look up. Like the
  // second page, it still finds the order `first` through its medicine.
  await begin(order('a'), second);
  Object.assign(told, { payments: { first: 'captured', second: 'page' }, orders: { first: ['a'] } });
  // Both entries find that order. It must be told as the one whose own payment made it; otherwise
  // the receipt would be marked as read on the wrong entry.
  expect(await findEarlierPurchase(order('a'))).toMatchObject({ is: 'bought', id: first });
  expect((await unread()).results[0].id).toBe(first);
  await markRead(first, 'first');
  expect(await numbers()).toEqual([]);
});

// The last column counts the entries that remain. An order withdrawn under the entry's own
// transaction gives "nothing", and `judge` removes the entry. One from another phone is merely
// left out, so the open page here still counts and stays pending.
test.each<[string, Outcome, string, number]>([
  ['was paid', 'captured', 'own', 0],
  ['was paid, and the money is on its way back', 'inDoubt', 'own', 0],
  ['another phone has made, while the page here can still be paid', 'page', 'other', 1],
])('an order that is withdrawn has bought nothing, and leaves nothing to read: one that %s', async (_, outcome, id, kept) => {
  await begin(order('a'), 'own');
  Object.assign(told, { payments: { own: outcome }, orders: { [id]: ['a'] }, withdrawn: [id] });
  expect((await findEarlierPurchase(order('a')))?.is).toBe(kept ? 'pending' : undefined);
  // The order matters: `numbers` has the entries judged, which may remove some, and only then are
  // they counted.
  expect([await numbers(), await left()]).toEqual([[], kept]);
});

test('of two orders of one medicine both are told, though the answer of the first got lost', async () => {
  await begin(order('a'));
  const second = await begin({ ...order(), lines: [{ id: 'anew', sku: 'a', quantity: 1 }] }, 'second');
  Object.assign(told, { payments: { second: 'captured' }, orders: { second: ['a'], first: ['a'] } });
  // The unanswered entry could be given either order. Once `second` is read, it must no longer
  // stand for that entry, or the order `first` would never be told.
  expect((await numbers())[0]).toBe('second');
  await markRead(second, 'second');
  expect(await numbers()).toEqual(['first']);
});

// At two days `byPayment` turns an open page or one that ran out into "nothing", which removes the
// entry. Captured comes before age and is told. A look that fails brings no verdict, so the entry
// waits for the next one.
test.each([
  ['captured', 1, 1],
  ['no answer', 0, 1],
  ['page', 0, 0],
  ['pageOver', 0, 0],
] as const)('after a day the backend is asked once more about a payment: %s', async (outcome, results, kept) => {
  await begin(order('a'), 'own');
  signIn('jose');
  await begin(order('his'), 'his');
  now += 2 * DAY;
  // His entry is two days old as well, yet nobody has asked about it: age alone removes nothing.
  expect(await left()).toBe(1);
  signIn('maria');
  told.payments.own = outcome;
  expect([(await unread()).results.length, await left()]).toEqual([results, kept]);
});

test('nobody is asked any more about a page that ran out, an hour after this phone began its payment', async () => {
  await startedPurchases.note(await begin(order('a'), 'own'), { paymentId: 'own' });
  jest.mocked(client.query).mockResolvedValue({ data: { paymentDetails: { status: 'PENDING', isExpired: true, method: 'PH_GCASH' } } } as never);
  // The second payment belongs to no entry here, so there is no start to reckon its hour from, and
  // it never counts as long over. The first is at 50 minutes and then at 70.
  const long = async () => [(await readPayment('own')).isLongOver, (await readPayment('other phone’s')).isLongOver];
  now += 50 * 60_000;
  expect(await long()).toEqual([false, false]);
  now += 20 * 60_000;
  expect(await long()).toEqual([true, false]);
});

test('a payment that the backend won’t speak of may still go through', async () => {
  jest.mocked(client.query).mockRejectedValue(new Refused());
  // A refusal to answer is no refused payment. As "refused" it could end the entry while the money
  // is still on its way; in doubt, it stays pending until the entry is a day old.
  expect((await readPayment('own')).outcome).toBe('inDoubt');
});

/** By card. Gives its entry. */
async function pay(lines: string[], transactionId: string, is: Outcome, method = 'CARD') {
  // Unlike `begin`, this names a transaction for cards too, so that a card can have an outcome
  // such as "refused".
  told.payments[transactionId] = is;
  const id = await startedPurchases.add({ ...order(...lines), method, amount: 100 });
  await startedPurchases.note(id, { transactionId });
  return id;
}
/** The same, and its receipt was read. */
const buy = async (lines: string[], transactionId: string) => markRead(await pay(lines, transactionId, 'captured'), transactionId);
const declined = () => pay(['a', 'b'], 'own', 'refused');
const wait = (ms: number) => void (now += ms);

// The number is how many declined payments are told. A refused card is "declined" at any age,
// since `byPayment` asks that before `isOld`, so three days change nothing. A wallet's refused
// page isn't expected and gives "nothing". The same lines being paid silence it, but an open page
// does so only for a while: after six minutes it is told again. Buying a part isn't enough, while
// two orders that together hold a and b are.
test.each<[string, number, () => unknown]>([
  ['nobody was there', 1, declined],
  ['the app was opened again only days later', 1, async () => [await declined(), wait(3 * DAY)]],
  ['it was no card, but a wallet’s page', 0, () => pay(['a'], 'own', 'refused', 'PH_GCASH')],
  ['the same is being paid', 0, async () => [await declined(), await pay(['a'], 'other', 'awaited')]],
  ['the same was begun on a wallet’s page', 0, async () => [await declined(), await pay(['a'], 'other', 'page', 'PH_GCASH')]],
  ['that page was left', 1, async () => [await declined(), await pay(['a'], 'other', 'page', 'PH_GCASH'), wait(6 * 60_000)]],
  ['the same has failed again', 2, async () => [await declined(), await declined()]],
  ['the same was paid since, and its pharmacy takes its time', 0, async () => [await declined(), await pay(['a', 'b'], 'other', 'captured')]],
  ['all of it was bought since', 0, async () => [await declined(), await buy(['a', 'b', 'c'], 'other')]],
  ['all of it was bought since, in two orders', 0, async () => [await declined(), await buy(['a'], 'other'), await buy(['b'], 'third')]],
  ['a part of it was bought since', 1, async () => [await declined(), await buy(['a'], 'other')]],
  ['a part of it has failed before their eyes', 1, async () => [await declined(), await readDeclined(await pay(['a'], 'other', 'refused'))]],
  ['another phone has ordered the same', 0, async () => [await declined(), (told.orders.elsewhere = ['a', 'b'])]],
  ['another phone has ordered something else', 1, async () => [await declined(), (told.orders.elsewhere = ['c'])]],
])('whoever didn’t see that their card was declined hears of it: %s', async (_, count, happens) => {
  await happens();
  const news = (await unread()).results.filter(({ result }) => result.kind === 'declined');
  expect(news).toHaveLength(count);
  if (!news[0]) return;
  // The next checkout isn't held up by it.
  expect(await findEarlierPurchase(order('b'))).toBeNull();
  await readDeclined(news[0].id);
  // Reading one is enough for all that were declined for the same lines: where it failed twice,
  // both were told and one reading ends both.
  expect((await unread()).results.filter(({ result }) => result.kind === 'declined')).toEqual([]);
});

test('of two orders of the same medicine, put into the cart anew, the second is declined: that is told once the first was read', async () => {
  const payFor = async (line: string) => {
    // Gives the two entries different times of their start, as the clock doesn't move by itself.
    wait(1000);
    const id = await startedPurchases.add({ ...order(), lines: [{ id: line, sku: 'a', quantity: 1 }], method: 'CARD', amount: 100 });
    await startedPurchases.note(id, { transactionId: line });
    return id;
  };
  const [first, second] = [await payFor('first'), await payFor('second')];
  Object.assign(told, { payments: { first: 'captured', second: 'refused' }, orders: { first: ['a'] } });
  // The order `first` holds the same medicine, so for now it answers for the second entry as well
  // and hides that its card was refused. Once it is read, it is used up, and the second is judged
  // by its own payment.
  expect((await unread()).results.map(({ id }) => id)).toEqual([first]);
  await markRead(first, 'first');
  expect((await unread()).results).toMatchObject([{ id: second, result: { kind: 'declined' } }]);
});

const plan = (id: number) => ({ kind: 'subscribe', plan: id }) as const;

// The last columns are the outcome, the age at the look and how it stands; undefined there means
// that it isn't listed. Only what `isExpected` allows is listed, so a wallet and an amount of 0
// are left out even when captured or awaited. A card in doubt is "moving" at 20 hours and gone at
// 24.
test.each<[string, Purchase, { method?: string; amount?: number } & Pick<Started, 'transactionId' | 'isHeard'>, Outcome | 'no answer' | undefined, number, string | undefined]>([
  ['a card that is being charged', order('a'), { transactionId: 'own' }, 'awaited', 0, 'moving'],
  ['a card that nobody has settled for hours', order('a'), { transactionId: 'own' }, 'inDoubt', 20 * HOUR, 'moving'],
  ['the same after a day', order('a'), { transactionId: 'own' }, 'inDoubt', DAY, undefined],
  ['a card that was declined', order('a'), { transactionId: 'own' }, 'refused', 0, 'failed'],
  ['a card that has paid, and nobody has read that', order('a'), { transactionId: 'own' }, 'captured', 0, 'paid'],
  ['the same, once they were told that it is paid', order('a'), { transactionId: 'own', isHeard: true }, 'captured', 0, 'quiet'],
  ['a card’s payment that can’t be looked up', order('a'), { transactionId: 'own' }, 'no answer', 0, 'moving'],
  ['a start that may still be answered', plan(7), {}, undefined, 0, 'moving'],
  ['a start that nobody will answer any more', plan(7), {}, undefined, 61_000, 'quiet'],
  ['a wallet’s page that was left', order('a'), { method: 'PH_GCASH', transactionId: 'own' }, 'page', 0, undefined],
  ['a wallet that tells of its money late', order('a'), { method: 'PH_GCASH', transactionId: 'own' }, 'captured', 0, undefined],
  ['what costs nothing', order('a'), { amount: 0, transactionId: 'own' }, 'awaited', 0, undefined],
])('whoever pays for something else hears of %s', async (_, purchase, { transactionId, ...how }, outcome, age, stands) => {
  if (outcome) told.payments.own = outcome;
  // `how` comes last, so that a row can replace the card or the amount.
  const id = await startedPurchases.add({ method: 'CARD', amount: 100, ...purchase, ...how });
  await startedPurchases.note(id, { transactionId });
  now += age;
  // `Date` is left alone, as faking it would put another clock in place of `now`.
  jest.useFakeTimers({ doNotFake: ['Date'] });
  // Not awaited yet: what it waits for by a timer only comes once the timers are moved on, so
  // awaiting here would hang.
  const besides = findBesides();
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect((await besides).map((one) => one.stands)).toEqual(stands ? [stands] : []);
});

test('nobody is sold two plans: whoever wants another one waits for the first, and gets that', async () => {
  const held = (...ids: number[]) => ids.map((id) => ({ id, subscriptionPlan: { id } }));
  const answer = { fetchUserDataV2: { _id: 'maria' }, subscriptionPlansCurrent: held() };
  // The answer is one object that is read anew at each query, so giving it other plans below
  // changes what the backend says from then on. It holds the user, too, since this replaces the
  // answer of `signIn`.
  jest.mocked(client.query).mockImplementation((async () => ({ data: answer })) as never);
  expect(await findEarlierPurchase(plan(8))).toBeNull();
  await startedPurchases.add({ ...plan(7), method: 'CARD', amount: 100 });
  // A plan that was begun holds up any other, not just the same one: 7 may still come while 8 is
  // wanted.
  expect((await findEarlierPurchase(plan(8)))?.payment.outcome).toBe('awaited');
  answer.subscriptionPlansCurrent = held(7);
  expect(await findEarlierPurchase(plan(8))).toMatchObject({ is: 'bought', result: { plan: { id: 7 } } });
  // Another phone may have bought just that.
  answer.subscriptionPlansCurrent = held(8);
  expect(await findEarlierPurchase(plan(8))).toMatchObject({ is: 'bought', result: { plan: { id: 8 } } });
});

test('Home goes on looking for money after a wallet’s page is over, for an hour', async () => {
  await begin(order('a'), 'own');
  told.payments.own = 'pageOver';
  const looks = [];
  // The steps add up: the looks are at 20 and at 70 minutes. `byPayment` gives "pending" for a
  // page that is over while the entry is recent, and "unclear" after that, which no longer keeps
  // Home looking.
  for (const minutes of [20, 50]) {
    now += minutes * 60_000;
    looks.push((await unread()).isOpen);
  }
  expect(looks).toEqual([true, false]);
});

test.each([
  ['got lost at once', new Unanswered(), 30_000],
  ['may still come', undefined, 60_000],
])('nobody orders again as long as the answer of a start may bring a payment: it %s', async (_, failure, until) => {
  // Goes on once the start is under way, by when the entry must be there. `begin` itself isn't
  // awaited: in the second case its start never settles, and in the first it fails, which is
  // caught here.
  await new Promise<void>((sent) => {
    const start = () => (sent(), failure ? Promise.reject(failure) : new Promise<void>(() => {}));
    void startedPurchases.begin({ ...order('a'), method: 'CARD', amount: 100 }, start, async () => false).catch(() => {});
  });
  // Looks a second before the limit and a second after it: at 29 and 31 seconds for a lost answer,
  // at 59 and 61 for one that may still come.
  now += until - 1000;
  expect((await findEarlierPurchase(order('a')))?.payment.outcome).toBe('awaited');
  now += 2000;
  expect((await findEarlierPurchase(order('a')))?.payment.outcome).toBe('inDoubt');
});

test('a clock that was ahead neither ends an entry nor keeps it in doubt', async () => {
  now += 30 * DAY;
  await begin(order('a'));
  // The entry now begins 30 days in the future. Taken as it stands, its age would be negative, and
  // it would pass for a fresh start during all that time. A minute after the first look has to be
  // enough.
  now = start;
  expect((await findEarlierPurchase(order('a')))?.payment.outcome).toBe('awaited');
  now += 60_000;
  expect((await findEarlierPurchase(order('a')))?.payment.outcome).toBe('inDoubt');
});

test.each(['first', 'second'])('of two payments for a package the %s goes through: it is told once, also when the other fails later', async (paid) => {
  const plan = { kind: 'package', plan: 'CONCIERGE', digest: '' } as const;
  const by = { method: 'PH_GCASH', amount: 200 };
  const ids: Record<string, string> = {};
  for (const paymentId of ['first', 'second']) {
    ids[paymentId] = await startedPurchases.add({ ...plan, ...by });
    await startedPurchases.note(ids[paymentId], { paymentId });
  }
  // The computed key comes last and so replaces "page" for the one that is paid.
  const outcomes: Record<string, Outcome> = { first: 'page', second: 'page', [paid]: 'captured' };
  jest.mocked(packages.readEnd).mockResolvedValue('2026-02-01');
  // The package counts as new unless the entry already knows this end date. So the payment that is
  // still open finds it there, too, and the verdicts of both entries are "bought".
  jest.mocked(packages.lookForPackage).mockImplementation(async ({ paymentId = '', before }) => ({
    payment: { paymentId, outcome: outcomes[paymentId] },
    isThere: before !== '2026-02-01',
  }));
  // Of the two it must be the entry whose own payment was captured, whichever was begun first.
  expect(await findEarlierPurchase(plan)).toMatchObject({ is: 'bought', id: ids[paid] });
  expect((await unread()).results).toMatchObject([{ id: ids[paid] }]);
  // After this the other entry has to count the package as known. Its open page then makes it
  // merely pending, and the same package isn't told a second time.
  await markRead(ids[paid]);
  expect((await unread()).results).toEqual([]);
  Object.assign(outcomes, { first: 'refused', second: 'refused' });
  expect([(await unread()).results, await left()]).toEqual([[], 0]);
});

// A declined doctor doesn't end the news of a booking that was paid: one for later is still
// "booked", one for now is "over". "completed" has taken place, so it gives "nothing". The last
// was never paid, and by a wallet, so its refusal isn't told either.
test.each([
  ['for later', 'scheduled_video', 'pending', 'captured', 'booked'],
  ['for later, and its doctor has declined', 'scheduled_video', 'doctor_declined', 'captured', 'booked'],
  ['for now', 'on_demand_chat', 'pending', 'captured', 'waiting'],
  ['for now, and its doctor has declined', 'on_demand_chat', 'doctor_declined_ondemand', 'captured', 'over'],
  ['for now, and its patient was there', 'on_demand_chat', 'completed', 'captured', undefined],
  ['that nobody has paid in time', 'scheduled_video', 'system_cancelled', 'refused', undefined],
] as const)('a consultation %s is told until it was read', async (_, service, status, outcome, is) => {
  // Each case has its own id, because `waitingConsultations` remembers ids beyond a single test.
  const eventId = `${service} ${status}`;
  jest.mocked(readEvent).mockResolvedValue({ _id: eventId, service, status } as never);
  jest.mocked(paymentOf).mockResolvedValue({ paymentId: 'p', outcome });
  // Of a first attempt the page never showed.
  for (const paymentId of [undefined, 'p']) await startedPurchases.add({ kind: 'consultation', eventId, method: 'PH_GCASH', amount: 100, paymentId });
  const told = async () => (await unread()).results.map(({ result }) => 'is' in result && result.is);
  // Both starts are of the same consultation, so they give one result and leave one entry. Where
  // there is nothing to tell, both go.
  expect([await told(), await left()]).toEqual(is ? [[is], 1] : [[], 0]);
  // What waits now is told once in each run of the app, and still when its doctor declines.
  LockStore.unlock();
  waitingConsultations.know(eventId);
  expect(await told()).toEqual(is && is !== 'waiting' ? [is] : []);
  // A consultation is marked by its own id, not by that of an entry.
  await markRead(eventId);
  expect(await left()).toBe(0);
});

// In the third case the latest payment has failed, but the start without an answer may have made a
// newer one: `judgeConsultation` takes its payment as null, so it is pending and the failure isn't
// told. At 75 seconds it is no longer young, the latest payment counts for it as well, and
// "declined" is told.
test.each([
  ['the first is still open, the second failed', ['PENDING', 'FAILED'], 0, undefined, 2],
  ['the first went through, the second failed', ['CAPTURED', 'FAILED'], 0, 'booked', 2],
  ['the first failed, and the second has no answer yet', ['FAILED', undefined], 0, undefined, 2],
  ['the first failed, and the second got no answer for over a minute', ['FAILED', undefined], 75_000, 'declined', 2],
  ['both failed', ['FAILED', 'FAILED'], 0, 'declined', 2],
  ['the only one got no answer for over a minute', [undefined], 75_000, undefined, 1],
])('each start of a consultation is judged by its own payment: %s', async (_, statuses, age, is, kept) => {
  jest.mocked(paymentOf).mockImplementation(jest.requireActual<typeof import('../consultations/standing')>('../consultations/standing').paymentOf);
  const event = { _id: 'several', service: 'scheduled_video', status: 'reserved', transactionId: statuses.some(Boolean) ? 't' : null };
  jest.mocked(readEvent).mockResolvedValue(event as never);
  // The payment ids are the indexes in `statuses`, and the backend names the last one that has a
  // status as the latest.
  const latest = statuses.findLastIndex((status) => status);
  jest.mocked(client.query).mockImplementation((async ({ variables }: { variables?: { paymentId?: string } }) => ({
    data: { fetchUserDataV2: { _id: 'maria' }, transaction: { paymentId: `${latest}` }, paymentDetails: { status: statuses[Number(variables?.paymentId)] } },
  })) as never);
  for (const [index, status] of statuses.entries()) {
    await startedPurchases.add({ kind: 'consultation', eventId: event._id, method: 'CARD', amount: 100, ...(status && { paymentId: `${index}` }) });
  }
  now += age;
  const { results } = await unread();
  const [first] = results;
  expect([first && ('is' in first.result ? first.result.is : first.result.kind), await left()]).toEqual([is, kept]);
  if (is !== 'declined') return;
  // Whoever has read of one has read that nothing was bought.
  await readDeclined(first.id);
  expect([(await unread()).results, await left()]).toEqual([[], 0]);
});

test('whoever has read that an unpaid booking was declined still reads of the money that comes after that', async () => {
  const event = { _id: 'declined', service: 'scheduled_video', status: 'doctor_declined', transactionId: 't' } as never;
  jest.mocked(readEvent).mockResolvedValue(event);
  jest.mocked(paymentOf).mockResolvedValue({ paymentId: 'p', outcome: 'page' });
  await startedPurchases.add({ kind: 'consultation', eventId: 'declined', method: 'PH_GCASH', amount: 100, paymentId: 'p' });
  // Only the refusal by the doctor was read here. The payment is still open, so the entry must
  // stay, or money that comes later would go untold.
  await markConsultationRead(event);
  jest.mocked(paymentOf).mockResolvedValue({ paymentId: 'p', outcome: 'captured' });
  expect((await unread()).results).toMatchObject([{ result: { eventId: 'declined' } }]);
  await markConsultationRead(event);
  expect(await left()).toBe(0);
});

// Reading settles the second payment, which was captured. The first stays only while it may still
// bring money. If it does, that is "twice", with the 100 of the entry, as the payment names no
// amount; if it fails, the entry goes without a word.
test.each([
  ['the first pays late as well', 'PENDING', 'CAPTURED', [{ kind: 'twice', paid: 100 }], 1],
  ['the first never pays', 'PENDING', 'FAILED', [], 0],
  ['the first had failed before', 'FAILED', 'FAILED', [], 0],
])('a consultation was paid again, and that was read: %s', async (_, before, later, results, kept) => {
  const event = { _id: 'twice', service: 'scheduled_video', status: 'pending', transactionId: 't' } as never;
  jest.mocked(readEvent).mockResolvedValue(event);
  // With no id here, each entry's payment is looked up by its own id and isn't taken for the one
  // that paid.
  jest.mocked(paymentOf).mockResolvedValue({ paymentId: null, outcome: 'captured' });
  const statuses: Record<string, string> = { first: before, second: 'CAPTURED' };
  jest.mocked(client.query).mockImplementation((async ({ variables }: { variables?: { paymentId?: string } }) => ({
    data: { fetchUserDataV2: { _id: 'maria' }, paymentDetails: { status: statuses[variables?.paymentId ?? ''] } },
  })) as never);
  for (const paymentId of ['first', 'second']) await startedPurchases.add({ kind: 'consultation', eventId: 'twice', method: 'PH_GCASH', amount: 100, paymentId });
  await markConsultationRead(event);
  expect((await unread()).results).toEqual([]);
  statuses.first = later;
  const news = (await unread()).results;
  expect([news.map(({ result }) => result), await left()]).toMatchObject([results, kept]);
  if (news[0]) await markRead(news[0].id);
  expect(await left()).toBe(0);
});

test('a consultation for now that nobody ends is told as waiting for a day, and then once with its page', async () => {
  // The time is made from `now`, so that the day is measured on the same clock as everything else.
  jest.mocked(readEvent).mockResolvedValue({ _id: 'endless', service: 'on_demand_chat_gp', status: 'pending', createdAt: new Date(now).toISOString() } as never);
  jest.mocked(paymentOf).mockResolvedValue({ paymentId: 'p', outcome: 'captured' });
  await startedPurchases.add({ kind: 'consultation', eventId: 'endless', method: 'CARD', amount: 100 });
  expect((await unread()).results).toMatchObject([{ result: { is: 'waiting' } }]);
  // One millisecond past the day. What was paid isn't dropped for its age: it turns from "waiting"
  // into "over" and is told until it is read.
  now += DAY + 1;
  expect((await unread()).results).toMatchObject([{ result: { is: 'over' } }]);
  await markRead('endless');
  expect(await left()).toBe(0);
});
