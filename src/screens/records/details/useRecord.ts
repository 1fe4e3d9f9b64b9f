import { GET_USER_MEDICAL_RECORD_DETAILS, GET_USER_PDF } from '../../../graphql/medicalRecordQueries';
import { Refused } from '../../../services/failure';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

/** One record. What a list has handed on shows at once. */
export function useRecord(userId: string, encounterId: string) {
  const { data, ...request } = useFreshQuery(GET_USER_MEDICAL_RECORD_DETAILS, {
    variables: { userId, encounterId },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
  });
  return { ...request, record: data?.getUserMedicalRecordDetails };
}

/** The signed document of a record's section. Without a section nothing is asked. */
export function useDocument(sectionId: string | undefined) {
  const { data, loading, error, refetch } = useFreshQuery(
    GET_USER_PDF,
    sectionId ? { variables: { ehrId: sectionId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined,
  );
  const url = data?.getUserMedicalRecordPDF?.signedUrl ?? undefined;

  /** For who wants the document now: asks again for a missing address. */
  async function address(): Promise<string> {
    const found = url ?? (sectionId && (await refetch()).data?.getUserMedicalRecordPDF?.signedUrl);
    if (!found) throw new Refused('This document is not ready yet. Please try again later.');
    return found;
  }

  return { url, loading, error, refetch, address };
}

export type SignedDocument = ReturnType<typeof useDocument>;
