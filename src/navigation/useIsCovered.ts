import { NavigationRouteContext, type NavigationState, type PartialState } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

import { navigationRef } from './navigationRef';

/** Routes through which the screen below stays in sight. */
const dialogs = ['Modal', 'TransparentModal'];

type State = NavigationState | PartialState<NavigationState>;

function isInSight(state: State, key: string, seeThrough: readonly string[]): boolean {
  for (let at = state.index ?? state.routes.length - 1; at >= 0; at--) {
    const route = state.routes[at];
    if (route.key === key || (route.state && isInSight(route.state, key, seeThrough))) return true;
    if (!seeThrough.includes(route.name)) return false;
  }
  return false;
}

const subscribe = (listener: () => void) => navigationRef.addListener('state', listener);

/**
 * Whether a page lies above the screen that draws this: what belongs to a screen shows with it. `byDialogs`: dialog
 * routes count as well. Outside the screens nothing is ever covered.
 */
export function useIsCovered({ byDialogs = false } = {}): boolean {
  const key = use(NavigationRouteContext)?.key;
  return useSyncExternalStore(subscribe, () => {
    const state = key !== undefined && navigationRef.isReady() && navigationRef.getRootState();
    return state ? !isInSight(state, key, byDialogs ? [] : dialogs) : false;
  });
}
