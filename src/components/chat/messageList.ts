import type { ChatMessage } from '../../platform/chat/chat';

/** Stored messages by the service's id, and those on their way by the phone's own. */
export type MessageMap = ReadonlyMap<string, ChatMessage>;

const isSent = ({ messageType, sendingStatus }: ChatMessage) => messageType === 'admin' || sendingStatus === 'succeeded';

/** The same for as long as the message shows: a row doesn't start anew when its message is stored. */
export const rowKey = ({ reqId, messageId }: ChatMessage): string => reqId || String(messageId);

/** Whether the user wrote it, here or on another phone. */
export const isMyMessage = ({ sender, sendingStatus }: ChatMessage, userId: string): boolean =>
  sender?.userId === userId || sendingStatus !== 'succeeded';

const liesHere = (address: string) => !/^https?:/i.test(address);

/** A file may have come without its type or address: the other messages show all the same. */
function whole(message: ChatMessage): ChatMessage {
  if (!message.file) return message;
  const { url, plainUrl, name, type }: Partial<typeof message.file> = message.file;
  return { ...message, file: { url: url ?? '', plainUrl: plainUrl ?? '', name: name ?? '', type: type ?? '' } };
}

/** A picture from this phone goes on showing from here: its copy at the service would load first. */
function withOwnPicture(message: ChatMessage, former?: ChatMessage): ChatMessage {
  if (!message.file?.type.startsWith('image/') || !former?.file || !liesHere(former.file.url)) return message;
  return { ...message, file: { ...message.file, url: former.file.url } };
}

/** What isn't stored yet stands below everything that is, whatever the phone's clock says. */
function below(messages: MessageMap, message: ChatMessage): ChatMessage {
  const known = messages.get(message.reqId);
  const newest = Math.max(0, ...[...messages.values()].map(({ createdAt }) => createdAt));
  return { ...message, createdAt: known?.createdAt ?? Math.max(message.createdAt, newest + 1) };
}

/** Each message takes the place of the one with its id, and a stored one also that of its copy on the way. */
export function merge(map: MessageMap, messages: readonly ChatMessage[]): MessageMap {
  const merged = new Map(map);
  for (const message of messages.map(whole)) {
    if (isSent(message)) {
      const onTheWay = merged.get(message.reqId);
      merged.delete(message.reqId);
      merged.set(String(message.messageId), withOwnPicture(message, onTheWay ?? merged.get(String(message.messageId))));
    } else if (![...merged.values()].some((one) => isSent(one) && one.reqId === message.reqId)) {
      // Otherwise only the answer got lost: the message is there.
      merged.set(message.reqId, below(merged, message));
    }
  }
  return merged;
}

/** These messages in place of the stored ones. What was not sent stays, and what is known of their pictures. */
export function replace(map: MessageMap, messages: readonly ChatMessage[]): MessageMap {
  const unsent = [...map.values()].filter((message) => !isSent(message));
  const known = [...merge(new Map(), messages)].map(([id, message]) => [id, withOwnPicture(message, map.get(id) ?? map.get(message.reqId))] as const);
  return merge(new Map(known), unsent);
}

export function drop(map: MessageMap, ids: readonly (string | number)[]): MessageMap {
  const rest = new Map(map);
  ids.forEach((id) => rest.delete(String(id)));
  return rest;
}

/** The newest first. */
export const sorted = (map: MessageMap): ChatMessage[] => [...map.values()].sort((one, other) => other.createdAt - one.createdAt);
