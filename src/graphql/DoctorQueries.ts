/*
 * Finds doctors, reads one in full, and tells when a doctor can be booked and for what price. The
 * lists give summaries or a bare id, and the id then leads to the profile, the services or the
 * schedule. The result types take their names from the operations and not from the constants, so
 * similar names need care: `GetDoctorsQuery` belongs to the count at the end and not to
 * GET_DOCTORS.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './DoctorQueries.generated';
import { DOCTOR_SUMMARY } from './doctorRecords';

// Some operations have no name, as the backend expects. The generator numbers their types from the top of the file:
// `Unnamed_1_Query` belongs to the first of them.

export const GET_DOCTOR: TypedDocumentNode<Types.Unnamed_1_Query, Types.Unnamed_1_QueryVariables> = gql`
  query ($id: String!) {
    doctor(id: $id) {
      id
      firstName
      lastName
      middleName
      about
      affiliations {
        alias
        assets
        descriptions
        id
        name
      }
      experience
      isOnDemand
      languages
      prefix
      rating
      reviews {
        customerName
        signedUrl
        rating
        review
      }
      schedules {
        day
        start
        end
      }
      services {
        commission
        price
        enabled
        type
        unit
        alias
        description
      }
      signedUrl
      specializations {
        id
        name
        alias
        description
      }
      suffix
    }
  }
`;

/**
 * The profile without null; a caller has to deal with a missing doctor before using it.
 */
export type DoctorProfile = NonNullable<Types.Unnamed_1_Query['doctor']>;

/**
 * The second unnamed operation, hence `Unnamed_2_`. Another unnamed one put in above it would
 * shift the number, and these types would then describe the wrong query. The filters are all
 * optional, and the paging fields are written out here.
 */
export const GET_DOCTORS: TypedDocumentNode<Types.Unnamed_2_Query, Types.Unnamed_2_QueryVariables> = gql`
  query ($page: Int, $limit: Int, $specializationId: String, $institutionId: String, $top: Boolean, $onDemand: Boolean) {
    getDoctors(page: $page, limit: $limit, specializationId: $specializationId, institutionId: $institutionId, top: $top, onDemand: $onDemand) {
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

/**
 * Yields only an id, so showing the doctor takes a second query such as GET_DOCTOR.
 */
export const GET_FEATURED_DOCTOR: TypedDocumentNode<Types.GetFeaturedDoctorQuery, Types.GetFeaturedDoctorQueryVariables> = gql`
  query GetFeaturedDoctor($specializationId: String!) {
    getFeaturedDoctor(specializationId: $specializationId) {
      doctorId
    }
  }
`;

/**
 * Needs the specialization as well as the doctor. Each date is split into morning, afternoon and
 * evening, and each of these has its own availability, start and end, so a date must not be judged
 * by one of them alone.
 */
export const GET_DOCTOR_AVAILABLE_SCHEDULE: TypedDocumentNode<
  Types.GetDoctorAvailableScheduleQuery,
  Types.GetDoctorAvailableScheduleQueryVariables
> = gql`
  query getDoctorAvailableSchedule($doctorId: String!, $specializationId: String!) {
    getDoctorAvailableSchedule(doctorId: $doctorId, specializationId: $specializationId) {
      days
      doctorId
      schedules {
        render
        greyedOut
        date
        day
        afternoon {
          isAvailable
          start
          end
          render
        }
        evening {
          isAvailable
          start
          end
          render
        }
        morning {
          isAvailable
          start
          end
          render
        }
      }
    }
  }
`;

/**
 * Reads the same `doctor` field as GET_DOCTOR with the same selection of services, for callers
 * that need prices without the whole profile.
 */
export const GET_DOCTOR_SERVICES: TypedDocumentNode<Types.DoctorQuery, Types.DoctorQueryVariables> = gql`
  query Doctor($doctorId: String!) {
    doctor(id: $doctorId) {
      services {
        commission
        price
        enabled
        type
        unit
        alias
        description
      }
    }
  }
`;

/**
 * Leaves out `docs` and so fetches a number without the doctors. Nothing here fixes the count to
 * those on demand: the caller has to pass `onDemand: true`, or that filter is not applied.
 */
export const GET_TOTAL_ONDEMAND_DOCTORS: TypedDocumentNode<Types.GetDoctorsQuery, Types.GetDoctorsQueryVariables> = gql`
  query GetDoctors($specializationId: String, $onDemand: Boolean) {
    getDoctors(specializationId: $specializationId, onDemand: $onDemand) {
      totalDocs
    }
  }
`;
