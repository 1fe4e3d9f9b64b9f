import { phone } from '../phone.web';
import { isSecondTap } from './secondTap';

export const outside = {
  async open(url: string): Promise<boolean> {
    if (isSecondTap(url)) return true;
    phone.opened.push(url);
    // Journeys read what was asked for; a developer sees the page.
    if (/^https?:/.test(url) && !navigator.webdriver) window.open(url, '_blank', 'noopener');
    return true;
  },
  async openSettings(): Promise<void> {
    phone.opened.push('app-settings:');
  },
};
