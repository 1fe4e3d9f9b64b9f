/*
 * Opens a dialog when the connection watcher reports that the phone is offline, and lets the
 * person check again. A retry hides the dialog, asks for the connection's state and then catches
 * up on the app's status.
 */
import { useEffect, useState } from 'react';
import { useSnapshot } from 'valtio';

import { noInternet } from '../assets/images/images';
import { DialogCard } from '../components/overlays/DialogCard';
import { leaveApp } from '../navigation/followLink';
import { connection } from '../platform/connection';
import { isListingNewer, readAppStatus } from '../services/AppStatusApi';
import { FrameStore } from '../stores/FrameStore';
import { withLoading } from '../utils/flow';
import { wait } from '../utils/wait';

/** Shows by itself while the phone has no connection. */
export function NoInternetConnectionModal() {
  const [online, setOnline] = useState(true);
  // With a count of 0 the dialog stays closed even when offline.
  const { mounted } = useSnapshot(FrameStore.store);

  useEffect(() => connection.watch(setOnline), []);

  async function tryAgain() {
    // Hides the dialog while the check runs; if `refresh` then gives false, it opens again.
    setOnline(true);
    await withLoading(async () => {
      await wait(1500);
      setOnline(await connection.refresh());
    });
    // What the start of the app couldn't ask for without a connection.
    if (await isListingNewer()) leaveApp('AppversionUpdate');
    else await readAppStatus();
  }

  return (
    <DialogCard
      open={!online && mounted > 0}
      picture={noInternet}
      title="No Internet Connection Detected"
      text="Please make sure the Wi-Fi or mobile data on your device is working properly."
      buttons={[{ label: 'Try Again', onPress: tryAgain }]}
    />
  );
}
