/*
 * Drives the payment hook through refused card payments, with the client mocked and PaymentStore
 * real. openCheckout sets up the answers, the navigation and the card, and returns `pay`, which
 * presses and waits until the refusal has arrived. One test checks that a second attempt can
 * follow directly, the others what a start sends for a discount.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { client } from '../../services/client';
import { PaymentStore } from '../../stores/PaymentStore';
import { useConsultationPayment } from './useConsultationPayment';

// With query and mutate replaced, no test reaches a server; openCheckout sets what they answer.
jest.mock('../../services/client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID }));

const event = { _id: 'e', service: 'scheduled_video', status: 'reserved', transactionId: null } as never;
const consultation = { eventId: 'e', service: { type: 'scheduled_video' } } as CheckoutParams;

/** A checkout that has a card to pay with, and whose backend answers each start with a refusal. */
function openCheckout(discount: object = {}) {
  // One answer serves the different queries, so it carries the fields of both the user and the
  // event.
  jest.mocked(client.query).mockResolvedValue({ data: { fetchUserDataV2: { _id: 'maria' }, getConsultationEventById: event } } as never);
  // mockReset also clears the calls of the test before, so that the count of starts begins at 0
  // again.
  const start = jest.mocked(client.mutate).mockReset().mockResolvedValue({ data: { initializePaymentV2: { paymentInfo: null, errors: [{ message: 'Your bank said no.' }] } } } as never);
  // The card's bank confirms its owner.
  const dispatch = jest.fn(({ payload }: { payload: { params: { handleWebViewCheckout: () => void } } }) => payload.params.handleWebViewCheckout());
  const navigation = { dispatch, isFocused: () => true, addListener: () => () => {} };
  // The price asked for again is '500', the same as `total`, so the price hasn't changed between
  // the press and the start. `discount` comes last and replaces the empty card or voucher.
  const price = { total: 500, askAgain: async () => ({ data: { consultationOrderSummary: { totalPayment: '500' } } }), card: null, voucher: null, canPay: true, ...discount };
  const { result } = renderHook(() => useConsultationPayment(consultation, event, price as never), {
    wrapper: ({ children }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>,
  });
  act(() => PaymentStore.setTokenizedCard({ tokenId: 'tok' }));
  /** Presses, and waits for the refusal of so many starts. */
  async function pay(starts: number) {
    // `void` leaves the payment's promise unawaited; the two waitFor lines below wait for its
    // effects instead.
    await act(async () => void result.current.pay());
    await waitFor(() => expect(start).toHaveBeenCalledTimes(starts));
    await waitFor(() => expect(result.current).toMatchObject({ stage: 'failed', busy: false }));
  }
  return { pay, start };
}

test('whoever’s card was refused tries again at once: the refused start isn’t waited for', async () => {
  const { pay } = openCheckout();
  // The counts add up within one checkout: after the second press, mutate has been called 2 times.
  // If the hook held the second start back for longer than waitFor waits, this would fail.
  for (const starts of [1, 2]) await pay(starts);
});

// Each row holds a name, what is laid over the price given to the hook, and the part of the
// mutation's input that must come of it.
test.each([
  ['a code', { voucher: { verifyVoucher: { data: { voucher_code: 'WELL' } } } }, { promoDiscount: { promoCode: 'WELL' } }],
  ['an ID', { card: { _id: 'i', name: 'sc_id', number: '7' } }, { seniorDiscount: { id: 'i', idNumber: '7' } }],
])('a card’s payment is begun with the discount of %s', async (_, discount, sent) => {
  const { pay, start } = openCheckout(discount);
  await pay(1);
  // toMatchObject looks at the named fields alone; others in the input don't matter here.
  expect(start.mock.lastCall?.[0].variables?.input).toMatchObject({ method: 'CARD', tokenId: 'tok', ...sent });
});
