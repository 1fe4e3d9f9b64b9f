import { useFreshQuery } from '../../services/live/useFreshQuery';
import { FETCH_PROFILE } from './graphql/profileQueries';

/** The signed-in person as the phone knows them already, or as the backend tells. */
export function useProfile() {
  const { data, loading, error, refetch } = useFreshQuery(FETCH_PROFILE, { fetchPolicy: 'cache-first' });
  return { profile: data?.fetchUserDataV2 ?? undefined, loading, error, refetch };
}
