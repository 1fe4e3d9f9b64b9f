import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSnapshot } from 'valtio';

import { isMyMessage } from '../../../components/chat/messageList';
import { useChannelHandler, useConnectionHandler } from '../../../components/chat/useChannelHandler';
import { useMessageCollection } from '../../../components/chat/useMessageCollection';
import { useLatest } from '../../../components/useLatest';
import { useIsMounted } from '../../../navigation/useIsMounted';
import type { ChatChannel, DeskTicket, MessageDraft } from '../../../platform/chat/chat';
import { getTicketByChannel } from '../../../services/support/deskTickets';
import { SendbirdStore } from '../../../services/support/SendbirdStore';
import { SupportFeedbackStore } from '../../../stores/SupportFeedbackStore';

const ENDED = 'Chat session has ended.';

type Options = {
  /** The status that the opener knows. */
  status?: string;
  /** The person's first message in a new conversation. */
  subject?: MessageDraft;
  limit?: number;
  onError?: () => void;
};

/** A ticket's conversation: its messages, its status, and who writes. When the agents end it, it asks for a rating. */
export function useDeskChat(channel: ChatChannel, { subject, limit, onError, ...options }: Options) {
  const { url } = channel;
  const { sendbird } = SendbirdStore.store;
  const { userId } = useSnapshot(SendbirdStore.store);
  const collection = useMessageCollection(sendbird, channel, userId, { limit, onError });
  const { messages, loading, send } = collection;
  const [status, setStatus] = useState(options.status);
  const [isTyping, setIsTyping] = useState(false);
  const begin = useLatest();
  const isMounted = useIsMounted();

  const readTicket = useCallback((): Promise<DeskTicket> => {
    const isLatest = begin();
    return getTicketByChannel(url).then((ticket) => {
      if (isLatest()) setStatus(ticket.status);
      return ticket;
    });
  }, [begin, url]);

  useEffect(() => {
    readTicket().then(SupportFeedbackStore.setTicket, () => undefined);
  }, [readTicket]);

  const id = `super-app-${url}`;
  useChannelHandler(sendbird, id, { onTypingStatusUpdated: (at, typing) => at === url && setIsTyping(typing) });
  // Agents may have closed the ticket while the line was down.
  useConnectionHandler(sendbird, id, { onReconnectSucceeded: () => void readTicket().catch(() => undefined) });

  const follow = useEffectEvent(async (fresh: readonly { message: string }[]) => {
    const ticket = await readTicket().catch(() => undefined);
    // Whoever has left meanwhile would be asked in the next chat, about the wrong one.
    if (!ticket || !isMounted() || !fresh.some(({ message }) => message === ENDED)) return;
    SupportFeedbackStore.setTicket(ticket);
    SupportFeedbackStore.openModalFeedBack();
  });

  /** Up to here the messages are no news. */
  const seen = useRef<number>(undefined);
  useEffect(() => {
    const newest = Math.max(0, ...messages.map(({ messageId }) => messageId));
    // What comes only after a failed start is no news either.
    if (loading || newest === 0) return;
    const before = seen.current;
    seen.current = Math.max(before ?? 0, newest);
    const fresh = before === undefined ? [] : messages.filter((one) => one.messageId > before && !isMyMessage(one, userId));
    if (fresh.length > 0) void follow(fresh);
  }, [loading, messages, userId]);

  const opening = useRef(subject);
  useEffect(() => {
    const draft = opening.current;
    // The Desk greets first.
    if (!draft || loading || messages.length === 0) return;
    opening.current = undefined;
    if (!messages.some((message) => isMyMessage(message, userId))) send(draft).catch(() => undefined);
  }, [loading, messages, userId, send]);

  const tellTyping = (typing: boolean) => {
    const connection = Promise.resolve().then(() => sendbird.connection());
    connection.then((line) => (typing ? line.startTyping(url) : line.endTyping(url))).catch(() => undefined);
  };

  return { ...collection, userId, status, setStatus, isTyping, tellTyping };
}
