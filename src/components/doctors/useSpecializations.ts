/*
 * Fetches specializations in one of three extents and, on demand, lets live events take the place
 * of the fetched list. The three requests are set up side by side, but only the one for the extent
 * gets options; the result is then picked by the same key.
 */
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useLiveValue } from '../../services/live/useLiveValue';
import { useWholeList } from '../../services/live/useWholeList';
import { GET_SPECIALIZATIONS, GET_TOP_SPECIALIZATIONS } from '../../graphql/SpecializationQueries';
import { SUBSCRIBE_SPECIALIZATIONS } from '../../graphql/SpecializationSubscription';
import type { SpecializationRecord } from '../../graphql/doctorRecords';

/** "top": those to show first. "hundred": no more than that. "all": every one. */
type Extent = 'top' | 'hundred' | 'all';

/**
 * One shared array, so that callers get the same empty list on each draw.
 */
const none: readonly SpecializationRecord[] = [];

/** `onDemand`: only those that have doctors available now, kept current. Without an extent nothing is asked. */
export function useSpecializations(extent: Extent | undefined, onDemand = false) {
  const variables = { top: false, ...(onDemand && { onDemand }) };
  const top = useFreshQuery(GET_TOP_SPECIALIZATIONS, extent === 'top' ? { fetchPolicy: 'cache-and-network' } : undefined);
  const hundred = useFreshQuery(
    GET_SPECIALIZATIONS,
    extent === 'hundred' ? { variables: { ...variables, limit: 100 }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined,
  );
  const all = useWholeList(
    GET_SPECIALIZATIONS,
    extent === 'all' ? { variables, page: ({ getSpecializations }) => getSpecializations, inOrder: true } : undefined,
  );

  // Without an extent the lookup falls back to "top", whose request has no options in that case
  // either.
  const asked = { top, hundred, all }[extent ?? 'top'];
  const answered = { top: top.data?.getTopSpecializations, hundred: hundred.data?.getSpecializations?.docs, all: all.docs }[extent ?? 'top'];
  const told = useLiveValue(undefined, {
    since: asked.since,
    subscription: SUBSCRIBE_SPECIALIZATIONS,
    variables: onDemand ? {} : undefined,
    read: ({ onDemandSpecializations }) => all.hearRows(onDemandSpecializations),
  });
  // What an event told goes before the fetched answer. The ?? operator passes over null and
  // undefined only, so an empty list from an event stands.
  return { specializations: told ?? answered ?? none, loading: asked.loading, error: asked.error, refetch: asked.refetch };
}
