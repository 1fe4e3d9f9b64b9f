import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';

import { type DeliveryAddressEntry, GetDefaultDeliveryAddress } from '../graphql/AddressQueries';
import { CheckoutStore } from '../stores/CheckoutStore';
import { LocationStore } from '../stores/LocationStore';
import { wait } from '../utils/wait';
import { client } from './client';
import { breaks } from './live/breaks';
import { isServiceable, placeOf } from './places/addressBook';

/** The headings under which screens say why medicines can't be delivered. */
export const DefaultLocationModalText = {
  NO_DEFAULT_LOCATION: 'You dont have a default address set right now',
  NOT_SERVICEABLE: 'Ooops! Your current location is not serviceable right now',
  NOT_ON_MAP: 'Your default address has no place on the map yet',
} as const;

type Delivery = {
  /** The default address; none when there is none, or when it could not be read. */
  address?: DeliveryAddressEntry;
  error?: unknown;
  /** Whether the delivery notice must show before the pharmacy opens. */
  visible: boolean;
  /** Whether medicines reach it got no answer. */
  isUnsure?: boolean;
  headerText: string;
};

const unread: Delivery = { visible: false, headerText: '' };

/**
 * Where medicines go, read whenever the screen comes to the front. A press that needs to know waits for `check`:
 * before the first answer nothing can be said.
 */
export function useDefaultLocation() {
  const isFocused = useIsFocused();
  const [delivery, setDelivery] = useState(unread);
  const last = useRef(unread);
  const latest = useRef<Promise<Delivery>>(undefined);

  const ask = useCallback(() => {
    const running = readDelivery(last.current.address).then((found) => {
      if (latest.current === running) setDelivery((last.current = found));
      return found;
    });
    latest.current = running;
    return running;
  }, []);

  useEffect(() => {
    if (!isFocused) return undefined;
    let isHere = true;
    /** Without an answer, a page would go on saying that there is no address, or sell to one that nobody delivers to. */
    async function keepAsking() {
      for (let pause = 1000; isHere && pause < 20_000; pause *= 3) {
        const { error, isUnsure } = await ask();
        if (!error && !isUnsure) return;
        await wait(pause);
      }
    }
    void keepAsking();
    const stop = breaks.onOver(() => void keepAsking());
    return () => {
      isHere = false;
      stop();
      latest.current = undefined;
    };
  }, [isFocused, ask]);

  return {
    ...delivery,
    visible: isFocused && delivery.visible,
    loading: delivery === unread,
    /** Nothing is known yet: `check` has to wait for an answer. */
    isUnknown: delivery === unread || Boolean(delivery.error),
    refetch: ask,
    /** What couldn't be read is asked for once more. */
    async check() {
      const found = await (latest.current ?? ask());
      return found.error ? ask() : found;
    },
  };
}

/** Never fails: whoever can't be told that medicines reach them is led to their addresses. */
async function readDelivery(known?: DeliveryAddressEntry): Promise<Delivery> {
  let [address, error]: [DeliveryAddressEntry | undefined, unknown] = [known, undefined];
  try {
    const { data } = await client.query({ query: GetDefaultDeliveryAddress, fetchPolicy: 'network-only' });
    address = data?.getDefaultDeliveryAddress ?? undefined;
  } catch (failure) {
    error = failure;
  }
  // Some backends answer an empty record for none.
  if (!address?._id) return { error, visible: true, headerText: DefaultLocationModalText.NO_DEFAULT_LOCATION };
  const place = placeOf(address);
  const served = place && (await isServiceable(place));
  CheckoutStore.setAddressId(address._id);
  if (!place) return { address, visible: true, headerText: DefaultLocationModalText.NOT_ON_MAP };
  LocationStore.setDefaultLocation(place);
  return { address, visible: served === false, isUnsure: served === null, headerText: DefaultLocationModalText.NOT_SERVICEABLE };
}
