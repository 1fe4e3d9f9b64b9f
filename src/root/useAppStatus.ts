import { useSubscription } from '@apollo/client/react';
import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { APP_STATUS_SUBSCRIPTIONS } from '../graphql/appStatus';
import { leaveApp } from '../navigation/followLink';
import { isBetaBuild } from '../services/AppStatusApi';
import { PerformanceTraces } from '../services/PerformanceTraces';
import { AppStatusStore, writeAppStatus } from '../stores/AppStatusStore';

/** Follows the backend's status for the life of the app, and leaves for the screen that it calls for. */
export function useAppStatus(): void {
  const { maintenance, appStatus } = useSnapshot(AppStatusStore.store);

  useEffect(() => void PerformanceTraces.appStopTrace(), []);

  useSubscription(APP_STATUS_SUBSCRIPTIONS, {
    onData({ data }) {
      if (data.data?.appStatus) writeAppStatus(data.data.appStatus);
    },
  });

  useEffect(() => {
    if (maintenance) leaveApp('Maintenance');
  }, [maintenance]);

  // The second of the two: a beta build that has ended stays ended, maintenance or not.
  useEffect(() => {
    if (isBetaBuild() && appStatus === 'production') leaveApp('BetaClose');
  }, [appStatus]);
}
