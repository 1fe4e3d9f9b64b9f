/*
 * Reads the medicine categories page by page and derives the type of one category from the result.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './CategoryQueries.generated';

/**
 * The root and `docs` can each be null, so each is stripped before indexing.
 */
export type MedicineCategory = NonNullable<NonNullable<Types.PharmacyCategoriesQuery['pharmacyCategories']>['docs']>[number];

/**
 * Selects no paging fields, so the answer does not say whether another page follows.
 */
export const PHARMACY_CATEGORIES: TypedDocumentNode<Types.PharmacyCategoriesQuery, Types.PharmacyCategoriesQueryVariables> = gql`
  query PharmacyCategories($page: Int, $limit: Int) {
    pharmacyCategories(page: $page, limit: $limit) {
      docs {
        _id
        category
        icon
      }
    }
  }
`;
