import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './ActivityQueries.generated';

/** The consultations that are due, booked, or waiting for their doctor. */
export const GET_USER_ACTIVITIES: TypedDocumentNode<Types.GetUserActivitiesQuery, Types.GetUserActivitiesQueryVariables> = gql`
  query GetUserActivities {
    getUserActivities {
      todaysEvents {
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
      pendingEvents {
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
      upcomingEvents {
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
    }
  }
`;

export type ActivityEvent = NonNullable<NonNullable<Types.GetUserActivitiesQuery['getUserActivities']>['todaysEvents']>[number];
