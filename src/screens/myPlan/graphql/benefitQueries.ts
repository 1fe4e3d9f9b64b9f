/*
 * The query for the benefits of one subscription with their credits, and the type of a single
 * benefit.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './benefitQueries.generated';

/**
 * A list that is null is ruled out first, as [number] can only pick an entry from an array.
 */
export type SubscriptionBenefit = NonNullable<Types.SubscriptionBenefitsQuery['subscriptionBenefits']>[number];

export const SUBSCRIPTION_PLAN_BENEFITS: TypedDocumentNode<Types.SubscriptionBenefitsQuery, Types.SubscriptionBenefitsQueryVariables> = gql`
  query SubscriptionBenefits($subscriptionId: Int!) {
    subscriptionBenefits(subscriptionId: $subscriptionId) {
      benefitDetails
      consumedCredits
      id
      maxCredits
      metadata
      remainingCredits
    }
  }
`;
