import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { GET_CONSULTATION_EVENT_BY_ID } from '../../../graphql/ConsultationQueries';
import { GET_USER_DEPENDENTS } from '../../../graphql/DependentQueries';
import type { MedicalRecord } from '../../../graphql/medicalRecordQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { formatDay, storedDay } from '../../../utils/dates';

const known = { fetchPolicy: 'cache-first', errorPolicy: 'all' } as const;

/**
 * What opens a record's documents: the patient's birthday as MMDDYYYY. Nothing while it is looked for or when that
 * failed, empty when there is none. The consultation tells whose it was; without its word the record's own patient counts.
 */
export function usePassword(record: MedicalRecord | null | undefined, userId: string) {
  const eventId = record?.context?.appointment?.appointmentId;
  const event = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, eventId ? { ...known, variables: { eventId } } : undefined);
  const account = useFreshQuery(FETCH_USER_DATA_V2, record ? known : undefined);
  const holder = account.data?.fetchUserDataV2;

  const patient = event.data?.getConsultationEventById?.requestBy?.id ?? userId;
  const isHolder = patient === holder?._id || patient === holder?.externalClientId;
  const family = useFreshQuery(GET_USER_DEPENDENTS, holder && !event.loading && !isHolder ? known : undefined);

  const failed = [account, family].find(({ error }) => error);
  const isKnown = record && !event.loading && !account.loading && !family.loading && !failed;
  const birthdate = isHolder ? holder?.birthdate : family.data?.getUserDependents?.find(({ _id }) => _id === patient)?.birthdate;
  return {
    password: isKnown ? formatDay(storedDay(birthdate), 'MMDDYYYY') : undefined,
    failure: failed && { error: failed.error, refetch: (): Promise<unknown> => failed.refetch() },
  };
}
