import { createContext, useEffect, useId, type ReactNode } from 'react';
import { proxy, useSnapshot } from 'valtio';

export type LayerProps = {
  open: boolean;
  children: ReactNode;
  /** The phone's back key; without it the key does nothing. */
  onBack?: () => void;
  motion?: 'fade' | 'slide' | 'none';
  /** What screen readers call the dialog; its first line when absent. */
  label?: string;
};

export type LayerWindowProps = Required<Pick<LayerProps, 'open' | 'children' | 'onBack' | 'motion'>>;

/**
 * What the back key closes before the dialog that it lies in, the last one first. On phones a dialog's window
 * keeps the key from the rest of the app.
 */
export const DialogBack = createContext<(() => void)[] | undefined>(undefined);

/** The dialogs that are open, in the order in which they opened. `sheets`: those that lie in no window of their own. */
const store = proxy({ open: [] as string[], sheets: 0 });

/** Counts a dialog while it is open and gives its name. */
export function useLayer(open: boolean): string {
  const layer = useId();
  useEffect(() => {
    if (!open) return undefined;
    store.open.push(layer);
    return () => void store.open.splice(store.open.indexOf(layer), 1);
  }, [open, layer]);
  return layer;
}

/**
 * Whether nothing lies above this dialog, or above the screens when no dialog is named. A phone draws a
 * dialog in a window of its own, so toasts and the spinner can only be seen inside the last one.
 */
export function useIsOnTop(layer?: string): boolean {
  return useSnapshot(store).open.at(-1) === layer;
}

/** Counts a sheet while it is open. */
export function useSheet(open: boolean): void {
  useEffect(() => {
    if (!open) return undefined;
    store.sheets++;
    return () => void store.sheets--;
  }, [open]);
}

/** Whether neither a dialog nor a sheet lies above the screens. */
export function useIsBare(): boolean {
  const { open, sheets } = useSnapshot(store);
  return open.length === 0 && sheets === 0;
}
