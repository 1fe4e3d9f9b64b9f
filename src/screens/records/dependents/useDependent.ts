import { FETCH_USER_DEPENDENTS_DETAILS } from '../../../graphql/DependentQueries';
import type { FetchUserDependentDetailsQuery } from '../../../graphql/DependentQueries.generated';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

export type DependentDetails = NonNullable<FetchUserDependentDetailsQuery['fetchUserDependentDetails']>;

/** All that is known of one dependent. */
export function useDependent(userId: string) {
  const { data, ...request } = useFreshQuery(FETCH_USER_DEPENDENTS_DETAILS, { variables: { userId }, fetchPolicy: 'cache-first', errorPolicy: 'all' });
  return { ...request, dependent: data?.fetchUserDependentDetails };
}
