import type { ReactNode } from 'react';

/** Screens and their overlays share one window here: what is drawn last lies on top. */
export function TopWindow({ children }: { isNeeded: boolean; children: ReactNode }) {
  return children;
}
