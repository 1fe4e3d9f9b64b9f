import { client } from '../../services/client';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { FETCH_PROFILE, type ProfileDetails } from './graphql/profileQueries';

/** The signed-in person as the phone knows them already, or as the backend tells. "cache-and-network" asks it in any case. */
export function useProfile(fetchPolicy: 'cache-first' | 'cache-and-network' = 'cache-first') {
  const { data, loading, error, refetch } = useFreshQuery(FETCH_PROFILE, { fetchPolicy });
  return { profile: data?.fetchUserDataV2 ?? undefined, loading, error, refetch };
}

/** What the backend has confirmed shows on every page, also when the profile can't be read again. */
export function noteProfile(changes: Partial<ProfileDetails>): void {
  client.cache.updateQuery({ query: FETCH_PROFILE }, (known) => known?.fetchUserDataV2 && { fetchUserDataV2: { ...known.fetchUserDataV2, ...changes } });
}
