/*
 * Builds the navigator of the Activities tab from a table of screens that are loaded on demand.
 */
import { createStack, type StackScreen } from './createStack';

/** The pages that open inside the Activities tab, over the tab bar. */
export type ActivityStackParams = { Activity: { activeSelected?: 'Consultation' | 'Order' } | undefined; TransactionHistory: undefined };

/**
 * The Record type makes the compiler demand one entry for each route in ActivityStackParams, and
 * refuse others.
 */
const screens: Record<keyof ActivityStackParams, StackScreen> = {
  Activity: { getComponent: () => (require('../screens/activity/Activity') as typeof import('../screens/activity/Activity')).Activity },
  TransactionHistory: {
    // `require` inside the getter puts off loading the module until the screen is asked for; the
    // cast restores its types.
    getComponent: () => (require('../screens/activity/history/TransactionHistory') as typeof import('../screens/activity/history/TransactionHistory')).TransactionHistory,
  },
};

export const ActivityStack = createStack<ActivityStackParams>(screens);
