import { navigationRef, resetTo } from '../../navigation/navigationRef';
import { phone } from '../phone.web';

const handlers: (() => boolean)[] = [];

function press(): boolean {
  return [...handlers].reverse().some((handler) => handler());
}

/** The phone's key: what nobody takes leads back one screen, as the navigator does on phones. */
phone.back = () => {
  if (!press() && navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
};

/** Journeys and developers start at a screen by its name. */
phone.goTo = (name: string, params?: object) => resetTo({ name, params } as never);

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
