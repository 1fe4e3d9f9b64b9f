import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { client } from '../../services/client';
import { PaymentStore } from '../../stores/PaymentStore';
import { useConsultationPayment } from './useConsultationPayment';

jest.mock('../../services/client', () => ({ client: { query: jest.fn(), mutate: jest.fn() } }));
jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual<typeof import('node:crypto')>('node:crypto').randomUUID }));

const event = { _id: 'e', service: 'scheduled_video', status: 'reserved', transactionId: null } as never;
const consultation = { eventId: 'e', service: { type: 'scheduled_video' } } as CheckoutParams;

test('whoever’s card was refused tries again at once: the refused start isn’t waited for', async () => {
  jest.mocked(client.query).mockResolvedValue({ data: { fetchUserDataV2: { _id: 'maria' }, getConsultationEventById: event } } as never);
  const start = jest.mocked(client.mutate).mockResolvedValue({ data: { initializePaymentV2: { paymentInfo: null, errors: [{ message: 'Your bank said no.' }] } } } as never);
  // The card's bank confirms its owner.
  const dispatch = jest.fn(({ payload }: { payload: { params: { handleWebViewCheckout: () => void } } }) => payload.params.handleWebViewCheckout());
  const navigation = { dispatch, isFocused: () => true, addListener: () => () => {} };
  const price = { total: 500, askAgain: async () => ({ data: { consultationOrderSummary: { totalPayment: '500' } } }), card: null, voucher: null, canPay: true };
  const { result } = renderHook(() => useConsultationPayment(consultation, event, price as never), {
    wrapper: ({ children }) => <NavigationContext value={navigation as never}>{children}</NavigationContext>,
  });
  act(() => PaymentStore.setTokenizedCard({ tokenId: 'tok' }));

  for (const starts of [1, 2]) {
    await act(async () => void result.current.pay());
    await waitFor(() => expect(start).toHaveBeenCalledTimes(starts));
    await waitFor(() => expect(result.current).toMatchObject({ stage: 'failed', busy: false }));
  }
});
