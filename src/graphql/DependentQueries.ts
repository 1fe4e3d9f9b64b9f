import { gql, type TypedDocumentNode } from '@apollo/client';

import type * as Types from './DependentQueries.generated';

export const GET_USER_DEPENDENTS: TypedDocumentNode<Types.GetUserDependentsQuery, Types.GetUserDependentsQueryVariables> = gql`
  query GetUserDependents {
    getUserDependents {
      _id
      firstName
      middleName
      lastName
      relationship
      pictureUrl
      birthdate
    }
  }
`;

export type UserDependent = NonNullable<Types.GetUserDependentsQuery['getUserDependents']>[number];

/** Anyone of the account's people, by `_id`. */
export const FETCH_USER_DEPENDENTS_DETAILS: TypedDocumentNode<Types.FetchUserDependentDetailsQuery, Types.FetchUserDependentDetailsQueryVariables> = gql`
  query FetchUserDependentDetails($userId: String!) {
    fetchUserDependentDetails(userId: $userId) {
      externalClientName
      externalClientId
      recordNanoId
      firstName
      middleName
      lastName
      prefix
      suffix
      username
      emailAddress
      mobileNumber {
        countryCode
        number
      }
      birthdate
      sex
      userType
      nationality
      preferredLanguage
      registrationDate
      fullAddress
      geolocation {
        longitude
        latitude
      }
      addressBreakdown {
        type
        value
      }
      documents
      verifiedEmail
      nickname
      vlrId
      relationship
    }
  }
`;
