/*
 * Reads specializations through one of two queries and hands the result to useLiveValue together
 * with a subscription. Both query hooks run on every render to keep the order of hooks; the one
 * not wanted gets undefined in place of options.
 */
import { GET_SPECIALIZATIONS, GET_TOP_SPECIALIZATIONS } from '../graphql/SpecializationQueries';
import { SUBSCRIBE_SPECIALIZATIONS } from '../graphql/SpecializationSubscription';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { useLiveValue } from '../../../services/live/useLiveValue';

export type SpecializationFilter = {
  /** The top ones only. */
  Top8Specializations?: boolean;
  /** Only those that have doctors available now, kept current. */
  onDemand?: boolean;
  /**
   * Sent only when truthy, so 0 is the same as giving no limit, and ignored with
   * Top8Specializations.
   */
  limit?: number;
  /** Asks for nothing. */
  skip?: boolean;
};

export function useSpecializations({ Top8Specializations = false, onDemand, limit, skip = false }: SpecializationFilter) {
  const top = useFreshQuery(GET_TOP_SPECIALIZATIONS, !skip && Top8Specializations ? { fetchPolicy: 'cache-and-network' } : undefined);
  const all = useFreshQuery(
    GET_SPECIALIZATIONS,
    skip || Top8Specializations
      ? undefined
      : { variables: { top: false, ...(onDemand && { onDemand }), ...(limit && { limit }) }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' },
  );
  const found = Top8Specializations ? top.data?.getTopSpecializations : all.data?.getSpecializations?.docs;
  // Taken from the same query as `found`, so that a refetch or an error belongs to the rows that
  // are shown.
  const { loading, error, refetch, since } = Top8Specializations ? top : all;
  const specializations = useLiveValue(found ?? [], {
    since,
    subscription: SUBSCRIBE_SPECIALIZATIONS,
    variables: onDemand ? {} : undefined,
    read: ({ onDemandSpecializations }) => onDemandSpecializations?.docs ?? [],
  });
  return { specializations, loading, error, refetch };
}
