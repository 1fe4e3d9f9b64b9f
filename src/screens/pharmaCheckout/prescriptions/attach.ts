import { randomUUID } from 'expo-crypto';

import { PrescriptionLogo } from '../../../assets/images/images';
import type { PharmaUploadMutationVariables } from '../../../graphql/pharmacyCheckoutQueries.generated';
import { showAlert } from '../../../platform/alert';
import type { PickedFile } from '../../../platform/pickers/picked';
import { Refused } from '../../../services/failure';
import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore, type CheckoutPrescription } from '../../../stores/CheckoutStore';
import { formatDate } from '../../../utils/dates';
import { errorText } from '../../../utils/errorText';
import { asUpload } from '../../../utils/fileUtils';

/** In bytes, as the pharmacies take them. */
const LARGEST = 5 * 1024 * 1024;

export const isTooLarge = (bytes: number | null) => (bytes ?? 0) > LARGEST;

const today = () => formatDate(new Date(), 'MMM D, YYYY');

export const composeSubtitle = (bytes: number) => `${today()} | ${(bytes / 1024 / 1024).toFixed(2)} mb`;

/** A picked file as the checkout lists it. `bytes` are told where they are known. */
export function rowOf({ uri, name, fileName, mimeType }: PickedFile, bytes?: number): CheckoutPrescription {
  const isPicture = asUpload({ uri, name, mimeType }).type.startsWith('image/');
  return {
    id: randomUUID(),
    title: fileName ?? name,
    subTitle: bytes === undefined ? today() : composeSubtitle(bytes),
    ...(isPicture ? { localImage: uri } : { imageUrl: PrescriptionLogo }),
  };
}

/** What is on its way to the pharmacy: the order waits for it. */
const underWay = new Set<AbortController>();

/** Takes back what is on its way, with its requests. */
export function stopUploads(): void {
  underWay.forEach((one) => one.abort());
  underWay.clear();
  CheckoutStore.setPrescriptionsLoading(false);
}

type Source = Pick<PharmaUploadMutationVariables, 'documents' | 'ehrIds'>;

/**
 * Gives prescriptions to the pharmacy, and tells whether they go with the order now. The order waits for them, and a
 * failure is told, also when the page on which they were chosen has been left. What was stopped adds nothing later.
 */
export async function attach(
  rows: readonly CheckoutPrescription[],
  source: () => Promise<Source>,
  tell = (reason: string) => showAlert({ title: reason }),
): Promise<boolean> {
  const own = new AbortController();
  const { signal } = own;
  underWay.add(own);
  CheckoutStore.setPrescriptionsLoading(true);

  async function send() {
    const documents = await uploadOrderDocuments({ type: 'PRESCRIPTION', ...(await source()) }, rows.map(({ id }) => id), signal);
    if (signal.aborted) return false;
    if (documents.length < rows.length) throw new Refused('Your prescription could not be attached. Please try again.');
    const { payload, prescriptions } = CheckoutStore.store;
    // The same record may have been chosen again meanwhile.
    const isNew = ({ id }: { id?: string }) => prescriptions.every((one) => one.id !== id);
    CheckoutStore.setDocuments([...payload.documents, ...documents.filter(isNew)]);
    CheckoutStore.setPrescriptions([...prescriptions, ...rows.filter(isNew)]);
    CheckoutStore.setIsPrescriptionRequired(false);
    return true;
  }
  try {
    return await Promise.race([send(), new Promise<false>((end) => signal.addEventListener('abort', () => end(false)))]);
  } catch (failure) {
    tell(errorText(failure));
    return false;
  } finally {
    underWay.delete(own);
    if (underWay.size === 0) CheckoutStore.setPrescriptionsLoading(false);
  }
}

/** Takes a prescription back, with its document. */
export function remove(id: string): void {
  const { prescriptions, payload, orderSummary } = CheckoutStore.store;
  const rest = prescriptions.filter((one) => one.id !== id);
  CheckoutStore.setPrescriptions(rest);
  CheckoutStore.setDocuments(payload.documents.filter((one) => one.id !== id));
  const needsOne = orderSummary.some(({ sku }) => sku.some(({ medicineType }) => medicineType === 'RX'));
  if (rest.length === 0 && needsOne) CheckoutStore.setIsPrescriptionRequired(true);
}
