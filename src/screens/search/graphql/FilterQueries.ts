/*
 * Queries for the three pick lists of the filter. `usePickList` sends only `searchString`, so page
 * and limit are left to the backend, and it reads only `docs`, taking `_id` as the id and `alias`
 * as the text shown.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { PAGE } from '../../../graphql/page';
import type * as Types from './FilterQueries.generated';

export const GET_SPECIALIZATIONS_FILTER: TypedDocumentNode<Types.Unnamed_1_Query, Types.Unnamed_1_QueryVariables> = gql`
  query ($page: Int, $limit: Int, $searchString: String) {
    getSpecializations(page: $page, limit: $limit, searchString: $searchString) {
      docs {
        _id
        alias
      }
      totalDocs
      limit
      page
      prevPage
      nextPage
    }
  }
`;

/**
 * `PAGE` has to be part of the document, as it defines the `PageFields` spread above it.
 */
export const GET_AFFILIATIONS: TypedDocumentNode<Types.Unnamed_2_Query, Types.Unnamed_2_QueryVariables> = gql`
  query ($page: Int, $limit: Int, $searchString: String) {
    getAffiliations(page: $page, limit: $limit, searchString: $searchString) {
      docs {
        _id
        alias
      }
      ...PageFields
    }
  }
  ${PAGE}
`;

export const GET_INSTITUTION_FILTER: TypedDocumentNode<Types.Unnamed_3_Query, Types.Unnamed_3_QueryVariables> = gql`
  query ($page: Int, $limit: Int, $searchString: String) {
    getInstitutions(page: $page, limit: $limit, searchString: $searchString) {
      docs {
        _id
        alias
      }
      ...PageFields
    }
  }
  ${PAGE}
`;
