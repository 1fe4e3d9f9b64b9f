/*
 * Joins the chat state of useDeskChat to the look of DeskChat, and draws each message through
 * deskMessage with the team's icon and greeting.
 */
import { useCallback, type ComponentType } from 'react';

import type { DrawMessage } from '../../../components/chat/ChatMessages';
import type { ChatChannel } from '../../../platform/chat/chat';
import { DeskChat } from './DeskChat';
import { deskMessage } from './deskMessage';
import { useDeskChat } from './useDeskChat';

type Props = {
  channel: ChatChannel;
  subject?: string;
  type?: string;
  title: string;
  icon: number;
  typing: string;
  Welcome: ComponentType;
};

/** A chat with one of our own teams. */
export function TeamChat({ channel, subject, type, icon, Welcome, ...look }: Props) {
  // The route's type serves only as the status to begin with, until the ticket has been read. An
  // empty or absent subject gives no first message.
  const chat = useDeskChat(channel, { status: type, subject: subject ? { message: subject } : undefined });
  const { userId, resend } = chat;

  // Kept stable between renders, so it changes only with what the messages depend on. A failed
  // resend is swallowed here.
  const drawMessage = useCallback<DrawMessage>(
    (item, isOldest) =>
      deskMessage({ item, isOldest, userId, icon, Welcome, resend: (failed) => void resend(failed).catch(() => undefined) }),
    [userId, resend, icon, Welcome],
  );
  return <DeskChat {...look} chat={chat} icon={icon} drawMessage={drawMessage} />;
}
