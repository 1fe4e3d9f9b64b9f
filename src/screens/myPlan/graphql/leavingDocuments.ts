import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './leavingDocuments.generated';

/** Of the signed-in person, whatever plan they ask about. */
export const VerifySubscriptionPlanLockInPeriod: TypedDocumentNode<
  Types.VerifySubscriptionPlanLockInPeriodQuery,
  Types.VerifySubscriptionPlanLockInPeriodQueryVariables
> = gql`
  query VerifySubscriptionPlanLockInPeriod {
    verifySubscriptionPlanLockInPeriod {
      isLockedIn
      lockInEndDate
      lockInPeriod {
        id
        intervals
        length
        type
        price
      }
      subscribeDate
    }
  }
`;

/** Ends a plan for which nothing is due. */
export const SubscriptionPlanToCancel: TypedDocumentNode<Types.SubscriptionPlanToCancelMutation, Types.SubscriptionPlanToCancelMutationVariables> = gql`
  mutation SubscriptionPlanToCancel($subsId: Int) {
    subscriptionPlanToCancel(subsId: $subsId) {
      id
      recurringPaymentId
    }
  }
`;
