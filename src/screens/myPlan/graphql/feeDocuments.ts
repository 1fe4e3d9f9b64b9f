import { gql, type TypedDocumentNode } from '@apollo/client';

import { PLAN_TERMS, SUBSCRIPTION_RECORD } from '../../../graphql/AccountQueries';
import type * as Types from './feeDocuments.generated';

/** Ends a plan by paying the fee that is due for it. */
export const UserSubscriptionPlanToCancel: TypedDocumentNode<Types.SubscriptionPlanToCancelMutation, Types.SubscriptionPlanToCancelMutationVariables> = gql`
  mutation SubscriptionPlanToCancel($subsId: Int!, $tokenId: String!, $authId: String!) {
    subscriptionPlanToCancel(subsId: $subsId, tokenId: $tokenId, authId: $authId) {
      ...SubscriptionRecordFields
      subscriptionPlan {
        ...PlanTermsFields
      }
    }
  }
  ${SUBSCRIPTION_RECORD}
  ${PLAN_TERMS}
`;
