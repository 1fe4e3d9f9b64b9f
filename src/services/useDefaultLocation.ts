import { useQuery } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { GetDefaultDeliveryAddress, LOCATION_SERVICEABLE } from '../graphql/AddressQueries';
import { CheckoutStore } from '../stores/CheckoutStore';
import { LocationStore } from '../stores/LocationStore';

export const DefaultLocationModalText = {
  NO_DEFAULT_LOCATION: 'You dont have a default address set right now',
  NOT_SERVICEABLE: 'Ooops! Your current location is not serviceable right now',
} as const;

/** Loads the default delivery address while its screen shows, and tells whether the pop-up about it must show. */
export function useDefaultLocation() {
  const isFocused = useIsFocused();
  const { data, error, loading, refetch } = useQuery(GetDefaultDeliveryAddress, { fetchPolicy: 'network-only', notifyOnNetworkStatusChange: true });
  const address = data?.getDefaultDeliveryAddress;
  const [longitude, latitude] = address?.geolocation?.coordinates ?? [];
  const place = { longitude, latitude, address: address?.fullAddress ?? '' };
  const isKnown = longitude !== undefined && latitude !== undefined;
  const { data: check } = useQuery(LOCATION_SERVICEABLE, { variables: place, skip: !isFocused || !isKnown });

  const askAgain = useEffectEvent(() => void (loading || refetch().catch(() => undefined)));
  useEffect(() => askAgain(), [isFocused]);

  useEffect(() => {
    if (!address || !isFocused) return;
    const [longitude, latitude] = address.geolocation?.coordinates ?? [];
    CheckoutStore.setAddressId(address._id);
    LocationStore.setDefaultLocation({ longitude, latitude, fullAddress: address.fullAddress });
  }, [address, isFocused]);

  return {
    visible: isFocused && !loading && (!isKnown || check?.pharmacyIsLocationServiceable === false),
    headerText: isKnown ? DefaultLocationModalText.NOT_SERVICEABLE : DefaultLocationModalText.NO_DEFAULT_LOCATION,
    address,
    loading: loading && !address,
    error: address ? undefined : error,
    refetch,
  };
}
