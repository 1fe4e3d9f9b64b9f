import { areaRoutes } from '../areaRoutes';

/** The screens beyond the sign-in. Phones have them at hand from the start. */
export const useAreas = (): typeof areaRoutes | undefined => areaRoutes;
