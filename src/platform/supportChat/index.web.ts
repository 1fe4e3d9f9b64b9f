/*
 * Shows a plain dialog where the phone would open the support service. `setUser` remembers who
 * writes and `showConversations` reads it, so the user has to be set first for the names to
 * appear.
 */
import { phone } from '../phone.web';
import type { SupportUser } from './user';

let user: SupportUser | undefined;
let view: HTMLDialogElement | undefined;

export const supportChat = {
  start(_options: { appId: string; appKey: string; domain: string }): void {},
  setPushToken(_token: string): void {},
  resetUser(): void {},
  setUser: (given: SupportUser): void => void (user = given),
  /** The service's own view, in the plainest form. */
  showConversations(tags: string[]): void {
    phone.supportChat = { user, tags };
    view = document.createElement('dialog');
    view.className = 'alert';
    const close = document.createElement('button');
    close.textContent = 'Close';
    close.onclick = () => supportChat.dismiss();
    const text = document.createElement('p');
    text.textContent = `${user?.firstName} ${user?.lastName} writes with the doctor here: conversation ${tags.join(', ')}`;
    view.append(text, close);
    document.body.append(view);
    // A dialog can open as a modal only once it is in the document.
    view.showModal();
  },
  dismiss(): void {
    view?.remove();
    view = undefined;
  },
};
