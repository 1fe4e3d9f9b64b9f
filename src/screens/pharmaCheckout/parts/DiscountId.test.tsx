/*
 * Mounts DiscountId with the real stores and a faked upload, and follows one ID through them. The
 * order's documents and the ban on vouchers must change together: both set while an ID shows, both
 * undone when it goes.
 */
import { act, render } from '@testing-library/react-native';

import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { IdCardStore } from '../../../stores/IdCardStore';
import { DiscountId } from './DiscountId';

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useNavigation: () => ({ navigate: jest.fn() }) }));
jest.mock('../../../services/client', () => ({ client: { query: async () => ({ data: {} }) } }));
// The fake hands back the id it was given. The component finds its proof by the prefix of that id,
// so a fixed one would never be removed again.
jest.mock('../../../services/orderDocuments', () => ({
  uploadOrderDocuments: jest.fn(async (_, [id]: string[]) => [{ key: 'proof', mimeType: null, type: null, fileName: null, id }]),
}));

const card = { _id: 'id-1', name: 'sc_id' } as NonNullable<typeof IdCardStore.store.selectedIdCard>;
const carried = () => CheckoutStore.store.payload.documents.map(({ key }) => key);

test('the order carries the ID that shows, and no other', async () => {
  // One that was chosen for a consultation.
  IdCardStore.activeCheckout('consult');
  IdCardStore.setSelectedIdCard(card);
  // Starts as true, so that the false below proves that mounting without an ID lifts the ban.
  CheckoutStore.setProhibitVoucher(true);
  render(<DiscountId />);
  await act(async () => {});
  expect(uploadOrderDocuments).not.toHaveBeenCalled();
  expect(CheckoutStore.store.prohibitVoucher).toBe(false);

  await act(async () => IdCardStore.setSelectedIdCard(card));
  expect([carried(), CheckoutStore.store.prohibitVoucher]).toEqual([['proof'], true]);

  // A consultation is booked above this page.
  await act(async () => IdCardStore.activeCheckout('consult'));
  expect([carried(), CheckoutStore.store.prohibitVoucher]).toEqual([[], false]);
});
