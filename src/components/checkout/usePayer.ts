import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { Refused } from '../../services/failure';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useOnReturn } from '../useOnReturn';

/** The person who pays. Read again on every return: the e-mail address may have been verified in between. */
export function usePayer() {
  const { data, error, refetch } = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-and-network' });
  useOnReturn(() => void refetch().catch(() => undefined));
  const payer = data?.fetchUserDataV2 ?? undefined;
  // An answer without a person would leave the checkout waiting.
  return { payer, error: error ?? (data && !payer ? new Refused() : undefined), refetch };
}
