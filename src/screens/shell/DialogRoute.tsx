import type { ReactNode } from 'react';

/** What a dialog route shows. Phones draw the route above the screen below and its sheets by themselves. */
export function DialogRoute({ children }: { children: ReactNode }) {
  return children;
}
