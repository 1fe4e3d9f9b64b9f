// The chat service: who talks in which channel, what was said, and who has read it.
import { randomUUID } from 'node:crypto';

import { Refusal } from '../area';
import { now, world } from '../world';
import { isHere, tell } from './people';

export type Speaker = { userId: string; nickname: string };

export type ChatFile = { url: string; plainUrl: string; name: string; type: string };

export type Message = {
  messageId: number;
  /** What the sender's phone calls it: sent twice, it is stored once. */
  reqId: string;
  messageType: 'user' | 'file' | 'admin';
  message: string;
  /** JSON text by which the Desk and the app mark a message. */
  data: string;
  createdAt: number;
  sendingStatus: 'succeeded';
  /** The Desk's notices have none. */
  sender: Speaker | null;
  file?: ChatFile;
};

export type Channel = {
  url: string;
  name: string;
  members: string[];
  /** Up to which message each member has read. */
  read: Record<string, number>;
  messages: Message[];
};

type ChatUser = Speaker & { accessToken: string; pushTokens: string[] };

type Push = { to: string; data: { sendbird: string } };

declare module '../world' {
  interface World {
    chatUsers: Record<string, ChatUser>;
    /** By their address. */
    channels: Record<string, Channel>;
    /** What reached phones whose app wasn't open. */
    chatPushes: Push[];
  }
}

export function openChannel(name: string, members: string[], url = `chat_${randomUUID()}`): Channel {
  return (world.channels[url] = { url, name, members, read: {}, messages: [] });
}

/** A member's channel, or any for an agent. */
export function channelBy(url: string, userId?: string): Channel {
  const channel = world.channels[url];
  if (!channel || (userId && !channel.members.includes(userId))) throw new Refusal('Channel not found.', 404);
  return channel;
}

const unread = ({ messages, read }: Channel, userId: string) =>
  messages.filter(({ messageId, sender }) => messageId > (read[userId] ?? 0) && sender?.userId !== userId).length;

/** A channel as one of its members sees it. */
export const channelFor = (channel: Channel, userId: string) => ({
  url: channel.url,
  name: channel.name,
  channelType: 'group',
  members: channel.members.map((member) => ({ userId: member, nickname: world.chatUsers[member]?.nickname ?? '' })),
  unreadMessageCount: unread(channel, userId),
  lastMessage: channel.messages.at(-1) ?? null,
});

/** The newest messages between two moments, the oldest of them first. */
export const messagesBetween = ({ messages }: Channel, after: number, before: number, limit: number): Message[] =>
  messages.filter(({ createdAt }) => createdAt > after && createdAt < before).slice(-limit);

function pushTo({ accessToken: _, ...user }: ChatUser, channel: Channel, { message, sender }: Message): void {
  const sendbird = JSON.stringify({
    channel: { channel_url: channel.url },
    recipient: { id: user.userId },
    sender: sender ? { id: sender.userId, name: sender.nickname } : { id: 'desk', name: 'VeloraMD' },
    message: message || 'sent a file',
  });
  for (const to of user.pushTokens) world.chatPushes.push({ to, data: { sendbird } });
}

type Draft = Partial<Pick<Message, 'reqId' | 'messageType' | 'message' | 'data' | 'file'>>;

/** Stores a message and brings it to whoever is there; the others get a push. */
export function post(channel: Channel, sender: Speaker | null, draft: Draft): Message {
  const { messages } = channel;
  const known = draft.reqId && messages.find(({ reqId, sender: by }) => reqId === draft.reqId && by?.userId === sender?.userId);
  if (known) return known;
  const last = messages.at(-1);
  const message: Message = {
    messageId: (last?.messageId ?? 0) + 1,
    reqId: '',
    messageType: draft.file ? 'file' : 'user',
    message: '',
    data: '',
    // No two at the same moment: pages begin at one.
    createdAt: Math.max(now(), (last?.createdAt ?? 0) + 1),
    sendingStatus: 'succeeded',
    sender,
    ...draft,
  };
  messages.push(message);
  tell(channel, (userId) => ({ event: 'message', channel: channelFor(channel, userId), message }));
  for (const userId of channel.members) {
    if (userId !== sender?.userId && !isHere(userId) && world.chatUsers[userId]) pushTo(world.chatUsers[userId], channel, message);
  }
  return message;
}

export function markRead(channel: Channel, userId: string): void {
  const last = channel.messages.at(-1)?.messageId ?? 0;
  if (channel.read[userId] === last) return;
  channel.read[userId] = last;
  tell(channel, (member) => ({ event: 'channel', channel: channelFor(channel, member) }));
}
