import { useEffect } from 'react';

import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { GET_ON_DEMAND_CONSULTATION_GP_PRICES } from '../graphql/ConsultationQueries';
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
    // While the person types their MPIN, what the first page behind it needs is evaluated: a piece at a time, so that no key waits for all.
    const pieces = [areas.Dashboard.getComponent, areas.Explore.getComponent, () => FETCH_USER_DATA_V2, () => GET_ON_DEMAND_CONSULTATION_GP_PRICES];
    let idle: number;
    const goOn = () => {
      pieces.shift()?.();
      if (pieces.length > 0) idle = requestIdleCallback(goOn);
    };
    idle = requestIdleCallback(goOn);
    return () => cancelIdleCallback(idle);
  }, [areas]);
  return <Stack more={areas} />;
}
