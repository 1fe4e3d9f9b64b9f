import type { StackScreen } from './createStack';

/** Routes whose area isn't there yet. An area that arrives takes its names from here into its own routes. */
const names = [
  // Support chat and desk tickets
  'ChatSupport', 'ChatBox',
] as const;

export type UnbuiltParams = Record<(typeof names)[number], object | undefined>;

const screen: StackScreen = {
  getComponent: () => (require('../screens/shell/NotAvailableYet') as typeof import('../screens/shell/NotAvailableYet')).NotAvailableYet,
};

export const unbuiltRoutes = Object.fromEntries(names.map((name) => [name, screen])) as Record<
  keyof UnbuiltParams,
  StackScreen
>;
