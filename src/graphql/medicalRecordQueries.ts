/*
 * Reads a patient's medical records: all of them by page, one type by page, or those of a single
 * encounter, plus a PDF. The three record queries spread the same fragment, so one MedicalRecord
 * type serves lists and details alike. `userId` selects the patient in each of these three, while
 * the PDF is asked for by record.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PAGE } from './page';
import type * as Types from './medicalRecordQueries.generated';

/** What one finished consultation has left. Patients go by the holder's `externalClientId` or a dependent's `_id`. */
export type MedicalRecord = Types.MedicalRecordFieldsFragment;

/**
 * `children` holds the record's contents as typed entries, and `context` tells who wrote it, where
 * and for which appointment.
 */
const MEDICAL_RECORD = gql`
  fragment MedicalRecordFields on MedicalRecord {
    _id
    uuid
    children {
      _id
      name
      type
      values
    }
    context {
      _id
      author {
        _id
        id
        firstName
        middleName
        lastName
        specializations
        prcNumber
      }
      healthCareFacility {
        _id
        name
        alias
      }
      appointment {
        appointmentId
        service
        file {
          filename
          mimetype
          originalname
        }
      }
      commitTime
      startTime
      endTime
      encounterNanoid
      patientVisitType
    }
  }
`;

/**
 * The paging fields lie beside `data` on the same object. While `hasNextPage` is true, `nextPage`
 * is the value for the next `page`.
 */
export const GET_USER_MEDICAL_RECORD_LIST: TypedDocumentNode<Types.GetUserMedicalRecordsListQuery, Types.GetUserMedicalRecordsListQueryVariables> = gql`
  query GetUserMedicalRecordsList($userId: String!, $page: Int, $limit: Int) {
    getUserMedicalRecordsList(userId: $userId, page: $page, limit: $limit) {
      data {
        ...MedicalRecordFields
      }
      ...PageFields
    }
  }
  ${MEDICAL_RECORD}
  ${PAGE}
`;

/**
 * Differs from the full list only in the required `recordType`, so a screen can page through both
 * in the same way.
 */
export const GET_USER_MEDICAL_RECORD_DETAILS_BY_TYPE: TypedDocumentNode<
  Types.GetUserMedicalRecordDetailsByTypeQuery,
  Types.GetUserMedicalRecordDetailsByTypeQueryVariables
> = gql`
  query GetUserMedicalRecordDetailsByType($userId: String!, $recordType: UserMedicalRecordsType!, $page: Int, $limit: Int) {
    getUserMedicalRecordDetailsByType(userId: $userId, recordType: $recordType, page: $page, limit: $limit) {
      data {
        ...MedicalRecordFields
      }
      ...PageFields
    }
  }
  ${MEDICAL_RECORD}
  ${PAGE}
`;

/**
 * Has no paging: the fragment is spread directly on the result, with no `data` around it.
 */
export const GET_USER_MEDICAL_RECORD_DETAILS: TypedDocumentNode<
  Types.GetUserMedicalRecordDetailsQuery,
  Types.GetUserMedicalRecordDetailsQueryVariables
> = gql`
  query GetUserMedicalRecordDetails($userId: String!, $encounterId: String!) {
    getUserMedicalRecordDetails(userId: $userId, encounterId: $encounterId) {
      ...MedicalRecordFields
    }
  }
  ${MEDICAL_RECORD}
`;

/**
 * Takes no `userId`, and answers with a URL to the file rather than its contents.
 */
export const GET_USER_PDF: TypedDocumentNode<Types.GetUserMedicalRecordPdfQuery, Types.GetUserMedicalRecordPdfQueryVariables> = gql`
  query GetUserMedicalRecordPDF($ehrId: String!) {
    getUserMedicalRecordPDF(ehrId: $ehrId) {
      signedUrl
    }
  }
`;
