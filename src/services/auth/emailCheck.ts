import { CHECK_EMAIL_DUPLICATE } from '../../graphql/RegistrationQueries';
import { client } from '../client';
import { registrationRequest } from './registrationRequest';

/** Whether another account has the e-mail address. */
export async function isEmailTaken(emailAddress: string): Promise<boolean> {
  const { data } = await registrationRequest((context) =>
    client.query({ query: CHECK_EMAIL_DUPLICATE, variables: { emailAddress }, fetchPolicy: 'network-only', context }),
  );
  return data?.checkEmailDuplicate?.isExisting === true;
}
