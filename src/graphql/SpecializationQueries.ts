/*
 * Fetches medical specializations, either page by page with filters or as the backend's top list.
 * Both share SpecializationFields, so rows from either have the same shape.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { SPECIALIZATION } from './doctorRecords';
import type * as Types from './SpecializationQueries.generated';

/**
 * The operation has no name, so it can't be refetched by name, only by this document. `nextPage`
 * gives the `page` to ask for next.
 */
export const GET_SPECIALIZATIONS: TypedDocumentNode<Types.Unnamed_1_Query, Types.Unnamed_1_QueryVariables> = gql`
  query ($page: Int, $limit: Int, $top: Boolean, $onDemand: Boolean) {
    getSpecializations(page: $page, limit: $limit, top: $top, onDemand: $onDemand) {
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

/** A plain list, not a page. */
export const GET_TOP_SPECIALIZATIONS: TypedDocumentNode<Types.GetTopSpecializationsQuery, Types.GetTopSpecializationsQueryVariables> = gql`
  query GetTopSpecializations {
    getTopSpecializations {
      ...SpecializationFields
    }
  }
  ${SPECIALIZATION}
`;
