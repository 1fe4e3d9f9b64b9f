import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';

import {
  GET_USER_MEDICAL_RECORD_DETAILS, GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE, GET_USER_MEDICAL_RECORD_LIST, type MedicalRecord,
} from '../../../graphql/medicalRecordQueries';
import { formatDate } from '../../../utils/dates';
import { doctorOf, isPrescribed, wordsOf } from '../../../utils/medicalRecords';
import { useAllRecords } from './useAllRecords';

/** A record as lists show it. */
export type RecordRow = { id: string; case: string; date: string; doctor: string; record: MedicalRecord };

const rowOf = (record: MedicalRecord): RecordRow => ({
  id: record._id,
  case: wordsOf(record, 'chief_complaint') || 'Consultation',
  date: formatDate(record.context?.startTime, 'MMM D, YYYY'),
  doctor: doctorOf(record),
  record,
});

/** All encounters of a patient. */
export function useEncounters(userId: string) {
  const { records, ...request } = useAllRecords(GET_USER_MEDICAL_RECORD_LIST, { userId }, (data) => data.getUserMedicalRecordsList);
  return { ...request, rows: useMemo(() => records?.map(rowOf), [records]) };
}

/** The encounters in which a doctor prescribed something. */
export function usePrescriptions(userId: string) {
  const variables = { userId, recordType: 'prescription' } as const;
  const { records, ...request } = useAllRecords(GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE, variables, (data) => data.getUserMedicalRecordDetailsByType);
  return { ...request, rows: useMemo(() => records?.filter(isPrescribed).map(rowOf), [records]) };
}

/** Lists hold their records whole. Handed on, one opens at once while it is asked for again. */
export function useHandOn(userId: string) {
  const client = useApolloClient();
  return ({ id, record }: RecordRow) =>
    void client.writeQuery({ query: GET_USER_MEDICAL_RECORD_DETAILS, variables: { userId, encounterId: id }, data: { getUserMedicalRecordDetails: record } });
}
