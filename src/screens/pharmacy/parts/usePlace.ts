import { useSnapshot } from 'valtio';

import type { Position } from '../../../platform/location/position';
import { LocationStore } from '../../../stores/LocationStore';

/** Where medicines are delivered: what there is, and what it costs, depends on it. Nothing until it is known. */
export function usePlace(): Position | undefined {
  const { longitude, latitude } = useSnapshot(LocationStore.store).DefaultLocation;
  return longitude === null || latitude === null ? undefined : { longitude, latitude };
}
