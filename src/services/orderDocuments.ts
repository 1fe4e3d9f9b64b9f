import { PrescriptionLogo } from '../assets/images/images';
import type { MedicalRecord } from '../graphql/medicalRecordQueries';
import { PHARMA_UPLOAD, type UploadedDocument } from '../graphql/pharmacyCheckoutQueries';
import type { PharmaUploadMutationVariables } from '../graphql/pharmacyCheckoutQueries.generated';
import type { CheckoutPrescription, OrderDocument } from '../stores/CheckoutStore';
import { doctorOf, isPrescribed, sectionOf, wordsOf } from '../utils/medicalRecords';
import { client } from './client';

/** A file as the order carries it. `id`: the row that shows it, which takes the file along when it is removed. */
const toOrderDocument = ({ key, mimeType, type, fileName }: UploadedDocument, id?: string): OrderDocument => ({
  key,
  mimeType,
  type,
  fileName,
  ...(id && { id }),
});

/** Gives files or records to the pharmacy. Each answered document belongs to the row at its place. */
export async function uploadOrderDocuments(variables: PharmaUploadMutationVariables, rowIds: readonly string[], signal?: AbortSignal): Promise<OrderDocument[]> {
  const { data } = await client.mutate({ mutation: PHARMA_UPLOAD, variables, context: { fetchOptions: { signal } } });
  return (data?.pharmaUpload ?? []).map((uploaded, index) => toOrderDocument(uploaded, rowIds[index]));
}

/** A record's e-prescription as the checkout lists it; nothing where nothing was prescribed. */
export function ePrescription(record: MedicalRecord, userId: string): CheckoutPrescription | undefined {
  const prescription = isPrescribed(record) && sectionOf(record, 'prescription');
  if (!prescription) return undefined;
  return {
    id: prescription._id,
    title: wordsOf(record, 'chief_complaint'),
    subTitle: doctorOf(record),
    firstName: record.context?.author?.firstName ?? '',
    type: 'prescription',
    isPrescription: true,
    imageUrl: PrescriptionLogo,
    pictureUrl: null,
    localImage: null,
    prescriptionId: record._id,
    userId,
  };
}
