/*
 * Plays the push service in a browser: a message given to `window.phone.push` goes to the handler
 * that fits the app's state at that moment, and nowhere if that one isn't set.
 */
import { appState } from '../appState';
import { askPermission, phone } from '../phone.web';
import type { PushMessage } from './message';

type Handler = (message: PushMessage) => Promise<void>;

let foreground: Handler | undefined;
let background: Handler | undefined;

phone.push = (message: PushMessage) => (appState.isActive() ? foreground : background)?.(message);

function deviceToken() {
  const key = 'phone.pushToken';
  // Made once and then kept, so the page is the same device after a reload.
  const token = localStorage.getItem(key) ?? `web-${Math.random().toString(36).slice(2)}`;
  localStorage.setItem(key, token);
  return token;
}

export const push = {
  onForeground(handler: Handler): () => void {
    foreground = handler;
    return () => void (foreground = undefined);
  },
  onBackground: (handler: Handler): void => void (background = handler),
  isHeadless: async () => false,
  register: async (): Promise<void> => {},
  askPermission: async () => askPermission('notifications') === 'granted',
  token: async () => deviceToken(),
  systemToken: async (): Promise<string | null> => deviceToken(),
};
