/*
 * Asks the backend whether a birthdate is acceptable for a kind of user, and returns the verdict
 * with a message to go with it.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';

import type { ValidateBirthdateQuery, ValidateBirthdateQueryVariables } from './ValidateBirthdate.generated';

export const VALIDATE_BIRTHDATE: TypedDocumentNode<ValidateBirthdateQuery, ValidateBirthdateQueryVariables> = gql`
  query ValidateBirthdate($birthdate: Date!, $userType: UserType!) {
    validateBirthdate(birthdate: $birthdate, userType: $userType) {
      isValid
      message
    }
  }
`;
