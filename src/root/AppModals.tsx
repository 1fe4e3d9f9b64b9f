/*
 * Groups the app-wide dialogs in one fragment; none gets props, so each finds out by itself when
 * to open.
 */
import { settings } from '../services/settings';
import { InactivityDialog } from './InactivityDialog';
import { NoInternetConnectionModal } from './NoInternetConnectionModal';
import { ReloginModal } from './ReloginModal';
import { SessionExpiredModal } from './SessionExpiredModal';

/** The dialogs that may lie over any screen, each drawn once. */
export function AppModals() {
  // The module runs only on staging; elsewhere the empty object leaves `DevTools` undefined.
  const { DevTools } = settings.APP_ENV === 'staging' ? (require('./DevTools') as typeof import('./DevTools')) : {};
  return (
    <>
      <InactivityDialog />
      <ReloginModal />
      <SessionExpiredModal />
      <NoInternetConnectionModal />
      {DevTools && <DevTools />}
    </>
  );
}
