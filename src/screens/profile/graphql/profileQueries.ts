/*
 * Holds the query for the person's own profile and ties it to its generated types, which must be
 * kept in step with the fields asked for.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './profileQueries.generated';

/**
 * Null is taken out here, so a missing profile must be handled before this type is used.
 */
export type ProfileDetails = NonNullable<Types.FetchUserDataV2Query['fetchUserDataV2']>;

/** What the person's own pages show and edit. */
export const FETCH_PROFILE: TypedDocumentNode<Types.FetchUserDataV2Query, Types.FetchUserDataV2QueryVariables> = gql`
  query FetchUserDataV2 {
    fetchUserDataV2 {
      _id
      externalClientId
      firstName
      middleName
      lastName
      prefix
      suffix
      emailAddress
      mobileNumber {
        countryCode
        number
      }
      sex
      birthdate
      username
      nickname
      verifiedEmail
      documents
    }
  }
`;
