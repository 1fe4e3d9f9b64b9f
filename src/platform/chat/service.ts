/*
 * Connects a person through Sendbird's client and offers the result as the app's own
 * `ChatConnection`. Each call of `connect` makes its own client, follows the phone's network for
 * it, logs in, and only then passes on events and app state. Messages on their way out pass
 * through `known`, which makes plain records of them and holds on to the client's own object of
 * whatever isn't sent, since `resendMessage` needs that object. The Desk's operations are mixed in
 * at the end, and `translated` wraps the functions of both so that their errors become the app's
 * failures.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import SendbirdChat, { ConnectionHandler, DeviceOsPlatform, LocalCacheConfig, type SendbirdChatWith } from '@sendbird/chat';
import {
  type GroupChannel, GroupChannelHandler, GroupChannelModule, MessageCollectionInitPolicy, MessageFilter, type SendbirdGroupChat,
} from '@sendbird/chat/groupChannel';
import type { BaseMessage, MessageRequestHandler, UserMessage } from '@sendbird/chat/message';

import { NotSent, within } from '../../services/failure';
import { patienceFor } from '../../utils/fetchWithin';
import { appState } from '../appState';
import { connection } from '../connection';
import { device } from '../device';
import { files } from '../files';
import { settings } from '../settings';
import type { ChatConnection, ChatMessage, ChatService, CollectionHandler, ConnectOptions, MessageDraft } from './chat';
import { deskOf } from './serviceDesk';
import { translated } from './serviceFailure';
import { isOwn, type Own, toChannel, toMessage } from './serviceRecords';

type Chat = SendbirdChatWith<[GroupChannelModule]>;
/** How the Desk marks its conversations. */
const DESK = 'SENDBIRD_DESK_CHANNEL_CUSTOM_TYPE';

/** What is kept on the phone no longer fits the user's session: the service refuses it from now on. */
const STALE = [400300, 400301, 400302, 400310];

/**
 * The app's handlers get plain records, not the client's live objects. One pair of handlers for
 * each client is enough, which is why the id can be fixed.
 */
function listen(chat: Chat, { channel, connection }: ConnectOptions['events']) {
  chat.groupChannel.addGroupChannelHandler(
    'app',
    new GroupChannelHandler({
      onMessageReceived: (at, message) => channel('onMessageReceived', toChannel(at as GroupChannel), toMessage(message)),
      onChannelChanged: (at) => channel('onChannelChanged', toChannel(at as GroupChannel)),
      onTypingStatusUpdated: (at) => channel('onTypingStatusUpdated', at.url, at.isTyping),
    }),
  );
  chat.addConnectionHandler(
    'app',
    new ConnectionHandler({
      onReconnectStarted: () => connection('onReconnectStarted'),
      onReconnectSucceeded: () => connection('onReconnectSucceeded'),
    }),
  );
}

/** On phones the service's client doesn't notice by itself that the connection is gone or back. Gives the way to stop. */
function followLine(chat: Chat): () => void {
  const stops: (() => void)[] = [];
  // Reports only a change to the wanted state. With `wanted` true, the reports true, true, false,
  // true tell once, at the last: the first has nothing before it, the second changes nothing, and
  // the third goes the other way.
  const whenOnline = (wanted: boolean) => (tell: () => void) => {
    let last: boolean | undefined;
    const stop = connection.watch((online) => {
      // The first report is no news.
      if (last === !online && online === wanted) tell();
      last = online;
    });
    stops.push(stop);
    return stop;
  };
  chat.setOnlineListener(whenOnline(true));
  chat.setOfflineListener(whenOnline(false));
  return () => stops.forEach((stop) => stop());
}

/**
 * A text draft goes through as it is. For a file, an unknown size becomes `undefined`, not null.
 */
async function paramsOf(draft: MessageDraft) {
  if (!('file' in draft)) return draft;
  const file = (await files.toUpload(draft.file)) as File;
  return { file, fileName: draft.fileName, mimeType: draft.file.type, fileSize: (await files.size(draft.file.uri)) ?? undefined };
}

