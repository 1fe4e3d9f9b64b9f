import { useSyncExternalStore } from 'react';
import { useSnapshot } from 'valtio';

import { Cover } from '../components/layout/Cover';
import { TopWindow } from '../components/overlays/TopWindow';
import { appState } from '../platform/appState';
import { LockStore } from '../stores/LockStore';

/** The system shows a picture of each app among the others: it tells nothing of who is signed in. */
export function AwayCover() {
  const isActive = useSyncExternalStore(appState.onChange, appState.isActive);
  const isNeeded = useSnapshot(LockStore.store).unlocked && !isActive;
  return <TopWindow isNeeded={isNeeded}>{isNeeded && <Cover />}</TopWindow>;
}
