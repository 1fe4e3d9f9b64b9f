import type { StackScreen } from '../../navigation/createStack';

export type DashboardTabs = { Home: undefined; Activity: object | undefined; Encounters: undefined; Messages: undefined };

export type DashboardParams = Record<never, undefined>;

export const dashboardRoutes: Record<keyof DashboardParams, StackScreen> = {};
