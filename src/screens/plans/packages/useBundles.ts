/*
 * Chains two requests: `usePayer` gives the payer, whose `_id` the bundle query needs as its
 * variable. Until there is a payer, the hook reports the profile's state as its own.
 */
import { usePayer } from '../../../components/checkout/usePayer';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { ViewSubscriptionBundle } from '../../../graphql/BundleQueries';

export const CONCIERGE = 'CONCIERGE_PLAN_30';

/** What the person has bought once and still holds. */
export function useBundles() {
  const { payer, ...profile } = usePayer();
  const asked = payer && ({ variables: { userId: payer._id }, fetchPolicy: 'network-only' } as const);
  const { data, loading, error, refetch } = useFreshQuery(ViewSubscriptionBundle, asked);
  return {
    bundles: data?.viewSubscriptionBundle ?? [],
    loading: loading || (!payer && !profile.error),
    error: error ?? (payer ? undefined : profile.error),
    // Without a payer the profile is what failed, so a retry starts there.
    refresh: () => (payer ? refetch() : profile.refetch()),
  };
}
