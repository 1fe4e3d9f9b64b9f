import { PaymentStore } from '../../stores/PaymentStore';
import { Refused, Unanswered } from '../failure';
import { createPayment, type StartedPayment } from './payment';
import type { Outcome } from './readPayment';

const soon = () => new Promise((resolve) => setTimeout(resolve));

/** An app around the payment that does as it is told. */
function setUp({ start, find = null }: { start: () => Promise<StartedPayment>; find?: Outcome | null }) {
  const told: { outcome?: (outcome: Outcome) => void; earlier: Outcome; page: 'done' | 'left' } = { earlier: 'open', page: 'done' };
  const [starts, paid, asked] = [jest.fn(start), jest.fn(), jest.fn(async () => false)];
  const payment = createPayment({
    showPage: async () => told.page,
    read: async () => told.earlier,
    watch: (_, tell) => {
      told.outcome = tell;
      return () => undefined;
    },
    askWhetherToPayAgain: asked,
    wait: soon as () => Promise<void>,
  });
  const order = { amount: 500, start: starts, find: async () => find && { paymentId: 'p1', outcome: find }, onPaid: paid };
  return { payment, told, starts, paid, asked, pay: () => payment.pay(order), stage: () => payment.store.stage };
}

beforeEach(() => PaymentStore.setPaymentMethod('PH_GCASH'));

const wallet = { paymentId: 'p1', status: 'PENDING', checkoutUrl: 'https://wallet' };

test('a wallet pays once, however often the outcome is told', async () => {
  const { pay, told, paid, starts, stage } = setUp({ start: async () => wallet });
  await Promise.all([pay(), pay()]);
  told.outcome?.('captured');
  told.outcome?.('refused');
  told.outcome?.('captured');
  await pay();
  expect([stage(), starts.mock.calls.length, paid.mock.calls.length]).toEqual(['paid', 1, 1]);
});

test('a payment whose page was left is asked about before another begins', async () => {
  const { pay, told, paid, starts, asked, stage } = setUp({ start: async () => wallet });
  told.page = 'left';
  await pay();
  expect(stage()).toBe('idle');
  await pay();
  expect([asked.mock.calls.length, starts.mock.calls.length]).toEqual([1, 1]);
  told.earlier = 'captured';
  await pay();
  expect([stage(), starts.mock.calls.length, paid.mock.calls.length]).toEqual(['paid', 1, 1]);
});

test.each([
  ['paid after all', 'captured', 'paid', 1],
  ['surely not begun', null, 'failed', 0],
] as const)('after a lost answer the order tells: %s', async (_, find, end, times) => {
  const { pay, paid, starts, stage } = setUp({ start: () => Promise.reject(new Unanswered()), find });
  await pay();
  expect(stage()).toBe('unknown');
  await pay();
  for (let n = 0; n < 50 && stage() === 'unknown'; n += 1) await soon();
  expect([stage(), paid.mock.calls.length, starts.mock.calls.length]).toEqual([end, times, 1]);
});

test('a refusal says why and lets the person try again', async () => {
  const { pay, starts, stage } = setUp({ start: () => Promise.reject(new Refused('This order has been paid already.')) });
  await expect(pay()).rejects.toThrow('paid already');
  expect(stage()).toBe('failed');
  await expect(pay()).rejects.toThrow('paid already');
  expect(starts).toHaveBeenCalledTimes(2);
});

test('a card that was given for one payment is forgotten when it has paid', async () => {
  const { pay, paid } = setUp({ start: async () => ({ paymentId: 'p1', status: 'CAPTURED' }) });
  PaymentStore.setTokenizedCard({ tokenId: 't', maskedCardNumber: '411111XXXXXX1111' }, true);
  await pay();
  expect(paid).toHaveBeenCalledTimes(1);
  expect(PaymentStore.store).toMatchObject({ tokenId: null, paymentMethod: null, masked_card_number: '' });
});
