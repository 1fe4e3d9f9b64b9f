/*
 * Checks what initializePayment makes of the backend's answer, with the client mocked: whether it
 * returns a payment or throws depends on the price, the method and what came back. A last test
 * looks at the input that is sent.
 */
import { PaymentStore } from '../../stores/PaymentStore';
import { client } from '../client';
import { initializePayment } from './consultation';

jest.mock('../client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));

const paid = { paymentId: 'p', status: 'CAPTURED' };

// Each row holds the price, the method, the backend's answer and the end. A string is part of the
// expected error, an object the expected result.
test.each([
  ['nothing due and no payment', 0, 'GRATIS', { paymentInfo: null, errors: null }, { status: 'CAPTURED' }],
  ['nothing due and a no', 0, 'GRATIS', { paymentInfo: null, errors: [{ message: 'It is not free.' }] }, 'It is not free.'],
  ['money due and no payment', 500, 'CARD', { paymentInfo: null, errors: null }, 'could not be started'],
  ['a wallet without its page', 500, 'PH_GCASH', { paymentInfo: { paymentId: 'p', status: 'PENDING' } }, 'could not be started'],
  ['a direct debit without its page', 500, 'DIRECT_DEBIT', { paymentInfo: { paymentId: 'p', status: 'PENDING' } }, 'could not be started'],
  ['errors beside a payment', 500, 'CARD', { paymentInfo: paid, errors: [{ message: 'Slow' }] }, paid],
] as const)('a payment begins with %s', async (_, price, method, initializePaymentV2, end) => {
  jest.mocked(client.mutate).mockResolvedValue({ data: { initializePaymentV2 } } as never);
  const answer = initializePayment({ eventId: 'e', serviceType: 'scheduled_video', price }, method);
  await (typeof end === 'string' ? expect(answer).rejects.toThrow(end) : expect(answer).resolves.toEqual(end));
});

test('the chosen card is named also where nothing is due', async () => {
  // The token goes along because the store's own method is CARD by then; the GRATIS passed below
  // doesn't decide it.
  PaymentStore.setTokenizedCard({ tokenId: 'tok' });
  const mutate = jest.mocked(client.mutate).mockResolvedValue({ data: { initializePaymentV2: { paymentInfo: paid } } } as never);
  await initializePayment({ eventId: 'e', serviceType: 'scheduled_video', price: 0 }, 'GRATIS');
  expect(mutate.mock.lastCall?.[0].variables?.input).toEqual({ eventId: 'e', method: 'GRATIS', platform: 'NATIVE', serviceType: 'scheduled_video', tokenId: 'tok' });
});
