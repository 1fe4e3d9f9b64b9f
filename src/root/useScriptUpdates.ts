/*
 * Looks for a newer script at the start and then every ten minutes, until one is found. A found
 * script is downloaded, held until the person can be interrupted, and then applied. The timer is
 * cleared before the offer, so no later tick begins another.
 */
import { useEffect } from 'react';

import { currentFacts, currentRoute, navigationRef } from '../navigation/navigationRef';
import { isInRoom } from '../navigation/rooms';
import { updates } from '../platform/updates';
import { isStoreVersionNewer } from '../services/AppStatusApi';
import { UpdateService } from '../services/UpdateService';

const INTERVAL = 600_000;

async function mayUpdate() {
  return !(await isStoreVersionNewer()) && currentRoute()?.name !== 'AppversionUpdate';
}

const mayAsk = () => !isInRoom() && !currentFacts().undisturbed;

/**
 * Resolves at once if asking is fine, or else at the first navigation change that makes it so. The
 * listener removes itself before resolving.
 */
function goodMoment(): Promise<void> {
  return new Promise((resolve) => {
    if (mayAsk()) return resolve();
    const stop = navigationRef.addListener('state', () => {
      if (!mayAsk()) return;
      stop();
      resolve();
    });
  });
}

async function offerUpdate() {
  try {
    // The check from the start comes here without asking mayUpdate, so it is asked here before
    // anything is downloaded.
    if (!(await mayUpdate()) || !(await updates.download())) return;
    await goodMoment();
    UpdateService.applyUpdates();
  } catch (error) {
    console.warn('The update did not come down', error);
  }
}

/** Offers a newer script once in a run, never while the store has a newer app. */
export function useScriptUpdates(): void {
  useEffect(() => {
    const timer = setInterval(async () => {
      if (!(await UpdateService.backgroundUpdateAvailable()) || !(await mayUpdate())) return;
      clearInterval(timer);
      offerUpdate();
    }, INTERVAL);

    UpdateService.backgroundUpdateAvailable().then((available) => {
      if (!available) return;
      clearInterval(timer);
      offerUpdate();
    });
    return () => clearInterval(timer);
  }, []);
}
