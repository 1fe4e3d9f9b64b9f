/*
 * Asks in one request for three lists of consultations: today's, the pending and the upcoming
 * ones. They share one fragment, so `ActivityEvent` describes an entry whichever list it comes
 * from, and code can treat them alike.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ActivityQueries.generated';

export type ActivityEvent = Types.ActivityEventFieldsFragment;

/**
 * A field added here reaches all three lists. Another document that spreads the fragment has to
 * append this definition, as the query below does.
 */
export const ACTIVITY_EVENT = gql`
  fragment ActivityEventFields on ActivityEvent {
    _id
    service
    doctor {
      firstName
      lastName
      middleName
      profilePicture
      suffix
    }
    specialization {
      name
      alias
    }
    roomUrl
    startDate
    endDate
    status
  }
`;

/** The consultations that are due, booked, or waiting for their doctor. */
export const GET_USER_ACTIVITIES: TypedDocumentNode<Types.GetUserActivitiesQuery, Types.GetUserActivitiesQueryVariables> = gql`
  query GetUserActivities {
    getUserActivities {
      todaysEvents {
        ...ActivityEventFields
      }
      pendingEvents {
        ...ActivityEventFields
      }
      upcomingEvents {
        ...ActivityEventFields
      }
    }
  }
  ${ACTIVITY_EVENT}
`;
