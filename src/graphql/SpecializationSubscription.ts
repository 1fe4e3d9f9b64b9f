import { gql, type TypedDocumentNode } from '@apollo/client';

import { SPECIALIZATION } from './doctorRecords';
import type * as Types from './SpecializationSubscription.generated';

/** The specializations that have doctors on demand. */
export const SUBSCRIBE_SPECIALIZATIONS: TypedDocumentNode<Types.Unnamed_1_Subscription, Types.Unnamed_1_SubscriptionVariables> = gql`
  subscription {
    onDemandSpecializations {
      docs {
        ...SpecializationFields
      }
      totalDocs
      limit
      page
      prevPage
      nextPage
    }
  }
  ${SPECIALIZATION}
`;
