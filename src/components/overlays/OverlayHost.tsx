import type { ReactNode } from 'react';

// In browsers the key must be there before the first screen listens to it.
import '../../platform/backKey';
import { LoadingModal } from './LoadingModal';
import { ToastHost } from './ToastHost';

/** Stands once at the root, inside the navigation container: whatever can lie over the screens. */
export function OverlayHost({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <LoadingModal />
      <ToastHost />
    </>
  );
}
