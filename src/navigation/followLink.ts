import { CommonActions } from '@react-navigation/native';

import { LockStore } from '../stores/LockStore';
import { linkTarget } from './links';
import { navigationRef, resetTo } from './navigationRef';

/**
 * Follows an address of the app's own scheme; one that the link table doesn't know leads nowhere.
 * While the app is locked, the address waits for the sign-in.
 */
export function followLink(address: string): void {
  const target = linkTarget(address);
  if (!target) return;
  if (target.name === 'Splash') resetTo('Splash');
  else if (LockStore.store.unlocked && navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(target));
  else LockStore.keepLink(address);
}

/** Opens the app to a user who has just proved who they are: the dashboard, and above it what they came for. */
export function enterApp(dashboardParams?: { verifyEmail?: boolean }): void {
  LockStore.unlock();
  const dashboard = { name: 'Dashboard', params: dashboardParams } as const;
  const target = linkTarget(LockStore.takeLink() ?? '');
  if (!target) return resetTo(dashboard);
  resetTo(dashboard, { name: target.name, params: { back: 'Dashboard', ...target.params } } as never);
}
