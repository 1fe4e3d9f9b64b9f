/*
 * Asks for the most viewed products. The search string may be left out; no subfields are selected.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './SuggestionQueries.generated';

export const MOST_VIEWED_PRODUCT: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($searchString: String) {
    mostViewedProduct(searchString: $searchString)
  }
`;
