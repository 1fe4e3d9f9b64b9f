import { listeners, phone } from '../phone.web';

const opened = listeners<string>();

phone.openLink = opened.emit;

// The page's own path plays the link that started the app.
const { pathname, search } = window.location;
const start = pathname === '/' ? null : `vlrplus://${pathname.slice(1)}${search}`;

export const links = {
  initial: async (): Promise<string | null> => start,
  onOpen: opened.add,
  show: (path: string): void => window.history.replaceState(null, '', path),
};
