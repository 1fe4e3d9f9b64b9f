/*
 * An update is a flag set through `window.phone.update`; downloading only reports it, and
 * restarting reloads the page.
 */
import { phone } from '../phone.web';

let available = false;
phone.update = (offered: boolean) => void (available = offered);

export const updates = {
  isAvailable: async () => available,
  download: async () => available,
  restart: async () => window.location.reload(),
};
