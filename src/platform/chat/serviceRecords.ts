// The service's objects as the plain records of the app.
import type { GroupChannel } from '@sendbird/chat/groupChannel';
import type { BaseMessage, FileMessage, UserMessage } from '@sendbird/chat/message';

import type { ChatChannel, ChatMessage } from './chat';

/**
 * The kinds that a person sends. Only these are asked for `reqId`, `sendingStatus` and `sender`;
 * an admin message is none of them.
 */
export type Own = UserMessage | FileMessage;

export const isOwn = (message: BaseMessage): message is Own => message.isUserMessage() || message.isFileMessage();

function fileOf({ url, plainUrl, name, type, messageParams }: FileMessage): ChatMessage['file'] {
  // One that isn't sent yet still lies on the phone.
  const local = messageParams?.file;
  // React Native describes a local file by its `uri`, while a `Blob` has to get an address made
  // for it. A file without either gives an empty text.
  const own = local && 'uri' in local ? local.uri : local instanceof Blob ? URL.createObjectURL(local) : '';
  return { url: url || own, plainUrl: plainUrl || own, name: name || messageParams?.fileName || '', type };
}

/**
 * What isn't a user or file message gets an empty `reqId`, no sender and the status "succeeded",
 * so nobody takes it for something to resend.
 */
export function toMessage(message: BaseMessage): ChatMessage {
  const own = isOwn(message) ? message : undefined;
  return {
    messageId: message.messageId,
    reqId: own?.reqId ?? '',
    messageType: message.messageType as ChatMessage['messageType'],
    message: message.message ?? '',
    data: message.data ?? '',
    createdAt: message.createdAt,
    sendingStatus: (own?.sendingStatus ?? 'succeeded') as ChatMessage['sendingStatus'],
    sender: own?.sender ? { userId: own.sender.userId, nickname: own.sender.nickname } : null,
    ...(message.isFileMessage() && { file: fileOf(message) }),
  };
}

/**
 * Members are cut down to id and nickname. A channel without messages keeps its empty
 * `lastMessage`.
 */
export const toChannel = ({ url, name, channelType, members, unreadMessageCount, lastMessage }: GroupChannel): ChatChannel => ({
  url,
  name,
  channelType,
  members: members.map(({ userId, nickname }) => ({ userId, nickname })),
  unreadMessageCount,
  lastMessage: lastMessage && toMessage(lastMessage),
});
