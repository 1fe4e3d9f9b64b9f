import { appState } from '../../platform/appState';

type Listener = () => void;

const listeners = new Set<Listener>();
let since = 0;

/**
 * Times in which the phone heard nothing: a lost connection, or the app in the background. Whoever shows something
 * live asks anew when one is over.
 */
export const breaks = {
  onOver(listener: Listener): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  over(): void {
    listeners.forEach((listener) => listener());
  },
};

appState.onChange((state) => {
  if (state !== 'active') since = Date.now();
  // A glance at another app is no break: the connection has lived through it.
  else if (since && Date.now() - since > 5000) breaks.over();
});
