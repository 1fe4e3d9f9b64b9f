import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './BundleQueries.generated';

/** The plans that somebody has bought once and that still run. */
export const ViewSubscriptionBundle: TypedDocumentNode<Types.ViewSubscriptionBundleQuery, Types.ViewSubscriptionBundleQueryVariables> = gql`
  query ViewSubscriptionBundle($userId: String) {
    viewSubscriptionBundle(userId: $userId) {
      name
      expiryDate
    }
  }
`;

export type Bundle = NonNullable<Types.ViewSubscriptionBundleQuery['viewSubscriptionBundle']>[number];
