/*
 * Collects notifications in a list that the phone controls share, and lets a tap on one of them be
 * played.
 */
import { askPermission, listeners, phone } from '../phone.web';
import type { NotificationRequest, TappedNotification } from './request';

type Shown = NotificationRequest & { id: string };

const shown: Shown[] = [];
const taps = listeners<TappedNotification>();
let last: TappedNotification | null = null;

phone.notifications = shown;
/** Taps a notification by its place in the list, the newest by default. */
phone.tap = (index = shown.length - 1) => {
  // Set before the listeners are called, so lastTapped already gives them this one.
  last = { id: shown[index].id, data: shown[index].data };
  taps.emit(last);
};

export const notifications = {
  showInForeground(): void {},
  async show(request: NotificationRequest): Promise<void> {
    // The id is made on arrival, so a delayed notification is numbered after those that overtook
    // it.
    const add = () => shown.push({ ...request, id: `notification-${shown.length + 1}` });
    if (request.after) setTimeout(add, request.after * 1000);
    else add();
  },
  async askPermission(): Promise<void> {
    askPermission('notifications');
  },
  onTap: taps.add,
  lastTapped: () => last,
  async clearBadge(): Promise<void> {
    phone.badge = 0;
  },
};
