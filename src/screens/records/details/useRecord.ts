import { GET_USER_MEDICAL_RECORD_DETAILS, GET_USER_PDF } from '../../../graphql/medicalRecordQueries';
import { client } from '../../../services/client';
import { Refused } from '../../../services/failure';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

/** One record. What a list has handed on shows at once. */
export function useRecord(userId: string, encounterId: string) {
  const { data, ...request } = useFreshQuery(GET_USER_MEDICAL_RECORD_DETAILS, {
    variables: { userId, encounterId },
    fetchPolicy: 'cache-and-network',
    errorPolicy: 'all',
  });
  const record = data?.getUserMedicalRecordDetails;
  // Parts that could not be read are not empty: nobody may take them for "no prescription".
  const isUnread = !record?.children && Boolean(request.asking || request.partError);
  return { ...request, record: isUnread ? undefined : record, loading: request.asking, error: request.partError };
}

/** The signed document of a record's section, for a page that shows it. Without a section nothing is asked. */
export function useDocument(sectionId: string | undefined) {
  const { data, loading, error, refetch } = useFreshQuery(
    GET_USER_PDF,
    sectionId ? { variables: { ehrId: sectionId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined,
  );
  return { url: data?.getUserMedicalRecordPDF?.signedUrl ?? undefined, loading, error, refetch };
}

export type SignedDocument = ReturnType<typeof useDocument>;

/** Where a section's signed document is to be had now: such an address runs out soon. */
export async function documentAddress(sectionId: string | undefined): Promise<string> {
  const answer = sectionId ? await client.query({ query: GET_USER_PDF, variables: { ehrId: sectionId }, fetchPolicy: 'network-only' }) : undefined;
  const address = answer?.data?.getUserMedicalRecordPDF?.signedUrl;
  if (!address) throw new Refused('This document is not ready yet. Please try again later.');
  return address;
}
