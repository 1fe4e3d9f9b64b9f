import type { NotificationRequest } from '../platform/notifications/request';
import type { PushMessage } from '../platform/push/message';
import { generateSendbirdLink, type ChatPayload } from '../utils/GeneralUtils';

type Situation = {
  /** The signed-in user's id, as registered with the device's push token. */
  userId: string | null;
  appEnv: string;
  foreground: boolean;
  /** The address of the chat that is on screen, if one is. */
  openChat?: string;
};

/** The notification that a push becomes, or null when it shows nothing. */
export function pushNotification(message: PushMessage, situation: Situation): NotificationRequest | null {
  const request = notificationOf(message, situation);
  return request?.title || request?.body ? request : null;
}

function notificationOf(message: PushMessage, situation: Situation): NotificationRequest | null {
  const { data, notification } = message;
  if (!data) return null;
  const { userId, foreground } = situation;
  const after = foreground ? 1 : undefined;

  if (data.sendbird) {
    const chat = JSON.parse(data.sendbird) as ChatPayload;
    if (!userId || userId !== chat.recipient?.id) return null;
    if (foreground && situation.openChat && situation.openChat === chat.channel?.channel_url) return null;
    return {
      title: `You have a new message  ${chat.sender?.name ? `from ${chat.sender.name}` : ''}`,
      body: chat.message,
      data: { ...chat, isSendbird: true, link: generateSendbirdLink(chat) },
      after,
    };
  }

  if (data.source === 'freshchat_user') return { title: data.user_name, body: data.body, data, after };

  const forOtherBetaUser = data.isBeta === 'true' && situation.appEnv === 'beta' && (!data.userId || data.userId !== userId);
  return {
    title: data.title ?? notification?.title,
    body: data.body ?? notification?.body,
    data,
    after: forOtherBetaUser ? 1 : after,
  };
}
