import { AppState } from 'react-native';

export const appState = {
  isActive: () => AppState.currentState === 'active',
  /** Calls back with "active", "background" and whatever else the system reports; returns the way to stop. */
  onChange(listener: (state: string) => void): () => void {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
