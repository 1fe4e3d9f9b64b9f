import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import { appState } from '../../platform/appState';
import { OtpTimerStore } from '../../stores/OtpTimerStore';
import { toMMSS } from '../../utils/GeneralUtils';

/** What is left of the countdown, as bare text; tells once when it has run out. */
export function Timer({ onTimeout }: { onTimeout: () => void }) {
  const { seconds } = useSnapshot(OtpTimerStore.store);
  const over = seconds <= 0;
  const tell = useEffectEvent(onTimeout);

  useEffect(() => {
    if (!over) return undefined;
    // A countdown that a screen starts as it opens takes the place of one that ended before.
    const timer = setTimeout(() => {
      if (OtpTimerStore.store.seconds > 0) return;
      tell();
      OtpTimerStore.removedMinizedCount();
    });
    return () => clearTimeout(timer);
  }, [over]);

  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'background') OtpTimerStore.minimize();
        if (state === 'active') OtpTimerStore.catchUp();
      }),
    [],
  );

  return over ? null : <>{toMMSS(seconds)}</>;
}
