import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useOnReturn } from '../useOnReturn';

/** The person who pays. Read again on every return: the e-mail address may have been verified in between. */
export function usePayer() {
  const { data, error, refetch } = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-and-network' });
  useOnReturn(() => void refetch().catch(() => undefined));
  return { payer: data?.fetchUserDataV2 ?? undefined, error, refetch };
}
