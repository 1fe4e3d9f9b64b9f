import { CommonActions } from '@react-navigation/native';

import { closedBy } from '../services/AppStatusApi';
import { waitingConsultations } from '../services/consultations/waiting';
import { checkInactivity } from '../services/inactivity';
import { InactivityStatusEnum, InactivityStore } from '../stores/InactivityStore';
import { LockStore } from '../stores/LockStore';
import { linkTarget } from './links';
import { currentRoute, navigationRef, resetTo } from './navigationRef';
import { openRooms, returnToRoom } from './rooms';

/**
 * Follows an address of the app's own scheme; one that the link table doesn't know leads nowhere.
 * While the app is locked, the address waits for the sign-in.
 */
export function followLink(address: string): void {
  const target = linkTarget(address);
  if (!target) return;
  // A link may wake an app that nobody touched for hours, before anything else has noticed.
  checkInactivity();
  const isOpen = LockStore.store.unlocked && navigationRef.isReady();
  if (isOpen && returnToRoom(target)) return;
  if (target.name === 'Splash') resetTo('Splash');
  else if (isOpen) navigationRef.dispatch(CommonActions.navigate(target));
  else LockStore.keepLink(address);
}

/** Opens the app to a user who has just proved who they are: the dashboard, and above it what they came for. */
export function enterApp(dashboardParams?: { verifyEmail?: boolean }): void {
  // The app may have closed while somebody signed in.
  const closed = currentRoute()?.name === 'AppversionUpdate' ? 'AppversionUpdate' : closedBy();
  if (closed) return leaveApp(closed);
  LockStore.unlock();
  waitingConsultations.expect();
  const dashboard = { name: 'Dashboard', params: dashboardParams } as const;
  const target = linkTarget(LockStore.takeLink() ?? '', { back: 'Dashboard' });
  if (target) resetTo(dashboard, target as never);
  else resetTo(dashboard);
}

/** Closes the app for a screen from which only a new start or sign-in leads back. What comes from outside waits for that. */
export function leaveApp(route: 'LoginQuick' | 'Maintenance' | 'BetaClose' | 'AppversionUpdate'): void {
  // Whoever is taken out of a consultation reads after the sign-in that it goes on.
  openRooms().forEach(waitingConsultations.forget);
  LockStore.lock();
  InactivityStore.setStatus(InactivityStatusEnum.ACTIVE);
  resetTo(route);
}
