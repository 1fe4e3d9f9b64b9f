/*
 * Reads the address list for a screen and derives from it the entries marked as default, along
 * with the query's loading and error state.
 */
import { useOnReturn } from '../../../components/useOnReturn';
import { type DeliveryAddressEntry, GET_DELIVERY_ADDRESSES } from '../../../graphql/AddressQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

/**
 * One shared array, so `entries` keeps its identity between renders while there is no data.
 */
const none: DeliveryAddressEntry[] = [];

/** The person's addresses, read again whenever the screen comes back to the front. */
export function useAddressBook() {
  const { data, loading, error, refetch, askAgain } = useFreshQuery(GET_DELIVERY_ADDRESSES, { fetchPolicy: 'network-only' });
  useOnReturn(() => void askAgain());
  const entries = data?.getDeliveryAddresses?.address ?? none;
  return { entries, defaults: entries.filter(({ defaultAddress }) => defaultAddress), loading, error, refetch };
}
