import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

import { type DeliveryAddressEntry, GET_DEFAULT_DELIVERY_ADDRESS } from '../../graphql/AddressQueries';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { LocationStore } from '../../stores/LocationStore';
import { client } from '../client';
import { DefaultLocationModalText, isServiceable, placeOf } from './addressBook';

type Delivery = {
  /** Whether the delivery notice must show before the pharmacy opens. */
  visible: boolean;
  headerText: string;
};

const { NO_DEFAULT_LOCATION, NOT_SERVICEABLE } = DefaultLocationModalText;

/**
 * Where medicines go, read whenever the screen comes to the front. A press that needs to know waits for `check`:
 * before the first answer nothing can be said.
 */
export function useDefaultLocation(): Delivery & { check: () => Promise<Delivery> } {
  const isFocused = useIsFocused();
  const [delivery, setDelivery] = useState<Delivery>({ visible: false, headerText: '' });
  const known = useRef<DeliveryAddressEntry>(undefined);
  const latest = useRef<Promise<Delivery>>(undefined);

  const ask = useCallback(() => {
    const running = readDelivery(known).then((found) => {
      if (latest.current === running) setDelivery(found);
      return found;
    });
    latest.current = running;
    return running;
  }, []);

  useEffect(() => {
    if (isFocused) void ask();
    return () => void (latest.current = undefined);
  }, [isFocused, ask]);

  return { visible: isFocused && delivery.visible, headerText: delivery.headerText, check: () => latest.current ?? ask() };
}

/** Never fails: whoever can't be told that medicines reach them is led to their addresses. */
async function readDelivery(known: { current: DeliveryAddressEntry | undefined }): Promise<Delivery> {
  try {
    const { data } = await client.query({ query: GET_DEFAULT_DELIVERY_ADDRESS, fetchPolicy: 'network-only' });
    const address = data?.getDefaultDeliveryAddress;
    known.current = address?._id ? address : undefined;
  } catch {
    // What was read before still holds.
  }
  if (!known.current) return { visible: true, headerText: NO_DEFAULT_LOCATION };
  const place = placeOf(known.current);
  const served = await isServiceable(place);
  CheckoutStore.setAddressId(known.current._id);
  LocationStore.setDefaultLocation(place);
  return { visible: served === false, headerText: NOT_SERVICEABLE };
}
