import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';

import {
  GET_USER_MEDICAL_RECORD_DETAILS, GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE, GET_USER_MEDICAL_RECORD_LIST, type MedicalRecord,
} from '../../../graphql/medicalRecordQueries';
import { useWholeList } from '../../../services/live/useWholeList';
import { formatDate } from '../../../utils/dates';
import { doctorOf, isPrescribed, wordsOf } from '../../../utils/medicalRecords';

/** A record as lists show it. */
export type RecordRow = { id: string; case: string; date: string; doctor: string; record: MedicalRecord };

const rowOf = (record: MedicalRecord): RecordRow => ({
  id: record._id,
  case: wordsOf(record, 'chief_complaint') || 'Consultation',
  date: formatDate(record.context?.startTime, 'MMM D, YYYY'),
  doctor: doctorOf(record),
  record,
});

type Page = { data: MedicalRecord[] | null; totalDocs: number | null } | null;
const pageOf = (answer: Page) => answer && { docs: answer.data, totalDocs: answer.totalDocs };

/** All encounters of a patient. */
export function useEncounters(userId: string) {
  const { docs, ...request } = useWholeList(GET_USER_MEDICAL_RECORD_LIST, {
    variables: { userId },
    page: (data) => pageOf(data.getUserMedicalRecordsList),
    isOrdered: true,
  });
  return { ...request, rows: useMemo(() => docs?.map(rowOf), [docs]) };
}

/** The encounters in which a doctor prescribed something. */
export function usePrescriptions(userId: string) {
  const { docs, ...request } = useWholeList(GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE, {
    variables: { userId, recordType: 'prescription' },
    page: (data) => pageOf(data.getUserMedicalRecordDetailsByType),
    isOrdered: true,
  });
  return { ...request, rows: useMemo(() => docs?.filter(isPrescribed).map(rowOf), [docs]) };
}

/** Lists hold their records whole. Handed on, one opens at once while it is asked for again. */
export function useHandOn(userId: string) {
  const client = useApolloClient();
  return ({ id, record }: RecordRow) =>
    void client.writeQuery({ query: GET_USER_MEDICAL_RECORD_DETAILS, variables: { userId, encounterId: id }, data: { getUserMedicalRecordDetails: record } });
}
