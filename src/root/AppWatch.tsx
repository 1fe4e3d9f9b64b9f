import { useEffect } from 'react';

import { LoadingModal } from '../components/overlays/LoadingModal';
import { ToastHost } from '../components/overlays/ToastHost';
import { settings } from '../services/settings';
import { AwayCover } from './AwayCover';
import { InactivityDialog } from './InactivityDialog';
import { NoInternetConnectionModal } from './NoInternetConnectionModal';
import { askForPermissions } from './outsideServices';
import { QuestionDialog } from './QuestionDialog';
import { ReloginModal } from './ReloginModal';
import { SessionExpiredModal } from './SessionExpiredModal';
import { useAppStatus } from './useAppStatus';

/**
 * Whatever may lie over any screen, each drawn once, and what they follow. The first screen, which decides where the
 * start leads, does without.
 */
export function AppWatch() {
  useAppStatus();
  useEffect(() => void askForPermissions(), []);
  const { DevTools } = settings.APP_ENV === 'staging' ? (require('./DevTools') as typeof import('./DevTools')) : {};
  return (
    <>
      <QuestionDialog />
      <InactivityDialog />
      <ReloginModal />
      <SessionExpiredModal />
      <NoInternetConnectionModal />
      {DevTools && <DevTools />}
      <LoadingModal />
      <ToastHost />
      <AwayCover />
    </>
  );
}
