import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { client } from './client';
import { NotSent } from './failure';

/** Who is signed in. It never changes, so what the app has read before will do. Raises `NotSent` where nobody knows. */
export async function accountId(): Promise<string> {
  const { data } = await client.query({ query: FETCH_USER_DATA_V2 });
  const id = data?.fetchUserDataV2?._id;
  if (!id) throw new NotSent();
  return id;
}
