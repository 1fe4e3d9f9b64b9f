/*
 * Declares the params of the two search pages and how each is loaded: `require` sits inside
 * `getComponent`, so a page's module isn't loaded before that is called.
 */
import type { StackScreen } from '../../navigation/createStack';
import type { ApplyFilter } from './searchParams';

export type SearchParams = {
  Search: undefined;
  SearchFilter: { onApply: ApplyFilter };
};

export const searchRoutes: Record<keyof SearchParams, StackScreen> = {
  Search: { getComponent: () => (require('./Search') as typeof import('./Search')).Search },
  SearchFilter: { getComponent: () => (require('./filter/SearchFilter') as typeof import('./filter/SearchFilter')).SearchFilter },
};
