import { NavigationContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';

import { LoadingStore, LONGEST_LOADING } from '../stores/LoadingStore';
import { toastError } from './overlays/toast';
import { useIsMounted } from './useIsMounted';

/** Whether an action runs; "long" once it takes longer than people expect. */
export type Busy = boolean | 'long';

type Options = {
  /** Covers the app while the action runs, for 20 seconds at most. */
  spinner?: boolean;
  /** In place of a toast with the failure in words. */
  onFailure?: (failure: unknown) => void;
};

type WayOn = () => void | Promise<void>;

/**
 * What a press starts. One run at a time; hand `busy` to the button that was pressed. The work may give back the
 * way on: it is taken when the spinner is gone, and only if the person is still on this screen.
 */
export function useAction<Args extends unknown[]>(
  work: (...args: Args) => Promise<WayOn | void> | WayOn | void,
  { spinner = true, onFailure = toastError }: Options = {},
) {
  const [busy, setBusy] = useState<Busy>(false);
  const running = useRef(false);
  const isMounted = useIsMounted();
  const navigation = use(NavigationContext);

  async function run(...args: Args): Promise<void> {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    const close = spinner ? LoadingStore.open() : undefined;
    const timer = setTimeout(() => setBusy('long'), LONGEST_LOADING);
    try {
      const goOn = await work(...args);
      close?.();
      if (isMounted() && (navigation?.isFocused() ?? true)) await goOn?.();
    } catch (failure) {
      close?.();
      if (isMounted()) onFailure(failure);
    } finally {
      clearTimeout(timer);
      running.current = false;
      setBusy(false);
    }
  }

  return { run, busy };
}
