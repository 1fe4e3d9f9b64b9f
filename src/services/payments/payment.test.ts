/*
 * Drives a checkout's payment through pay(), chooseAgain() and stop(), and checks the stage it
 * reaches and how often it starts a charge, shows a page or asks the person. setUp builds a new
 * payment with mocks around it; its `told` object holds what the backend, the page and the person
 * answer, and a test may change it midway because the mocks read it when they are called.
 * PaymentStore is shared between tests, so the way to pay is set before a press. The payment's
 * pauses last one timer turn here, so tests wait in counted turns of soon().
 */
import { PaymentStore } from '../../stores/PaymentStore';
import { NotSent, Refused, Unanswered } from '../failure';
import { createPayment } from './payment';
import type { PaymentOrder, StartedPayment } from './paymentOrder';
import type { FoundPayment, Outcome } from './readPayment';
import type { Stage } from './road';
import { unseenPayments } from './unseenPayments';

/**
 * A timer fires after the promise callbacks that are already queued, so one turn lets pending
 * steps run on.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve));

const page = 'https://wallet';
/**
 * The id is null where the backend tells how the order stands without naming a payment.
 */
const found = (outcome: Outcome, paymentId: string | null = 'p1'): FoundPayment => ({ paymentId, outcome, checkoutUrl: page });
const wallet = { paymentId: 'p1', status: 'PENDING', checkoutUrl: page };

/** An app around the payment that does as it is told. `told.latest` is what the backend knows of the order. */
function setUp(start: () => Promise<StartedPayment>) {
  // `page` is how a shown page ends, `again` the answer about an earlier payment, and `beside`
  // whether the person agrees to pay next to another purchase. By default they finish the page,
  // don't pay again and don't mind another purchase.
  const told = { price: jest.fn(), declined: jest.fn(), latest: null as FoundPayment | null, page: 'done' as 'done' | 'left', again: false, beside: true, outcome: (_: Outcome) => {}, watched: [] as ((outcome: Outcome) => void)[] };
  const [starts, paid, asked, pages] = [jest.fn(start), jest.fn(), jest.fn(async () => told.again), jest.fn(async () => told.page)];
  const besides = jest.fn(async (_: PaymentOrder, __: Set<string>) => told.beside);
  const payment = createPayment({
    showPage: pages,
    // `outcome` speaks to the newest watcher, while `watched` keeps them in the order they came,
    // so a test can still reach an earlier payment. Stopping does nothing here: an outcome can be
    // told even after the payment has stopped listening.
    watch: (_, tell) => {
      told.outcome = tell;
      told.watched.push(tell);
      return () => undefined;
    },
    askWhetherToPayAgain: asked,
    mayPayBeside: besides,
    tellPrice: told.price,
    tellDeclined: told.declined,
    // The app counts as being in front throughout, and the pause below takes one turn whatever
    // length is asked for.
    inFront: async () => true,
    wait: soon as () => Promise<void>,
  });
  const order = { amount: 500, start: starts, find: async () => told.latest, onPaid: paid };
  const stage = () => payment.store.stage;
  // Gives up after 50 turns and returns the stage as it is, so a wait that never ends shows as
  // 'unknown' in the expectation instead of hanging the test.
  const known = async () => {
    for (let n = 0; n < 50 && stage() === 'unknown'; n += 1) await soon();
    return stage();
  };
  const pay = () => payment.pay(order);
  /** Presses, and looks once it has come so far. */
  async function payUntil(wanted: Stage) {
    // Not awaited, since the press may still be running at the stage that the test wants to look
    // at.
    void pay();
    for (let n = 0; n < 50 && stage() !== wanted; n += 1) await soon();
    return stage();
  }
  return { payment, order, told, starts, paid, asked, besides, pages, pay, payUntil, stage, known };
}

beforeEach(() => PaymentStore.setPaymentMethod('PH_GCASH'));

test('a wallet pays once, however often the outcome is told', async () => {
  const { pay, told, paid, starts, stage } = setUp(async () => wallet);
  // Two presses at once and a third after the outcome share one start. The 'refused' between the
  // two 'captured' must not undo the paid stage, nor may the second 'captured' call onPaid again.
  await Promise.all([pay(), pay()]);
  told.outcome('captured');
  told.outcome('refused');
  told.outcome('captured');
  await pay();
  expect([stage(), starts.mock.calls.length, paid.mock.calls.length]).toEqual(['paid', 1, 1]);
});

