import { registerRootComponent } from 'expo';

// An error while a page is drawn otherwise shows in the terminal alone.
if (__DEV__) (require('@expo/log-box/lib') as { setupLogBox: () => void }).setupLogBox();

/**
 * Not while the script is still running: the first styles throw an error, which the web renderer swallows, and Chromium
 * then reads the whole script once more only to know the error's place.
 */
export const launch: typeof registerRootComponent = (component) => queueMicrotask(() => registerRootComponent(component));
