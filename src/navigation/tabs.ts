import type { ComponentType } from 'react';

import type { DashboardTabs } from '../screens/dashboard/routes';
import { HomeStack } from './HomeStack';

/** The screens of the dashboard's tabs, joined from the areas as the routes are. */
export const tabs: Record<keyof DashboardTabs, () => ComponentType> = {
  Home: () => HomeStack,
  Activity: () => (require('./ActivityStack') as typeof import('./ActivityStack')).ActivityStack,
  Encounters: () => (require('../screens/records/lists/Encounters') as typeof import('../screens/records/lists/Encounters')).Encounters,
  Messages: () => (require('../screens/support/lists/Messages') as typeof import('../screens/support/lists/Messages')).Messages,
};
