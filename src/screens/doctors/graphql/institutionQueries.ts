/*
 * Defines the query for one page of institutions within a specialization, typed by its generated
 * result and variables.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './institutionQueries.generated';
import { INSTITUTION } from '../../../graphql/doctorRecords';

/**
 * The fragment has to stay in the template, since docs spreads InstitutionFields.
 */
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
