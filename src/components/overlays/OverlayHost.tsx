import { useEffect, type ReactNode } from 'react';
import { useSnapshot } from 'valtio';

// In browsers the key must be there before the first screen listens to it.
import '../../platform/backKey';
import { LoadingStore } from '../../stores/openStores';
import { LoadingModal } from './LoadingModal';
import { SheetProvider } from './Sheet';
import { ToastHost } from './ToastHost';

/** A flow that forgets to close the spinner must not block the app for longer. */
const LONGEST_LOADING = 20_000;

/** Stands once at the root, inside the navigation container: whatever can lie over the screens. */
export function OverlayHost({ children }: { children: ReactNode }) {
  const { isOpen } = useSnapshot(LoadingStore.store);
  useEffect(() => {
    if (!isOpen) return undefined;
    const timer = setTimeout(LoadingStore.close, LONGEST_LOADING);
    return () => clearTimeout(timer);
  }, [isOpen]);

  return (
    <>
      <SheetProvider>{children}</SheetProvider>
      <LoadingModal />
      <ToastHost />
    </>
  );
}
