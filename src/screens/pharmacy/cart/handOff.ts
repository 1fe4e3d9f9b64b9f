/*
 * Turns the ticked cart lines into what the checkout store needs, but only while they stay as the
 * person last saw them. The hand-off first lets pending changes settle and compares the lines
 * before and after. It then attaches e-prescriptions, checks stock and instructions, and writes
 * the order summary last. The lines are read afresh from the shared cart at each step, because
 * every wait may change them.
 */
import { GET_USER_MEDICAL_RECORD_DETAILS, GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE } from '../../../graphql/medicalRecordQueries';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { ePrescription, uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore, type OrderDocument, type OrderSummarySku, type StoreOrderSummary } from '../../../stores/CheckoutStore';
import { CartItemConsent } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';
import { cart } from './cart';
import { amountOf, type Group, type Line, priceOf } from './lines';

function summaryLine(line: Line): OrderSummarySku {
  const { _id, quantity, product, consent, replacementItem } = line;
  // A missing product gives nulls and an empty productId instead of throwing. At most one of the
  // three consent flags is true, since each compares the same value with a different choice.
  return {
    id: _id,
    quantity,
    productCode: product?.productCode ?? null,
    productId: product?._id ?? '',
    categoryId: product?.category ?? null,
    brandName: product?.name ?? null,
    packStrength: product?.packStrength ?? null,
    medicineType: product?.medicineType ?? null,
    imgUrl: { uri: product?.image?.signedUrl ?? null },
    price: priceOf(line),
    instructions: {
      replaceItem: replacementItem?.product?.name ?? '',
      removeItem: consent === CartItemConsent.REMOVE,
      cancelOrder: consent === CartItemConsent.CANCEL_ORDER,
      replaceItemRecommended: consent === CartItemConsent.RECOMMENDED,
    },
  };
}

/** The ticked lines as the checkout takes them over, pharmacy by pharmacy. */
const orderSummaryOf = (groups: readonly Group[]): StoreOrderSummary[] =>
  groups.map(({ store, items }) => ({
    id: store._id,
    pharmacy: store.name,
    total: amountOf(items),
    quantity: items.length,
    logo: { uri: store.company?.logo?.signedUrl ?? null },
    sku: items.map(summaryLine),
  }));

/** One that is too old for the first page of its list. */
async function readRecord(userId: string, encounterId: string) {
  // A failed request becomes undefined, so one unreadable record can't reject the Promise.all in
  // prescriptionsOf.
  const { data } = await client
    .query({ query: GET_USER_MEDICAL_RECORD_DETAILS, variables: { userId, encounterId }, fetchPolicy: 'network-only', errorPolicy: 'all' })
    .catch(() => ({ data: undefined }));
  return data?.getUserMedicalRecordDetails;
}

/** A person's records with prescriptions; none when they can't be read. */
async function prescriptionsOf(userId: string, ids: readonly string[]) {
  const { data } = await client
    .query({
      query: GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE,
      variables: { userId, recordType: 'prescription' },
      fetchPolicy: 'network-only',
      errorPolicy: 'all',
    })
    .catch(() => ({ data: undefined }));
  const first = data?.getUserMedicalRecordDetailsByType?.data ?? [];
  // Only ids absent from the first answer cost a request of their own. If that answer failed,
  // first is empty and each id is looked up singly.
  const records = await Promise.all(ids.map((id) => first.find(({ _id }) => _id === id) ?? readRecord(userId, id)));
  // A record that wasn't found adds nothing, so the result can be shorter than ids.
  return records.flatMap((record) => (record && ePrescription(record, userId)) ?? []);
}

/** Attaches the e-prescriptions that lines were bought from, in place of any attached before. */
async function attachPrescriptions(lines: readonly Line[]): Promise<OrderDocument[]> {
  // Runs before the early return, so a cart without prescriptions also loses what an earlier
  // attempt attached.
  CheckoutStore.detachPrescriptions();
  const ids = [...new Set(lines.flatMap(({ prescriptionId }) => prescriptionId || []))];
  if (!ids.length) return [];
  try {
    const patients = [...new Set(lines.flatMap(({ prescriptionId, userId }) => (prescriptionId && userId) || []))];
    // Each patient is asked only for ids on their own lines: with P1 on Ana's line and P2 on
    // Ben's, Ana's list is P1 alone.
    const idsOf = (patient: string) => ids.filter((id) => lines.some(({ prescriptionId, userId }) => prescriptionId === id && userId === patient));
    const prescriptions = (await Promise.all(patients.map((patient) => prescriptionsOf(patient, idsOf(patient))))).flat();
    const rowIds = prescriptions.map(({ id }) => id);
    // The upload comes before the store is filled; if it throws, none of the setters below has
    // run.
    const documents = await uploadOrderDocuments({ type: 'PRESCRIPTION', ehrIds: rowIds }, rowIds);
    CheckoutStore.setDocuments(documents);
    CheckoutStore.setPrescriptions(prescriptions);
    CheckoutStore.setPrescriptionId(ids);
    CheckoutStore.setExternalIds(ids.map((id) => ({ id, name: 'Consultation ID' })));
    return documents;
  } catch (failure) {
    showAlert({ title: 'Something went wrong', message: errorText(failure) });
    // An empty list doesn't stop the hand-off; it lets handOff mark a prescription as required
    // when an RX line is present.
    return [];
  }
}

/** Gives the ticked lines to the checkout, exactly as the backend holds them. Tells whether it did; the person hears why not. */
export async function handOff(): Promise<boolean> {
  // A function, not a value: answers from the backend can replace the groups during the waits
  // below. Pharmacies with nothing ticked are left out.
  const ticked = () =>
    cart.store.groups.flatMap(({ store, items }) => {
      const chosen = items.filter(({ isTicked, isLeaving }) => isTicked && !isLeaving);
      return chosen.length ? [{ store, items: chosen }] : [];
    });
  const lines = () => ticked().flatMap(({ items }) => items);
  const refuse = (title: string) => {
    showAlert({ title });
    return false;
  };

  if (!lines().length) return refuse('You have not selected any items for checkout');
  // A field left without a number makes its line cost 0 in amountOf. Clearing the entry brings the
  // last quantity back into the sum: 3 packs at 12.50 count as 37.50 again.
  lines().forEach(({ _id }) => cart.leaveField(_id));
  const wanted = () => JSON.stringify(lines().map(({ _id, quantity, consent }) => [_id, quantity, consent]));
  // Must be taken before the first await. If a line goes from 2 packs to 1 meanwhile, the two
  // strings differ and the hand-off is refused; so does a line that disappears or changes its
  // instruction.
  const seen = wanted();
  // What was still travelling may have been refused: nobody has seen yet what that leaves.
  if (!(await cart.settle(lines()))) return false;
  // Another page or phone may have changed them.
  await cart.catchUp();
  if (wanted() !== seen) return refuse('Your cart has changed. Please check it before you go on.');

  const documents = await attachPrescriptions(lines());
  if (lines().some(({ isOutOfStock }) => isOutOfStock)) return refuse('Some items in your cart is out of stock');
  if (lines().some(({ consent }) => !consent)) return refuse('Please set instructions in some items in your cart');
  CheckoutStore.setIsPrescriptionRequired(!documents.length && lines().some(({ product }) => product?.medicineType === 'RX'));
  CheckoutStore.setItemIds(lines().map(({ _id }) => _id));
  CheckoutStore.setOrderSummary(orderSummaryOf(ticked()));
  return true;
}
