import type { DefaultContext } from '@apollo/client';

import { VALIDATE_BIRTHDATE } from '../graphql/ValidateBirthdate';
import type { ValidateBirthdateQueryVariables } from '../graphql/ValidateBirthdate.generated';
import { client } from './client';
import { Refused } from './failure';

type UserType = ValidateBirthdateQueryVariables['userType'];

/** The backend's word on whether a person born then may hold an account, or be held in one. */
export async function checkBirthdate(birthdate: Date, userType: UserType, context?: DefaultContext) {
  const { data } = await client.query({ query: VALIDATE_BIRTHDATE, variables: { birthdate: birthdate.toISOString(), userType }, context });
  return data?.validateBirthdate;
}

/** The backend's no to a birthday, in its own words. */
export class BirthdateRefused extends Refused {}

export async function requireBirthdate(birthdate: Date, userType: UserType): Promise<void> {
  const answer = await checkBirthdate(birthdate, userType);
  if (!answer?.isValid) throw new BirthdateRefused(answer?.message || 'This birthday can’t be right.');
}
