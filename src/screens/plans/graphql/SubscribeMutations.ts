/*
 * Defines the mutation that subscribes a person to a plan, with the card token, its authentication
 * and the origin of the sale.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PLAN, SUBSCRIPTION } from '../../../graphql/AccountQueries';
import type * as Types from './SubscribeMutations.generated';

/**
 * All six variables are non-null, so a missing referrer or campaign is refused before the mutation
 * runs. The two fragments at the end define the fields spread above.
 */
export const SubscriptionPlanSubscribe: TypedDocumentNode<Types.SubscriptionPlanToSubscribeMutation, Types.SubscriptionPlanToSubscribeMutationVariables> = gql`
  mutation SubscriptionPlanToSubscribe(
    $subscriptionPlanId: Int!
    $tokenId: String!
    $authenticationId: String!
    $channel: String!
    $referrer: String!
    $campaign: String!
  ) {
    subscriptionPlanToSubscribe(
      subscriptionPlanId: $subscriptionPlanId
      tokenId: $tokenId
      authenticationId: $authenticationId
      channel: $channel
      referrer: $referrer
      campaign: $campaign
    ) {
      ...SubscriptionFields
      lockInEndDate
      subscriptionPlan {
        ...PlanFields
      }
    }
  }
  ${SUBSCRIPTION}
  ${PLAN}
`;
