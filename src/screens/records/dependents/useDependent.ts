/*
 * Reads one dependent and reports an answer without a person as an error, so pages need no check
 * of their own for it.
 */
import { FETCH_USER_DEPENDENTS_DETAILS } from '../../../graphql/DependentQueries';
import type { FetchUserDependentDetailsQuery } from '../../../graphql/DependentQueries.generated';
import { Refused } from '../../../services/failure';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

export type DependentDetails = NonNullable<FetchUserDependentDetailsQuery['fetchUserDependentDetails']>;

/** All that is known of one dependent. */
export function useDependent(userId: string, fetchPolicy: 'cache-first' | 'cache-and-network' = 'cache-first') {
  const { data, ...request } = useFreshQuery(FETCH_USER_DEPENDENTS_DETAILS, { variables: { userId }, fetchPolicy, errorPolicy: 'all' });
  // Null becomes undefined, so absence has one form. The request's own error comes first, and
  // without data there is no "couldn’t find", so a first load doesn't show it.
  const dependent = data?.fetchUserDependentDetails ?? undefined;
  // The dependent may have been deleted on another phone.
  return { ...request, dependent, error: request.error ?? (data && !dependent ? new Refused('We couldn’t find this dependent.') : undefined) };
}
