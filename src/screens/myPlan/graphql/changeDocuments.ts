/*
 * Two mutations that move a subscription to another plan, one up and one down. Both require a
 * tokenId and an authenticationId along with referrer, channel and campaign, and both read back
 * the record with the terms, tagline and description of its plan.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PLAN_TERMS, SUBSCRIPTION_RECORD } from '../../../graphql/AccountQueries';
import type * as Types from './changeDocuments.generated';

/**
 * Only unsubscribeChannel may be left out; the other variables are non-null. The two fragments at
 * the end belong to the spreads above them: a spread without its definition makes the document
 * invalid.
 */
export const SubscriptionPlanToUpgrade: TypedDocumentNode<Types.SubscriptionPlanToUpgradeMutation, Types.SubscriptionPlanToUpgradeMutationVariables> = gql`
  mutation SubscriptionPlanToUpgrade(
    $subscriptionPlanToUpgradeId: Int!
    $referrer: String!
    $channel: String!
    $campaign: String!
    $tokenId: String!
    $authenticationId: String!
    $subscriptionPlanId: Int!
    $unsubscribeChannel: String
  ) {
    subscriptionPlanToUpgrade(
      id: $subscriptionPlanToUpgradeId
      referrer: $referrer
      channel: $channel
      campaign: $campaign
      tokenId: $tokenId
      authenticationId: $authenticationId
      subscriptionPlanId: $subscriptionPlanId
      unsubscribeChannel: $unsubscribeChannel
    ) {
      ...SubscriptionRecordFields
      subscriptionPlan {
        ...PlanTermsFields
        tagline
        description
      }
    }
  }
  ${SUBSCRIPTION_RECORD}
  ${PLAN_TERMS}
`;

/**
 * Names the record's fields itself, so a field added to SubscriptionRecordFields doesn't arrive
 * here. That fragment isn't appended either, as GraphQL rejects one that is defined but not used.
 */
export const subscriptionPlanToDowngrade: TypedDocumentNode<
  Types.SubscriptionPlanToDowngradeMutation,
  Types.SubscriptionPlanToDowngradeMutationVariables
> = gql`
  mutation SubscriptionPlanToDowngrade(
    $subscriptionPlanToDowngradeId: Int!
    $subscriptionPlanId: Int!
    $tokenId: String!
    $authenticationId: String!
    $referrer: String!
    $channel: String!
    $campaign: String!
  ) {
    subscriptionPlanToDowngrade(
      id: $subscriptionPlanToDowngradeId
      subscriptionPlanId: $subscriptionPlanId
      tokenId: $tokenId
      authenticationId: $authenticationId
      referrer: $referrer
      channel: $channel
      campaign: $campaign
    ) {
      id
      userDetailId
      expiry
      recurringPaymentId
      subscribeDate
      subscriptionPlan {
        ...PlanTermsFields
        tagline
        description
      }
    }
  }
  ${PLAN_TERMS}
`;
