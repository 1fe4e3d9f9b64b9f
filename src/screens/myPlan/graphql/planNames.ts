/*
 * Reads the current subscriptions with little more of each plan than its id and name; it takes no
 * variables.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './planNames.generated';

export const CURRENT_PLAN_NAMES: TypedDocumentNode<Types.SubscriptionPlansCurrentQuery, Types.SubscriptionPlansCurrentQueryVariables> = gql`
  query SubscriptionPlansCurrent {
    subscriptionPlansCurrent {
      id
      userDetailId
      subscriptionPlan {
        id
        name
      }
    }
  }
`;
