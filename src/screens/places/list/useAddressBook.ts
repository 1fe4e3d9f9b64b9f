import { useQuery } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { type DeliveryAddressEntry, GET_DELIVERY_ADDRESSES } from '../../../graphql/AddressQueries';

const none: DeliveryAddressEntry[] = [];

/** The person's addresses, read again whenever the screen comes back to the front. */
export function useAddressBook() {
  const { data, loading, error, refetch } = useQuery(GET_DELIVERY_ADDRESSES, { fetchPolicy: 'network-only' });
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (opened.current) refetch().catch(() => undefined);
      opened.current = true;
    }, [refetch]),
  );
  const entries = data ? (data.getDeliveryAddresses?.address ?? none) : undefined;
  return {
    entries: entries ?? none,
    defaults: entries?.filter(({ defaultAddress }) => defaultAddress) ?? none,
    // What has been read stays while it is read again, and when that fails.
    loading: loading && !entries,
    error: entries ? undefined : error,
    refetch,
  };
}