test('a checkout that has gone asks nothing any more', async () => {
  const { payment, pay, told, asked, starts } = setUp(async () => wallet);
  told.latest = found('page');
  const paying = pay();
  // Comes while pay() is still looking for an earlier payment. The open one that it finds would
  // otherwise lead to the question.
  payment.stop();
  await paying;
  expect([asked.mock.calls.length, starts.mock.calls.length]).toEqual([0, 0]);
});

test('a checkout that goes while its payment begins doesn’t follow it', async () => {
  const { payment, pay, told, starts, pages } = setUp(async () => {
    // Stops the checkout from inside the start: the charge has been sent by then, but its payment
    // is neither watched nor shown.
    payment.stop();
    return wallet;
  });
  await pay();
  expect([starts.mock.calls.length, told.watched.length, pages.mock.calls.length]).toEqual([1, 0, 0]);
});

// `again` stays false, so where the question is asked no new start follows: an open page is shown
// once more, and one that is over leaves the checkout idle. With isLongOver the same outcome needs
// no question, and a new payment starts.
test.each([
  ['is open', found('page'), { asked: 1, starts: 0, pages: 1, stage: 'gateway' }],
  ['is paid', found('captured'), { asked: 0, starts: 0, pages: 0, stage: 'paid' }],
  ['has failed', found('refused'), { asked: 0, starts: 1, pages: 1, stage: 'gateway' }],
  ['may still go through, though its page is over', found('pageOver'), { asked: 1, starts: 0, pages: 0, stage: 'idle' }],
  ['ran out long ago', { ...found('pageOver'), isLongOver: true }, { asked: 0, starts: 1, pages: 1, stage: 'gateway' }],
])('a checkout that opens anew finds its earlier payment, which %s', async (_, latest, { stage: end, ...calls }) => {
  const { pay, told, asked, starts, pages, stage } = setUp(async () => ({ ...wallet, paymentId: 'p2' }));
  told.latest = latest;
  await pay();
  expect({ asked: asked.mock.calls.length, starts: starts.mock.calls.length, pages: pages.mock.calls.length, stage: stage() }).toEqual({ ...calls, stage: end });
});

test.each([
  ['what is over can’t be paid', async () => found('gone', null), 'can’t be paid any more'],
  ['without an answer nothing begins', () => Promise.reject(new Unanswered()), 'Nothing has been paid'],
])('%s', async (_, find, words) => {
  jest.useFakeTimers();
  const { payment, order, starts } = setUp(async () => wallet);
  // The expectation is attached before the clock moves; otherwise the rejection could come while
  // nothing handles it. The 30 seconds below match the PATIENCE of beforePaying, after which a
  // lookup that still has no answer ends with “Nothing has been paid”.
  const paying = expect(payment.pay({ ...order, find })).rejects.toThrow(words);
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
  await paying;
  expect(starts).not.toHaveBeenCalled();
});

// `until` is the stage at which the person goes back, and `begun` the number of starts: 1 for the
// payment begun here, 0 where it was the earlier one that was being confirmed.
test.each([
  ['this one', null, 'gateway', 1],
  ['an earlier one', found('awaited'), 'earlier', 0],
] as const)('whoever goes back while %s is confirmed hears there, once, that it has failed, and is charged nothing', async (_, latest, until, begun) => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { payUntil, payment, told, starts } = setUp(async () => ({ paymentId: 'p1', status: 'PENDING' }));
  told.latest = latest;
  await payUntil(until);
  payment.chooseAgain();
  await soon();
  told.latest = null;
  told.outcome('refused');
  // Leaves room for a second message or a late charge, which the counts below would then show.
  for (let n = 0; n < 20; n += 1) await soon();
  expect([told.declined.mock.calls, starts.mock.calls.length]).toEqual([[['p1']], begun]);
});

test('nobody is told of a failure that its own page shows', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { payUntil, payment, told } = setUp(async () => ({ paymentId: 'p1', status: 'PENDING' }));
  await payUntil('gateway');
  told.outcome('refused');
  // The person is still on the payment's page here, so the failure stands in the store and
  // tellDeclined isn't called. After chooseAgain(), as in the test above, it would be.
  expect([payment.store.failed, told.declined.mock.calls]).toEqual(['p1', []]);
});