/**
 * The order matters: the network is followed before the login, and that is undone if the login
 * fails. Event handlers and the app state are only attached to a client that is logged in.
 */
async function connect({ userId, accessToken, cached, events }: ConnectOptions): Promise<ChatConnection> {
  const chat: Chat = SendbirdChat.init({
    appId: settings.SENDBIRD_APPID,
    modules: [new GroupChannelModule()],
    newInstance: true,
    localCacheEnabled: cached,
    // In megabytes, the least that it takes. `app.config.ts` gives the storage room for it.
    localCacheConfig: new LocalCacheConfig({ maxSize: 64 }),
    ...(cached && { useAsyncStorageStore: AsyncStorage }),
  });
  const leaveLine = followLine(chat);
  const user = await chat.connect(userId, accessToken || undefined).catch(async (failure) => {
    leaveLine();
    // Only a client with a cache clears it, and only for these codes, so being offline doesn't
    // cost the kept messages. A failure to clear is swallowed, because the caller needs the reason
    // why the login failed.
    if (cached && STALE.includes(failure?.code)) await chat.clearCachedData().catch(() => undefined);
    throw failure;
  });
  listen(chat, events);
  // The service pushes to nobody whose line is open, and a phone doesn't close it by itself.
  const stopWatching = appState.onChange((state) => {
    if (state === 'active') chat.setForegroundState();
    if (state === 'background') chat.setBackgroundState();
  });

  /** The service's own objects of what may have to be sent again. */
  const unsent = new Map<string, Own>();

  // Each message that is handed out should go through here. One that is pending or failed is kept
  // under its `reqId` for a later resend, and dropped again once it has succeeded.
  function known(message: BaseMessage): ChatMessage {
    const plain = toMessage(message);
    if (isOwn(message) && plain.sendingStatus !== 'succeeded') unsent.set(plain.reqId, message);
    else unsent.delete(plain.reqId);
    return plain;
  }

  const channelAt = (url: string) => chat.groupChannel.getChannel(url);

  // Turns the client's callbacks into one promise, while `report` hears of each step: pending,
  // then sent or failed. `known` runs before `report`, so a message shown as failed can be resent
  // straight away.
  const followed = (request: MessageRequestHandler, report: (message: ChatMessage) => void) =>
    new Promise<ChatMessage>((resolve, reject) => {
      request
        .onPending((message) => report(known(message)))
        .onFailed((failure, message) => {
          // A failure may come without a message; then there is nothing to show and only the
          // promise tells of it.
          if (message) report(known(message));
          reject(failure);
        })
        .onSucceeded((message) => {
          const sent = known(message);
          report(sent);
          resolve(sent);
        });
    });

  function collectionHandler({ onMessages, onMessagesDeleted, onChannelUpdated, onChannelDeleted, onHugeGap }: CollectionHandler) {
    const take = (_: unknown, __: unknown, messages: BaseMessage[]) => onMessages(messages.map(known));
    return {
      onMessagesAdded: take,
      onMessagesUpdated: take,
      // Request ids go along with the message ids, for the user and file messages that have one. A
      // user message with `reqId` "a" and an admin message give ["a"].
      onMessagesDeleted: (_: unknown, __: unknown, ids: number[], messages: BaseMessage[]) =>
        onMessagesDeleted(ids, messages.flatMap((message) => (isOwn(message) && message.reqId ? [message.reqId] : []))),
      onChannelUpdated: (_: unknown, channel: GroupChannel) => onChannelUpdated(toChannel(channel)),
      onChannelDeleted,
      onHugeGapDetected: onHugeGap,
    };
  }

  // Decides between Apple's and Google's push service, and which platform the Desk is told.
  const isApple = device.system === 'ios';

  return translated<ChatConnection>({
    user: { userId: user.userId, nickname: user.nickname },
    disconnect() {
      stopWatching();
      return chat.disconnect();
    },
    async registerPushToken(token) {
      await (isApple ? chat.registerAPNSPushTokenForCurrentUser(token) : chat.registerFCMPushTokenForCurrentUser(token));
    },
    async endPushes(token) {
      // With a token only that phone's pushes end; without one, those of all the user's devices
      // for this push service.
      if (token) await (isApple ? chat.unregisterAPNSPushTokenForCurrentUser(token) : chat.unregisterFCMPushTokenForCurrentUser(token));
      else await (isApple ? chat.unregisterAPNSPushTokenAllForCurrentUser() : chat.unregisterFCMPushTokenAllForCurrentUser());
    },
    async forget() {
      if (cached) await chat.clearCachedData();
    },
    // The present picture is passed along, so that the call names both parts of the profile and
    // changes only the nickname.
    async setNickname(nickname) {
      await chat.updateCurrentUserInfo({ nickname, profileUrl: chat.currentUser?.plainProfileUrl });
    },

    getChannel: async (url) => toChannel(await within(patienceFor(), channelAt(url))),
    getTotalUnreadMessageCount: () => chat.groupChannel.getTotalUnreadMessageCount({ channelCustomTypesFilter: [DESK] }),
    async openCollection(url, { limit, onCacheResult, onApiResult }, handler) {
      const collection = (await channelAt(url)).createMessageCollection({ prevResultLimit: limit, filter: new MessageFilter() });
      collection.setMessageCollectionHandler(collectionHandler(handler));
      // Pending and failed messages are not part of the result, so they are added after it; a
      // missing result counts as empty. Passing them through `known` also makes those from an
      // earlier run resendable.
      const withUnsent = (messages: BaseMessage[] | null) =>
        [...(messages ?? []), ...collection.pendingMessages, ...collection.failedMessages].map(known);
      // Answers twice: first from the cache, then with the service's list, which replaces it.
      // Without a cache the first step's failure means nothing, so it is passed on as null.
      collection
        .initialize(MessageCollectionInitPolicy.CACHE_AND_REPLACE_BY_API)
        .onCacheResult((failure, messages) => onCacheResult(chat.isCacheEnabled ? failure : null, withUnsent(messages)))
        .onApiResult((failure, messages) => onApiResult(failure, withUnsent(messages)));
      return {
        hasPrevious: () => collection.hasPrevious,
        loadPrevious: async () => (await collection.loadPrevious()).map(known),
        dispose: () => collection.dispose(),
      };
    },
    async sendMessage(url, draft, report) {
      const [channel, params] = await Promise.all([channelAt(url), paramsOf(draft)]);
      // `paramsOf` leaves `message` only in text drafts, so its presence tells the two kinds
      // apart.
      return followed('message' in params ? channel.sendUserMessage(params) : channel.sendFileMessage(params), report);
    },
    async resendMessage(url, message, report) {
      // The unsent message is looked up after the channel has come: if it was sent in the meantime
      // it is no longer there, and isn't sent twice.
      const [channel, failed] = [await channelAt(url), unsent.get(message.reqId)];
      if (!failed) throw new NotSent();
      // Both branches call the same method; the check only picks the right overload for the type.
      const request = failed.isFileMessage() ? channel.resendMessage(failed) : channel.resendMessage(failed as UserMessage);
      return followed(request as MessageRequestHandler, report);
    },
    async markAsRead(url) {
      const channel = await channelAt(url);
      // Not every plan of the service has this one.
      channel.markAsDelivered().catch(() => undefined);
      await channel.markAsRead();
    },
    startTyping: async (url) => (await channelAt(url)).startTyping(),
    endTyping: async (url) => (await channelAt(url)).endTyping(),
    ...deskOf(chat as unknown as SendbirdGroupChat, userId, isApple ? DeviceOsPlatform.IOS : DeviceOsPlatform.ANDROID),
  });
}

export const service: ChatService = { connect };
