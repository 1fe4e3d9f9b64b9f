import { VALIDATE_BIRTHDATE } from '../../graphql/ValidateBirthdate';
import { client } from '../client';
import { registrationRequest } from './registrationRequest';

/** The backend's word on whether a person born then may have an account. */
export async function checkBirthdate(birthdate: Date) {
  const { data } = await registrationRequest((context) =>
    client.query({ query: VALIDATE_BIRTHDATE, variables: { birthdate: birthdate.toISOString(), userType: 'PRIMARY' }, context }),
  );
  return data?.validateBirthdate;
}