// A “no” to paying beside another purchase ends the press before a start, and also before an open
// page is shown again. With an amount of 0 nobody is asked, so the same “no” has no effect and the
// start goes ahead.
test.each([
  ['anew', null, 500, false, { besides: 1, starts: 0, pages: 0 }],
  ['on its own page that was left', found('page'), 500, false, { besides: 1, starts: 0, pages: 0 }],
  ['nothing, since nothing is due', null, 0, false, { besides: 0, starts: 1, pages: 1 }],
])('whoever doesn’t want to pay beside another purchase pays %s', async (_, latest, amount, beside, calls) => {
  const { payment, order, told, besides, starts, pages, stage } = setUp(async () => wallet);
  Object.assign(told, { latest, beside });
  await payment.pay({ ...order, amount });
  expect({ besides: besides.mock.calls.length, starts: starts.mock.calls.length, pages: pages.mock.calls.length }).toEqual(calls);
  if (amount > 0) expect(stage()).toBe('idle');
});

test('whoever pays again beside a payment in doubt has read of it: it is no other purchase', async () => {
  const { pay, told, besides } = setUp(async () => wallet);
  Object.assign(told, { latest: found('inDoubt'), again: true });
  await pay();
  // The second argument is the set of payments that the person has read of. mayPayBeside leaves
  // those out, so p1 doesn't raise another question.
  expect(besides.mock.calls[0][1]).toEqual(new Set(['p1']));
});

test.each([
  ['paid after all', found('captured'), 'paid'],
  ['surely not begun', null, 'failed'],
  ['begun, and on its way', { paymentId: 'p1', outcome: 'inDoubt' } as const, 'unknown'],
])('after a lost answer the order tells: %s', async (_, latest, end) => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { pay, payUntil, told, starts, known } = setUp(() => Promise.reject(new Unanswered()));
  expect(await payUntil('unknown')).toBe('unknown');
  told.latest = latest;
  // Pressing again while the first attempt is unknown must not charge again: the number of starts
  // stays 1 in each row, and what find tells decides the stage.
  await pay();
  expect([await known(), starts.mock.calls.length]).toEqual([end, 1]);
});

test('a card’s payment that nobody settles is paid once the order says so', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { pay, told, paid, known } = setUp(async () => ({ paymentId: 'p1', status: 'AUTHORIZED' }));
  await pay();
  for (let n = 0; n < 20; n += 1) await soon();
  // The order is paid but names no payment, so p1 itself is never reported as captured. That is
  // enough to end the wait, and onPaid runs once.
  told.latest = found('captured', null);
  expect([await known(), paid.mock.calls.length]).toEqual(['paid', 1]);
});

test('a late answer about the first attempt doesn’t end the wait for the second', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { pay, payUntil, payment, told, starts, stage } = setUp(async () => ({ paymentId: 'p1', status: 'AUTHORIZED' }));
  await pay();
  for (let n = 0; n < 20; n += 1) await soon();
  let answer = (_: null) => {};
  // find is async and returns this promise, so a lookup begun now hangs until answer() is called.
  told.latest = new Promise((resolve) => (answer = resolve)) as never;
  await soon();
  told.outcome('refused');
  payment.chooseAgain();
  told.latest = null;
  starts.mockRejectedValueOnce(new Unanswered());
  await payUntil('unknown');
  // This null was asked for during the first attempt. Taken for the second, it would say that no
  // payment exists while that start is still in doubt, and a further press could charge twice.
  answer(null);
  await soon();
  expect(stage()).toBe('unknown');
});

test('a second attempt whose answer got lost isn’t judged by the first', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { pay, payUntil, payment, told, starts, stage, known } = setUp(async () => ({ paymentId: 'p1', status: 'FAILED' }));
  await pay();
  expect(stage()).toBe('failed');
  payment.chooseAgain();
  expect(stage()).toBe('idle');
  // The refused p1 is the first attempt's record. The second attempt got no id back, so the lookup
  // finds p1 and must not take its failure for its own; p2, below, settles it.
  told.latest = found('refused');
  starts.mockRejectedValueOnce(new Unanswered());
  await payUntil('unknown');
  for (let n = 0; n < 3; n += 1) await soon();
  expect(stage()).toBe('unknown');
  told.latest = found('captured', 'p2');
  expect(await known()).toBe('paid');
});

