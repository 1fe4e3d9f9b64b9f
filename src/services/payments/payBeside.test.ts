/*
 * Checks the question about other purchases while their payments move on. findBesides is mocked,
 * and ask() changes its answer step by step, noting the open question's message after each look.
 * Fake timers let the pauses between looks pass at once.
 */
import { showAlert } from '../../platform/alert';
import { QuestionStore } from '../../stores/QuestionStore';
import { type Beside, findBesides } from '../purchases/tell';
import { mayPayBeside } from './payBeside';
import type { PaymentOrder } from './paymentOrder';

jest.mock('../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../purchases/tell');

const beside = (id: string, amount: number, stands: Beside['stands']) => ({ started: { id, kind: 'medicines', amount }, stands }) as Beside;

/** A press on “Pay” while this is on its way, and a look at the question each time that its payments stand otherwise. */
async function ask(...news: Beside[][]) {
  const texts: (string | undefined)[] = [];
  const answer = mayPayBeside({ service: 'pharmacy' } as PaymentOrder, new Set(), new AbortController().signal);
  for (const now of news) {
    jest.mocked(findBesides).mockResolvedValue(now);
    // follow() pauses for 3000 ms before each look, so one step of the clock brings one look.
    await jest.advanceTimersByTimeAsync(3000);
    texts.push(QuestionStore.store.open?.message);
  }
  return { answer, texts };
}

beforeEach(() => jest.useFakeTimers());

// The first look drops b, which failed, the second finds a paid, and the third finds nothing: the
// question closes, the answer is false and one alert is shown.
test('the question says what holds by now, and closes by itself only once nothing else can be charged', async () => {
  jest.mocked(findBesides).mockResolvedValue([beside('a', 99.5, 'moving'), beside('b', 50, 'moving')]);
  const { answer, texts } = await ask([beside('a', 99.5, 'moving'), beside('b', 50, 'failed')], [beside('a', 99.5, 'paid')], []);
  expect(texts).toEqual([
    'You have begun to pay ₱99.50 for medicines. If you pay now, you pay for both.',
    'You have paid ₱99.50 for medicines. If you pay now, you pay for both.',
    undefined,
  ]);
  expect([await answer, jest.mocked(showAlert).mock.calls.length]).toEqual([false, 1]);
});
