import { useSubscription } from '@apollo/client/react';
import { useEffect } from 'react';
import { useSnapshot } from 'valtio';

import { APP_STATUS_SUBSCRIPTIONS } from '../graphql/appStatus';
import { leaveApp } from '../navigation/followLink';
import { currentRoute } from '../navigation/navigationRef';
import { closedBy, readAppStatus } from '../services/AppStatusApi';
import { breaks } from '../services/live/breaks';
import { AppStatusStore, writeAppStatus } from '../stores/AppStatusStore';

/** Follows the backend's status for the life of the app, and leaves for the screen that it calls for. */
export function useAppStatus(): void {
  const { maintenance, appStatus } = useSnapshot(AppStatusStore.store);

  useEffect(() => breaks.onOver(() => void readAppStatus()), []);

  useSubscription(APP_STATUS_SUBSCRIPTIONS, {
    onData({ data }) {
      if (data.data?.appStatus) writeAppStatus(data.data.appStatus);
    },
  });

  useEffect(() => {
    const screen = closedBy({ maintenance, appStatus });
    const route = currentRoute()?.name;
    // A start looks at the status by itself, after the store's answer; and nothing leads past an update that is due.
    if (screen && route !== screen && route !== 'Splash' && route !== 'AppversionUpdate') leaveApp(screen);
  }, [maintenance, appStatus]);
}