test('an earlier payment that goes through while the bank asks is the only one', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { pay, told, pages, starts, paid, stage } = setUp(async () => ({ paymentId: 'p2', status: 'CAPTURED' }));
  Object.assign(told, { latest: found('page'), again: true });
  // The earlier payment is captured while this page is open. The person has agreed to pay again,
  // but no start may follow once the page closes: the earlier money has paid the order.
  pages.mockImplementation(async () => {
    told.outcome('captured');
    return 'done';
  });
  await pay();
  expect([stage(), starts.mock.calls.length, paid.mock.calls.length]).toEqual(['paid', 0, 1]);
});

test('an earlier payment that fails leaves the present one alone', async () => {
  const { pay, told, stage } = setUp(async () => ({ ...wallet, paymentId: 'p2' }));
  Object.assign(told, { latest: found('page'), again: true });
  await pay();
  // The first watcher belongs to the earlier p1, the later one to p2. A refusal of p1 must leave
  // the stage of p2 at 'gateway'.
  told.watched[0]('refused');
  expect(stage()).toBe('gateway');
});

test('a wallet’s page closes once the order is paid from another phone', async () => {
  const { pay, told, pages, paid, stage } = setUp(async () => wallet);
  // The page stays open while the stage is 'person', for at most 50 turns, and in the meantime the
  // order turns out to be paid. The 'left' that it ends with must not undo that.
  pages.mockImplementation(async () => {
    told.latest = found('captured', null);
    for (let n = 0; n < 50 && stage() === 'person'; n += 1) await soon();
    return 'left';
  });
  await pay();
  expect([stage(), paid.mock.calls.length]).toEqual(['paid', 1]);
});

test('an order that is refused because it was paid meanwhile is paid', async () => {
  const { pay, told, starts, paid, stage } = setUp(async () => wallet);
  // By the time the start is refused, find reports a captured payment. The press then ends as paid
  // and doesn't throw the refusal.
  starts.mockImplementation(async () => {
    told.latest = found('captured');
    throw new Refused('This order has been paid already.');
  });
  await pay();
  expect([stage(), paid.mock.calls.length]).toEqual(['paid', 1]);
});

test('a refusal says why and lets the person try again', async () => {
  // find stays at null here, so the refusal itself reaches the caller. The failed stage doesn't
  // block the next press, which starts a second time.
  const { pay, starts, stage } = setUp(() => Promise.reject(new Refused('This order has been paid already.')));
  await expect(pay()).rejects.toThrow('paid already');
  expect(stage()).toBe('failed');
  await expect(pay()).rejects.toThrow('paid already');
  expect(starts).toHaveBeenCalledTimes(2);
});

test('a card that was given for one payment is forgotten when it has paid', async () => {
  const { pay, paid } = setUp(async () => ({ paymentId: 'p1', status: 'CAPTURED' }));
  // The second argument marks the card as given for one payment. After the capture its token, its
  // number and the chosen method are gone from the store.
  PaymentStore.setTokenizedCard({ tokenId: 't', maskedCardNumber: '411111XXXXXX1111' }, true);
  await pay();
  expect(paid).toHaveBeenCalledTimes(1);
  expect(PaymentStore.store).toMatchObject({ tokenId: null, paymentMethod: null, masked_card_number: '' });
});

// The last column is the token that remains. A failed charge or a lost answer spends the card,
// because the charge may have reached the backend; NotSent doesn't, and a plan keeps its card even
// after a failure. cardBin stays in each case.
test.each([
  ['has failed', async () => ({ paymentId: 'p1', status: 'FAILED' }), 'consult', null],
  ['got no answer', () => Promise.reject(new Unanswered()), 'pharmacy', null],
  ['never left the phone', () => Promise.reject(new NotSent()), 'pharmacy', 't'],
  ['was for a plan, whose card pays again and again', async () => ({ status: 'FAILED' }), 'plan', 't'],
] as const)('a card for one payment pays no other once its charge was sent: it %s', async (_, start, service, tokenId) => {
  const { payment, order } = setUp(start);
  PaymentStore.setTokenizedCard({ tokenId: 't', maskedCardNumber: '411111XXXXXX1111' }, true);
  // Some of these starts reject. Here just the state of the card counts, so the error is dropped.
  await payment.pay({ ...order, service }).catch(() => undefined);
  expect([PaymentStore.store.tokenId, PaymentStore.store.cardBin]).toEqual([tokenId, '411111']);
  payment.chooseAgain();
  if (tokenId === null) await expect(payment.pay({ ...order, service })).rejects.toThrow('enter the card again');
});

