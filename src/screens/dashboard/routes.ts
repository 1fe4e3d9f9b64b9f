import type { StackScreen } from '../../navigation/createStack';
import type { ServiceTag } from '../../services/support/deskTickets';

export type DashboardTabs = { Home: undefined; Activity: { screen?: string; params?: object } | undefined; Encounters: undefined; Messages: { tag?: ServiceTag } | undefined };

export type DashboardParams = {
  /** `screen`: the tab shown first. `verifyEmail`: a new user wants to verify the address at once. */
  Dashboard: { screen?: keyof DashboardTabs; params?: object; verifyEmail?: boolean } | undefined;
};

export const dashboardRoutes: Record<keyof DashboardParams, StackScreen> = {
  Dashboard: { getComponent: () => (require('./Dashboard') as typeof import('./Dashboard')).Dashboard },
};
