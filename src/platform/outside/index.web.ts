import { phone } from '../phone.web';

export const outside = {
  async open(url: string): Promise<boolean> {
    phone.opened.push(url);
    // Journeys read what was asked for; a developer sees the page.
    if (/^https?:/.test(url) && !navigator.webdriver) window.open(url, '_blank', 'noopener');
    return true;
  },
  async openSettings(): Promise<void> {
    phone.opened.push('app-settings:');
  },
};