// `price` is what askPrice answers and `amount` what the started payment names, while the order
// shows 500. A price of 800 stops the press before the start. If only the payment says 800.00, it
// has been started, but its page isn't shown.
test.each([
  ['by wallet, the price question says so', 'PH_GCASH', 800, '800', { starts: 0, pages: 0 }],
  ['by card, too', 'CARD', 800, '800', { starts: 0, pages: 0 }],
  ['by wallet, only the payment says so', 'PH_GCASH', 500, '800.00', { starts: 1, pages: 0 }],
  ['a payment that names no amount', 'PH_GCASH', 500, null, { starts: 1, pages: 1 }],
] as const)('nobody pays another amount than the one that showed: %s', async (_, method, price, amount, calls) => {
  if (method === 'CARD') PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { payment, order, told, starts, pages, asked, stage } = setUp(async () => ({ ...wallet, amount }));
  await payment.pay({ ...order, askPrice: async () => price });
  expect({ starts: starts.mock.calls.length, pages: pages.mock.calls.length }).toEqual(calls);
  if (calls.pages > 0) return;
  expect([stage(), told.price.mock.calls]).toEqual(['idle', [[800, 500]]]);
  // What nobody saw is no open payment.
  expect(await unseenPayments.has('p1')).toBe(calls.starts > 0);
  // Pressing at the new price goes straight to the page. The payment that was started for the
  // unseen amount must not come up as an earlier one, so nothing is asked.
  await payment.pay({ ...order, amount: 800, askPrice: async () => 800 });
  expect([asked.mock.calls.length, stage()]).toEqual([0, 'gateway']);
});

// askPrice runs once before the start and once after the refusal. With 500 both times the refusal
// is thrown; with 500 and then 800 the press ends idle and the person is told of 800 instead of
// 500.
test('after a refused start the price is asked for anew: one that has moved is told in place of the refusal', async () => {
  const { payment, order, told, stage } = setUp(() => Promise.reject(new Refused('The card was not authenticated for this amount.')));
  const askPrice = jest.fn(async () => 500);
  await expect(payment.pay({ ...order, askPrice })).rejects.toThrow('this amount');
  expect([askPrice.mock.calls.length, stage()]).toEqual([2, 'failed']);
  await payment.pay({ ...order, askPrice: askPrice.mockResolvedValueOnce(500).mockResolvedValueOnce(800) });
  expect([stage(), told.price.mock.calls]).toEqual(['idle', [[800, 500]]]);
});

test('a wallet that tells late, after the page’s time was over, has been paid', async () => {
  const { pay, payment, told, paid, asked, starts, stage } = setUp(async () => wallet);
  await pay();
  told.outcome('pageOver');
  expect([stage(), payment.store.isExpired]).toEqual(['failed', true]);
  // Whoever may just have paid there is asked before anything else begins.
  told.latest = found('pageOver');
  await pay();
  expect([asked.mock.calls.length, starts.mock.calls.length]).toEqual([1, 1]);
  // There was one start, since `again` is false and the second press began nothing. The late
  // capture must still count, although the stage was 'failed' and the question has been answered.
  told.outcome('captured');
  await soon();
  expect([stage(), paid.mock.calls.length]).toEqual(['paid', 1]);
});

