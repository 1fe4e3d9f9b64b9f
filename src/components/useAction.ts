import { useRef, useState } from 'react';

import { LoadingStore, LONGEST_LOADING } from '../stores/LoadingStore';
import { toastError } from './overlays/toast';
import { useInFront } from '../navigation/useInFront';
import { useHold } from './layout/PageHold';

/** Whether an action runs; "long" once it takes longer than people expect. */
export type Busy = boolean | 'long';

type Options = {
  /** Covers the app while the action runs, for 20 seconds at most. */
  spinner?: boolean | 'veil';
  /** Sends what was entered: until it is over, nobody leaves the page or changes anything on it. */
  saves?: boolean;
  /** In place of a toast with the failure in words. */
  onFailure?: (failure: unknown) => void | Promise<void>;
};

type WayOn = () => void | Promise<void>;

/**
 * What a press starts. One run at a time; hand `busy` to the button that was pressed. The work may give back the
 * way on, taken once the spinner is gone. The way on and a failure are for who is on this screen: they wait while
 * another one lies above, and reach nobody who has left it for good. What may take the caller away, such as closing
 * its dialog, belongs into the way on.
 */
export function useAction<Args extends unknown[]>(
  work: (...args: Args) => Promise<WayOn | void> | WayOn | void,
  { spinner = true, saves = false, onFailure = toastError }: Options = {},
) {
  const [busy, setBusy] = useState<Busy>(false);
  const running = useRef(false);
  const inFront = useInFront();
  const hold = useHold();

  async function run(...args: Args): Promise<void> {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    const letGo = saves ? hold() : undefined;
    const close = spinner ? LoadingStore.open(spinner === 'veil' ? spinner : undefined) : undefined;
    const timer = setTimeout(() => setBusy('long'), LONGEST_LOADING);
    const end = () => {
      clearTimeout(timer);
      close?.();
    };
    try {
      const goOn = await work(...args);
      end();
      if (goOn && (await inFront())) await goOn();
    } catch (failure) {
      end();
      if (await inFront()) await onFailure(failure);
    } finally {
      running.current = false;
      setBusy(false);
      letGo?.();
    }
  }

  return { run, busy };
}
