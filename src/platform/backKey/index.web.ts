import { currentRoute, navigationRef, resetTo, routeNames } from '../../navigation/navigationRef';
import { phone } from '../phone.web';

const handlers: (() => boolean)[] = [];

function press(): boolean {
  return [...handlers].reverse().some((handler) => handler());
}

/** The phone's key: what nobody takes leads back one screen, as the navigator does on phones. */
function goBack(): boolean {
  if (press()) return true;
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

phone.back = goBack;

// The browser's back button is that key. The page keeps one entry of its own in the history for it, and never
// its screens: a browser would bring back what a sign-out has taken away.
const keepEntry = () => window.history.pushState(null, '');
keepEntry();
window.addEventListener('popstate', () => {
  if (goBack()) keepEntry();
  else window.history.back();
});

/** Journeys and developers start at a screen by its name. */
phone.goTo = (name: string, params?: object) => {
  const names = routeNames();
  if (names && !names.includes(name)) throw new Error(`There is no page "${name}". There are ${[...names].sort().join(', ')}.`);
  resetTo({ name, params } as never);
};

/** Tells a developer which page shows, and with what. */
phone.where = () => {
  const { name, params } = currentRoute() ?? {};
  return { name, params };
};

// Escape is the browser's back key for dialogs and guarded screens; it never leaves a screen by itself.
window.addEventListener('keydown', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented && press()) event.preventDefault();
});

export const backKey = {
  add(handler: () => boolean): () => void {
    handlers.push(handler);
    return () => void handlers.splice(handlers.lastIndexOf(handler), 1);
  },
};
