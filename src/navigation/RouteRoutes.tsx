import { useEffect } from 'react';

import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { useAreas } from './areas';
import { createStack } from './createStack';
import { tellAllThere } from './navigationRef';
import { startRoutes } from './routes';

const Stack = createStack(startRoutes);

/** Every screen of the app is a route of this stack or of a navigator inside it. */
export function RouteRoutes() {
  const areas = useAreas();
  useEffect(() => {
    if (!areas) return;
    tellAllThere();
    // While the person types their MPIN, what the first page behind it needs is evaluated.
    const idle = requestIdleCallback(() => void [areas.Dashboard.getComponent(), FETCH_USER_DATA_V2]);
    return () => cancelIdleCallback(idle);
  }, [areas]);
  return <Stack more={areas} />;
}