test('whoever goes back from a start without an answer and pays again waits until there surely is no payment, and then pays', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { payUntil, payment, asked, starts, stage } = setUp(() => Promise.reject(new Unanswered()));
  // The test holds the clock itself. At 29,000 ms a press still waits for the lost first start; at
  // 31,000 ms that start is given up and the waiting press begins the second one without a
  // question.
  const now = jest.spyOn(performance, 'now').mockReturnValue(0);
  for (const wait of ['unknown', 'earlier', 'earlier'] as const) {
    expect(await payUntil(wait)).toBe(wait);
    payment.chooseAgain();
    await soon();
    now.mockReturnValue(29_000);
  }
  await payUntil('earlier');
  expect(starts).toHaveBeenCalledTimes(1);
  now.mockReturnValue(31_000);
  for (let n = 0; n < 50 && stage() !== 'unknown'; n += 1) await soon();
  expect([asked.mock.calls.length, starts.mock.calls.length]).toEqual([0, 2]);
  now.mockRestore();
});

test('where nobody will ever know what came of a start, the person is asked', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { pay, told, asked, starts, stage } = setUp(async () => ({ paymentId: 'p1', status: 'CAPTURED' }));
  // The start is lost and the order then reports a payment in doubt without an id, so there is
  // nothing to watch. The same press asks the person; “no” leaves it idle, and a later “yes”
  // starts again.
  starts.mockImplementationOnce(async () => {
    told.latest = { paymentId: null, outcome: 'inDoubt' };
    throw new Unanswered();
  });
  await pay();
  expect([asked.mock.calls.length, starts.mock.calls.length, stage()]).toEqual([1, 1, 'idle']);
  told.again = true;
  await pay();
  expect([starts.mock.calls.length, stage()]).toEqual([2, 'paid']);
});

test('whoever enters a spent card again after “Pay again” isn’t asked a second time', async () => {
  const { pay, told, asked, starts, stage } = setUp(async () => ({ paymentId: 'p1', status: 'CAPTURED' }));
  Object.assign(told, { again: true, latest: { paymentId: null, outcome: 'inDoubt' } });
  PaymentStore.setTokenizedCard({ tokenId: 't' }, true);
  // With a spent card the agreed press ends before any start. The “yes” outlasts that error, so
  // the press with the new card u goes on without asking.
  PaymentStore.spendCard('t');
  await expect(pay()).rejects.toThrow('enter the card again');
  PaymentStore.setTokenizedCard({ tokenId: 'u' }, true);
  await pay();
  expect([asked.mock.calls.length, starts.mock.calls.length, stage()]).toEqual([1, 1, 'paid']);
});

// `end` holds the number of pages shown and the last stage. If the order names the payment, its
// page opens as if the start had answered. If not, no page was ever shown, so the press ends idle
// with an error and the next one may start anew.
test.each([
  ['the order names it', found('page'), [1, 'gateway']],
  ['nobody can have paid there', null, [0, 'idle']],
])('a wallet’s start got no answer: %s', async (_, latest, end) => {
  const { pay, told, pages, starts, stage } = setUp(async () => wallet);
  starts.mockImplementationOnce(async () => {
    told.latest = latest;
    throw new Unanswered();
  });
  const failure = await pay().catch((error: Error) => error.message);
  expect([pages.mock.calls.length, stage()]).toEqual(end);
  if (latest) return;
  expect(failure).toMatch('Nothing has been paid');
  await pay();
  expect([starts.mock.calls.length, stage()]).toEqual([2, 'gateway']);
});

test('what another phone has changed while the bank asked is told before anything is charged', async () => {
  PaymentStore.setTokenizedCard({ tokenId: 't' });
  const { payment, order, told, starts, stage } = setUp(async () => ({ paymentId: 'p1', status: 'CAPTURED' }));
  // askPrice answers 500 first, which matches the order, and 300 from then on. The second look
  // comes before the start, so the person hears of the new price and nothing is charged.
  await payment.pay({ ...order, askPrice: jest.fn(async () => 300).mockResolvedValueOnce(500) });
  expect([starts.mock.calls.length, told.price.mock.calls, stage()]).toEqual([0, [[300, 500]], 'idle']);
});

test('one lost answer doesn’t end a press on “Pay”', async () => {
  const { payment, order, stage } = setUp(async () => wallet);
  // The first lookup fails and the next falls back to order.find, which knows of no earlier
  // payment. The same press goes on to the wallet's page.
  await payment.pay({ ...order, find: jest.fn(order.find).mockRejectedValueOnce(new Unanswered()) });
  expect(stage()).toBe('gateway');
});
