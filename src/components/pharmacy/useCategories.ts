import { useRetryAlert } from '../overlays/useRetryAlert';
import { useOnReturn } from '../useOnReturn';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { PHARMACY_CATEGORIES } from '../../graphql/CategoryQueries';

/** The backend's categories, asked anew on each return. Those that show stay meanwhile. */
export function useCategories(limit: number) {
  const { data, error, refetch } = useFreshQuery(PHARMACY_CATEGORIES, { variables: { page: 1, limit }, fetchPolicy: 'network-only' });
  useOnReturn(() => void refetch().catch(() => undefined));
  useRetryAlert(error, refetch);
  return { categories: data && (data.pharmacyCategories?.docs ?? []), error, refetch };
}
