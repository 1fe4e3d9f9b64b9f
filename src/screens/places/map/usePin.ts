import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { useIsMounted } from '../../../navigation/useIsMounted';
import { showAlert } from '../../../platform/alert';
import type { Position } from '../../../platform/location/position';
import type { Region } from '../../../platform/map/region';
import { type AddressDetails, getAddressFromCoordinates } from '../../../services/places/geocoding';
import { errorText } from '../../../utils/errorText';

/** Where the map starts when nothing is known of the person's place. */
const LATITUDE = 14.6061512;
const LONGITUDE = 121.0080287;
const LATITUDE_DELTA = 0.001;

/** The map rests so long before its place is looked up. */
const REST = 1000;

/** A place on the map with its own address. */
export type Pinned = { position: Position; place: AddressDetails };

/** Stands where nobody has said yet where the place is. */
const unset: AddressDetails = { name: 'Where is it?', fullAddress: 'Move the map to the place, or tap here to search for it' };

/** Stands where the address of the pin's place couldn't be found out. Whoever needs it asks again. */
const unknown: AddressDetails = { name: 'No address here yet', fullAddress: 'Move the pin, or go on to try again' };

/** About a metre: maps also report when nobody has moved them. */
const STILL = 0.00001;
const isSame = (one: Position, other: Position) =>
  Math.abs(one.latitude - other.latitude) < STILL && Math.abs(one.longitude - other.longitude) < STILL;

/**
 * A pin on the map and the address under it. They belong together: the address of a place that the pin has left
 * never counts, and whoever needs the address waits for the one under the pin. Where no place is known, the map only
 * begins `near` one: there is none until somebody has moved the pin.
 */
export function usePin(known: Pinned | null, near: Position | null) {
  const { width, height } = useWindowDimensions();
  const isMounted = useIsMounted();
  const [region, setRegion] = useState<Region>(() => ({
    ...(known?.position ?? near ?? { latitude: LATITUDE, longitude: LONGITUDE }),
    latitudeDelta: LATITUDE_DELTA,
    longitudeDelta: (LATITUDE_DELTA * width) / (height / 2),
  }));
  const [place, setPlace] = useState(known?.place ?? null);
  /** Whether `place` is the pin's. */
  const [state, setState] = useState<'unset' | 'found' | 'looking' | 'lost'>(known ? 'found' : 'unset');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const moved = useRef<Region>(undefined);
  /** The lookup for the pin's place; none once it has failed. */
  const lookup = useRef<Promise<Pinned['place']>>(known ? Promise.resolve(known.place) : undefined);

  function lookUp(position: Position): Promise<Pinned['place']> {
    setState('looking');
    const running: Promise<Pinned['place']> = getAddressFromCoordinates(position).then(
      (found) => {
        if (lookup.current !== running) return lookup.current ?? found;
        setPlace(found);
        if (!moved.current) setState('found');
        return found;
      },
      (failure) => {
        if (lookup.current === running) {
          lookup.current = undefined;
          if (!moved.current) setState('lost');
        }
        throw failure;
      },
    );
    lookup.current = running;
    return running;
  }

  /** The pin takes the place where the map has come to rest. */
  function settle(): Promise<Pinned['place']> | undefined {
    clearTimeout(timer.current);
    const rested = moved.current;
    moved.current = undefined;
    if (!rested) return lookup.current;
    setRegion(rested);
    return lookUp(rested);
  }

  useEffect(() => () => clearTimeout(timer.current), []);

  // Of a pin that is forgotten nobody needs to hear.
  const tell = (failure: unknown) => isMounted() && showAlert({ title: errorText(failure) });

  return {
    region,
    isSet: state !== 'unset',
    /** What may show as the pin's address: nothing while it is looked up. */
    shown: { unset, found: place, looking: null, lost: unknown }[state],
    onMove(next: Region) {
      if (!moved.current && isSame(next, region)) return;
      moved.current = next;
      setState('looking');
      clearTimeout(timer.current);
      timer.current = setTimeout(() => settle()?.catch(tell), REST);
    },
    /** Puts the pin on a place whose address is known. */
    put(next: Pinned) {
      clearTimeout(timer.current);
      moved.current = undefined;
      setRegion((now) => ({ ...now, ...next.position }));
      setPlace(next.place);
      setState('found');
      lookup.current = Promise.resolve(next.place);
    },
    /** The pin's position with its own address; after a failed lookup it asks again. */
    async pinned(): Promise<Pinned> {
      const { latitude, longitude } = moved.current ?? region;
      return { position: { latitude, longitude }, place: await (settle() ?? lookUp({ latitude, longitude })) };
    },
  };
}
