import type { ReactNode } from 'react';

export type TopWindowProps = {
  isNeeded: boolean;
  /** The dialog that draws the content; none at the root. */
  layer?: string;
  children: ReactNode;
};

/** Screens and what lies above them share one window here: what is drawn last lies on top. */
export function TopWindow({ children }: TopWindowProps) {
  return children;
}
