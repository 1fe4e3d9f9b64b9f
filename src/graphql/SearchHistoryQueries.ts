/*
 * Lists, adds and deletes a person's past searches, sorted by `intent`. An entry's `_id` from the
 * list is what the deletion takes.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './SearchHistoryQueries.generated';

/**
 * One element of `docs`, with the nulls of the result and the list removed.
 */
export type SearchHistoryEntry = NonNullable<NonNullable<Types.GetSearchHistoryQuery['getSearchHistory']>['docs']>[number];

export const GET_SEARCH_HISTORY: TypedDocumentNode<Types.GetSearchHistoryQuery, Types.GetSearchHistoryQueryVariables> = gql`
  query GetSearchHistory($intent: EnumSearchHistoryIntent, $searchString: String, $pagination: Options) {
    getSearchHistory(intent: $intent, searchString: $searchString, pagination: $pagination) {
      docs {
        searchQuery
        _id
        createdAt
        intent
        searchCategory
        updatedAt
        userId
      }
    }
  }
`;

/**
 * `intent` is required here, though optional when listing. The answer has no `createdAt`, so it
 * isn't a complete SearchHistoryEntry.
 */
export const SAVE_SEARCH_HISTORY: TypedDocumentNode<Types.SaveSearchHistoryMutation, Types.SaveSearchHistoryMutationVariables> = gql`
  mutation SaveSearchHistory($intent: EnumSearchHistoryIntent!, $searchQuery: String!) {
    saveSearchHistory(intent: $intent, searchQuery: $searchQuery) {
      _id
      intent
      searchQuery
    }
  }
`;

/**
 * Callers must name the variable `deleteSearchHistoryId`, although the field's argument is `id`.
 */
export const DELETE_SEARCH_HISTORY: TypedDocumentNode<Types.DeleteSearchHistoryMutation, Types.DeleteSearchHistoryMutationVariables> = gql`
  mutation DeleteSearchHistory($deleteSearchHistoryId: String!) {
    deleteSearchHistory(id: $deleteSearchHistoryId) {
      _id
    }
  }
`;
