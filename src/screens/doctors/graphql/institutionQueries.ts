import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './institutionQueries.generated';
import { INSTITUTION } from '../../../graphql/doctorRecords';

export const GET_INSTITUTIONS: TypedDocumentNode<Types.GetInstitutionsQuery, Types.GetInstitutionsQueryVariables> = gql`
  query getInstitutions($page: Int, $limit: Int, $specializationId: String!) {
    getInstitutions(page: $page, limit: $limit, specializationId: $specializationId) {
      docs {
        ...InstitutionFields
      }
      totalDocs
      limit
      page
      prevPage
      nextPage
    }
  }
  ${INSTITUTION}
`;

export const GET_INSTITUTION_FILTER: TypedDocumentNode<Types.Unnamed_1_Query, Types.Unnamed_1_QueryVariables> = gql`
  query ($page: Int, $limit: Int, $searchString: String) {
    getInstitutions(page: $page, limit: $limit, searchString: $searchString) {
      docs {
        _id
        alias
      }
      totalDocs
      limit
      page
      totalPages
      pagingCounter
      hasPrevPage
      hasNextPage
      prevPage
      nextPage
    }
  }
`;
