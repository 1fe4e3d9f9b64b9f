import { areaRoutes } from './areaRoutes';
import { startRoutes } from './routes';

const routes = { ...startRoutes, ...areaRoutes };

// Screens load when they first open: one that can't would be noticed by whoever opens it.
test.each(Object.keys(routes) as (keyof typeof routes)[])('%s has a screen', (name) => {
  expect(routes[name].getComponent()).toBeInstanceOf(Function);
});
