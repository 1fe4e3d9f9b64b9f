import { FETCH_REGISTRATION } from '../../graphql/RegistrationQueries';
import { client } from '../client';
import { orNone } from '../failure';
import { registrationRequest } from './registrationRequest';

/** The number's account, if it has one. Before the registration, the backend refuses to tell or knows no names. */
export async function findRegistration() {
  const answer = await registrationRequest((context) => client.query({ query: FETCH_REGISTRATION, fetchPolicy: 'network-only', context })).catch(orNone);
  const data = answer?.data;
  return data?.fetchUserDataV2?.firstName && data.fetchUserDataV2.registrationDate ? data : undefined;
}
