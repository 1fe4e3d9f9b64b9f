import { registerRootComponent } from 'expo';

/**
 * Not while the script is still running: the first styles throw an error, which the web renderer swallows, and Chromium
 * then reads the whole script once more only to know the error's place.
 */
export const launch: typeof registerRootComponent = (component) => queueMicrotask(() => registerRootComponent(component));
