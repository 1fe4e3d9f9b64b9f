import { Refused } from '../../services/failure';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { FETCH_PROFILE } from './graphql/profileQueries';

/** The signed-in person as the phone knows them already, or as the backend tells. "cache-and-network" asks it in any case. */
export function useProfile(fetchPolicy: 'cache-first' | 'cache-and-network' = 'cache-first') {
  const { data, loading, asking, error, refetch } = useFreshQuery(FETCH_PROFILE, { fetchPolicy });
  const profile = data?.fetchUserDataV2 ?? undefined;
  // An answer without a profile would leave every page waiting.
  return { profile, error: error ?? (data && !profile ? new Refused() : undefined), loading, asking, refetch };
}
