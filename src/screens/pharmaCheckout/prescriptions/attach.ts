import { randomUUID } from 'expo-crypto';

import { PrescriptionLogo } from '../../../assets/images/images';
import type { PharmaUploadMutationVariables } from '../../../graphql/pharmacyCheckoutQueries.generated';
import { smallerPhoto } from '../../../platform/photos';
import type { PickedFile } from '../../../platform/pickers/picked';
import { Refused } from '../../../services/failure';
import { uploadOrderDocuments } from '../../../services/orderDocuments';
import { CheckoutStore, type CheckoutPrescription } from '../../../stores/CheckoutStore';
import { formatDate } from '../../../utils/dates';
import { asUpload } from '../../../utils/fileUtils';

/** In bytes, as the pharmacies take them. */
const LARGEST = 5 * 1024 * 1024;

/** From here on a photo is worth making smaller. */
const HEAVY = 1024 * 1024;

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

/** Small on the line, and the smallest digits of a dose still read. */
export const readablePhoto = (uri: string) => smallerPhoto(uri, { longest: 2000, quality: 0.7 });

/** A picked file as it travels: a photo in its full size would take minutes on a bad line. */
export async function lightUpload(file: PickedFile, bytes: number | null) {
  if (file.type !== 'image' || (bytes ?? 0) < HEAVY) return asUpload(file);
  const uri = await readablePhoto(file.uri).catch(() => undefined);
  return asUpload(uri ? { uri, mimeType: 'image/jpeg' } : file);
}

type Source = Pick<PharmaUploadMutationVariables, 'documents' | 'ehrIds'>;

/**
 * Gives prescriptions to the pharmacy. They belong to the order once the returned function has run: whoever has left
 * the checkout meanwhile takes nothing along.
 */
export async function upload(source: Source, rows: readonly CheckoutPrescription[]): Promise<() => void> {
  const documents = await uploadOrderDocuments({ type: 'PRESCRIPTION', ...source }, rows.map(({ id }) => id));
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
