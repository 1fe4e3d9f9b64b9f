/*
 * Fetches the first page of categories and alerts on failure, with `ask` as the retry.
 */
import { useEffect, useEffectEvent } from 'react';

import { retryAlert } from '../../../components/overlays/retryAlert';
import { useOnReturn } from '../../../components/useOnReturn';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { PHARMACY_CATEGORIES } from '../graphql/CategoryQueries';

/** The backend's categories, asked anew on each return. Those that show stay meanwhile. */
export function useCategories(limit: number) {
  const { data, error, refetch } = useFreshQuery(PHARMACY_CATEGORIES, { variables: { page: 1, limit }, fetchPolicy: 'network-only' });
  // The rejection is swallowed here, so callers may drop the promise.
  const ask = () => refetch().catch(() => undefined);
  useOnReturn(ask);
  // As an effect event it reads the latest `ask` without making the effect run again on each
  // render.
  const tell = useEffectEvent(() => retryAlert(error, ask));
  useEffect(() => {
    if (error) tell();
  }, [error]);
  return { categories: data?.pharmacyCategories?.docs ?? undefined, error, ask };
}
