import { findFocusedRoute, type LinkingOptions } from '@react-navigation/native';

import { linkPath } from './links';
import type { AppParams } from './routes';

/**
 * What a browser shows as the page's path: only what the link table names. Other params would put a complaint
 * or a chat's token into the browser's history. Addresses from outside go through `followLink` instead.
 */
export const addressBar: LinkingOptions<AppParams> = {
  prefixes: [],
  getInitialURL: () => null,
  subscribe: () => () => {},
  getStateFromPath: () => undefined,
  getPathFromState(state) {
    const route = findFocusedRoute(state);
    return linkPath(route?.name ?? '', route?.params as Record<string, unknown>);
  },
};
