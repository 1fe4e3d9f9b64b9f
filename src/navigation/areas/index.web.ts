import { useEffect, useState } from 'react';

import type { areaRoutes } from '../areaRoutes';

type Areas = typeof areaRoutes;

/** The screens beyond the sign-in. Browsers read them while the first one shows. */
export function useAreas(): Areas | undefined {
  const [areas, setAreas] = useState<Areas>();
  useEffect(() => void import('../areaRoutes').then((module) => setAreas(module.areaRoutes)), []);
  return areas;
}
