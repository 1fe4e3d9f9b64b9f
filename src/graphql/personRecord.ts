import { gql } from '@apollo/client';

/** What is known of anybody, patient or doctor. */
export const PERSON = gql`
  fragment PersonFields on Person {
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
  }
`;
