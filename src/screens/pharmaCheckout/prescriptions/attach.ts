import { randomUUID } from 'expo-crypto';

import { PrescriptionLogo } from '../../../assets/images/images';
import type { PharmaUploadMutationVariables } from '../../../graphql/pharmacyCheckoutQueries.generated';
import type { PickedFile } from '../../../platform/pickers/picked';
import { Refused } from '../../../services/failure';
import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore, type CheckoutPrescription } from '../../../stores/CheckoutStore';
import { formatDate } from '../../../utils/dates';
import { asUpload, lighter } from '../../../utils/fileUtils';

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
let underWay: AbortController | undefined;

/** Takes back what is on its way, with its request. */
export function stopUpload(): void {
  underWay?.abort();
  underWay = undefined;
  CheckoutStore.setPrescriptionsLoading(false);
}

/** Sends picked files while the order waits. One that was stopped gives nothing, and leaves the next one's waiting alone. */
export async function uploadPicked(picked: readonly PickedFile[], sizes: readonly (number | null)[]): Promise<(() => void) | undefined> {
  const own = new AbortController();
  const { signal } = own;
  underWay = own;
  CheckoutStore.setPrescriptionsLoading(true);
  async function send() {
    const documents = await Promise.all(picked.map((file) => lighter(asUpload(file))));
    return upload({ documents }, picked.map((file, index) => rowOf(file, sizes[index] ?? undefined)), signal);
  }
  try {
    return await Promise.race([send(), new Promise<undefined>((end) => signal.addEventListener('abort', () => end(undefined)))]);
  } finally {
    if (underWay === own) stopUpload();
  }
}

type Source = Pick<PharmaUploadMutationVariables, 'documents' | 'ehrIds'>;

/**
 * Gives prescriptions to the pharmacy. They belong to the order once the returned function has run: whoever has left
 * the checkout meanwhile takes nothing along.
 */
export async function upload(source: Source, rows: readonly CheckoutPrescription[], signal?: AbortSignal): Promise<() => void> {
  const documents = await uploadOrderDocuments({ type: 'PRESCRIPTION', ...source }, rows.map(({ id }) => id), signal);
  if (documents.length < rows.length) throw new Refused('Your prescription could not be attached. Please try again.');
  return () => {
    const { payload, prescriptions } = CheckoutStore.store;
    CheckoutStore.setDocuments([...payload.documents, ...documents]);
    CheckoutStore.setPrescriptions([...prescriptions, ...rows]);
    CheckoutStore.setIsPrescriptionRequired(false);
  };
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
