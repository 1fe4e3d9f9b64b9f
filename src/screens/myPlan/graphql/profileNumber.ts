import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './profileNumber.generated';

/** Whose account it is. */
export const PROFILE_NUMBER: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      _id
      externalClientId
      mobileNumber {
        number
      }
    }
  }
`;
