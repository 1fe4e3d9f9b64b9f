import { useEffect } from 'react';

import { useAreas } from './areas';
import { createStack } from './createStack';
import { tellAllThere } from './navigationRef';
import { startRoutes } from './routes';

const Stack = createStack(startRoutes);

/** Every screen of the app is a route of this stack or of a navigator inside it. */
export function RouteRoutes() {
  const areas = useAreas();
  useEffect(() => {
    if (areas) tellAllThere();
  }, [areas]);
  return <Stack more={areas} />;
}
