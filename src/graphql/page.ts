import { gql } from '@apollo/client';

/** Where one page of a long list stands. */
export const PAGE = gql`
  fragment PageFields on Page {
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
`;
