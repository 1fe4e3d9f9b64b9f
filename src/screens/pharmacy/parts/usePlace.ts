import { useSnapshot } from 'valtio';

import { type LongLat, LocationStore } from '../../../stores/LocationStore';

/** Where medicines are delivered: what there is, and what it costs, depends on it. Nothing until it is known. */
export function usePlace(): LongLat | undefined {
  const { longitude, latitude } = useSnapshot(LocationStore.store).DefaultLocation;
  return longitude === null || latitude === null ? undefined : { longitude, latitude };
}
