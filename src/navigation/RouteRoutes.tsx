import { createStack } from './createStack';
import { routes } from './routes';

/** Every screen of the app is a route of this stack or of a navigator inside it. */
export const RouteRoutes = createStack(routes);
