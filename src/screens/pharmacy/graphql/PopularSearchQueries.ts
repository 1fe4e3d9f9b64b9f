/*
 * Asks for the top search history. The intent may be left out, and the field has no subfields.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './PopularSearchQueries.generated';

export const GET_TOP_SEARCH_HISTORY: TypedDocumentNode<Types.QueryQuery, Types.QueryQueryVariables> = gql`
  query Query($intent: EnumSearchHistoryIntent) {
    getTopSearchHistory(intent: $intent)
  }
`;
