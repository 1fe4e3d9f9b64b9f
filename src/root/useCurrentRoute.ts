import { useCallback, useRef } from 'react';

import { linkPath } from '../navigation/links';
import { currentRoute } from '../navigation/navigationRef';
import { analytics } from '../platform/analytics';
import { links } from '../platform/links';

/**
 * Reports a screen whenever another route shows. A browser's address bar shows what the link table names and
 * never other params: they would put a complaint or a chat's token into its history.
 */
export function useCurrentRoute(): () => void {
  const last = useRef<string>(undefined);
  return useCallback(() => {
    const route = currentRoute();
    if (!route) return;
    links.show(linkPath(route.name, route.params as Record<string, unknown>));
    if (route.name !== last.current) analytics.screen(route.name);
    last.current = route.name;
  }, []);
}
