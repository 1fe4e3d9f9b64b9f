import { CHECK_EMAIL_DUPLICATE } from '../../graphql/RegistrationQueries';
import { RegistrationStore } from '../../stores/RegistrationStore';
import { client } from '../client';
import { registrationRequest } from './registrationRequest';

/** Whether another account has the e-mail address. */
export async function isEmailTaken(emailAddress: string): Promise<boolean> {
  const { open, settled, emails } = RegistrationStore.store.doubt;
  // The account that a lost answer may have made is the person's own.
  if ((open || settled) && emails.includes(emailAddress)) return false;
  const { data } = await registrationRequest((context) =>
    client.query({ query: CHECK_EMAIL_DUPLICATE, variables: { emailAddress }, fetchPolicy: 'network-only', context }),
  );
  return data?.checkEmailDuplicate?.isExisting === true;
}
