import { useEffect } from 'react';

import { followLink } from '../navigation/followLink';
import { appState } from '../platform/appState';
import { links } from '../platform/links';
import { notifications } from '../platform/notifications';
import { push } from '../platform/push';
import { handleFirstTap, handleTap, openChat } from './notificationTaps';
import { showPush } from './showPush';

/** Pushes, tapped notifications and addresses that reach the running app, from its first screen on. */
export function useOutsideEvents(): void {
  useEffect(() => {
    const clearBadge = () => notifications.clearBadge().catch(() => undefined);
    clearBadge();
    const stops = [
      push.onForeground((message) => showPush(message, { foreground: true, openChat: openChat() })),
      notifications.onTap(handleTap),
      links.onOpen(followLink),
      appState.onChange((state) => state === 'active' && clearBadge()),
    ];
    // What started the app waits for the sign-in.
    links.initial().then((address) => address && followLink(address), console.warn);
    const tapped = notifications.lastTapped();
    if (tapped) void handleFirstTap(tapped);
    return () => stops.forEach((stop) => stop());
  }, []);
}
