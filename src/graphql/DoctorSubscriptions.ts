/*
 * Keeps doctor data up to date by pushes from the backend: the on-demand state of one doctor, and
 * two kinds of doctor list for a specialization. The operations have no names, so their generated
 * types are numbered by position, and adding or moving one means matching the types again. The two
 * lists are not interchangeable, as one spreads the shared summary and the other spells out its
 * own fields.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './DoctorSubscriptions.generated';
import { DOCTOR_SUMMARY } from './doctorRecords';

/** Whether one doctor is available on demand. */
export const SUBSCRIBE_DOCTOR_STATUS: TypedDocumentNode<Types.Unnamed_1_Subscription, Types.Unnamed_1_SubscriptionVariables> = gql`
  subscription ($doctorId: String!) {
    doctorStatus(doctorId: $doctorId) {
      doctorId
      isOnDemand
    }
  }
`;

/**
 * Answers in the same shape as GET_DOCTORS, summaries and paging fields alike, but here the
 * specialization is required and there is no filter for top or on-demand doctors.
 */
export const DOCTOR_SUBSCRIPTION: TypedDocumentNode<Types.Unnamed_2_Subscription, Types.Unnamed_2_SubscriptionVariables> = gql`
  subscription ($page: Int, $limit: Int, $institutionId: String, $specializationId: String!) {
    doctorsList(page: $page, limit: $limit, specializationId: $specializationId, institutionId: $institutionId) {
      docs {
        ...DoctorSummaryFields
      }
      totalDocs
      limit
      page
      prevPage
      nextPage
    }
  }
  ${DOCTOR_SUMMARY}
`;

/** Its prices have another shape than those of the doctor lists. */
export const SUBSCRIBE_DOCTORS_SPECIALIZATION: TypedDocumentNode<Types.Unnamed_3_Subscription, Types.Unnamed_3_SubscriptionVariables> = gql`
  subscription ($specializationId: String!) {
    onDemandDoctors(specializationId: $specializationId) {
      docs {
        _id
        firstName
        lastName
        middleName
        prefix
        suffix
        signedUrl
        pricing {
          isArchived
          services {
            type
            unit
            price
            enabled
          }
          specializationId
        }
        rating
        specializations {
          _id
          name
          assets
          alias
          descriptions
          isArchived
          pictureUrl
        }
      }
      totalDocs
      limit
      page
      prevPage
      nextPage
    }
  }
`;
