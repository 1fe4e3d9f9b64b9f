/*
 * Plays the chat service over one line to the sandbox backend, with the same `ChatConnection` as
 * the real one. Questions go out through `line.ask`; what the backend tells unasked arrives in
 * `hear`, which updates the open collections and then the app's handlers. A message to be sent is
 * kept in `unsent` until the backend has it, and collections read that list as well. The list
 * belongs to the user, not to the connection, so failed messages are still there after the next
 * connect.
 */
import { randomUUID } from 'expo-crypto';

import { Refused, request } from '../../services/failure';
import { patienceFor } from '../../utils/fetchWithin';
import { files } from '../files';
import { lastPart } from '../pickers/picked';
import { sandboxOrigin } from '../settings';
import type { ChatChannel, ChatConnection, ChatMessage, ChatService, ChatUser, DeskTicket, MessageDraft } from './chat';
import { openLine } from './line';
import { openCollection, type Collected } from './standInCollection';

type ChatFile = NonNullable<ChatMessage['file']>;

/**
 * What the backend tells without being asked. A message brings its channel along, already up to
 * date.
 */
type Event =
  | { event: 'message'; channel: ChatChannel; message: ChatMessage }
  | { event: 'channel'; channel: ChatChannel }
  | { event: 'typing'; url: string; isTyping: boolean };

/** What waits to be sent, or could not be, by the user and the channel's address. It outlasts a connection, as the service's own does. */
const unsentOf = new Map<string, Map<string, ChatMessage[]>>();

/** The chat of the stand-in backend, for every build that names no chat service. */
export const standIn: ChatService = {
  async connect({ userId, accessToken, events }) {
    const collections = new Set<Collected>();
    // The same map is used again for the same user, so `forget` and `keep` also change what later
    // connections find.
    const unsent = unsentOf.get(userId) ?? new Map<string, ChatMessage[]>();
    unsentOf.set(userId, unsent);

    // Replaces a message by its `reqId` and puts it last; without a message it only removes. From
    // [a, b], keeping a new a gives [b, a], and keeping nothing under a gives [b]. The list is
    // made anew each time, so one that was read earlier doesn't change.
    const keep = (url: string, reqId: string, message?: ChatMessage) =>
      void unsent.set(url, [...(unsent.get(url) ?? []).filter((one) => one.reqId !== reqId), ...(message ? [message] : [])]);

    // Open collections of the channel hear of it before the app's handlers do, so these find them
    // up to date.
    function hear(told: Event) {
      if (told.event === 'typing') return events.channel('onTypingStatusUpdated', told.url, told.isTyping);
      const { channel } = told;
      const here = [...collections].filter(({ url }) => url === channel.url);
      here.forEach((one) => one.follow(channel));
      events.channel('onChannelChanged', channel);
      if (told.event !== 'message') return;
      const { message } = told;
      // The message has arrived, so it leaves the unsent ones before the collections take it in;
      // otherwise they could find it in both places.
      if (message.reqId) keep(channel.url, message.reqId);
      here.forEach((one) => one.add(message));
      // One's own message, perhaps sent from another device, is no news. Anyone else's also ends
      // the typing sign.
      if (message.sender?.userId === userId) return;
      events.channel('onTypingStatusUpdated', channel.url, false);
      events.channel('onMessageReceived', channel, message);
    }

    const line = await openLine({
      address: `${sandboxOrigin().replace(/^http/, 'ws')}/chat`,
      greeting: { userId, accessToken },
      onEvent: (event) => hear(event as Event),
      onBreak: () => events.connection('onReconnectStarted'),
      // What happened during the break was not told, so each open collection catches up by itself.
      onReturn() {
        events.connection('onReconnectSucceeded');
        collections.forEach((one) => one.catchUp());
      },
    });
    const user = line.greeted as ChatUser;

    // The time allowed follows the size of the file, with an unknown size counting as 0. Any
    // status outside the 200s is a refusal.
    async function upload({ url, name, type }: ChatFile): Promise<ChatFile> {
      const form = new FormData();
      form.append('file', await files.toUpload({ uri: url, name, type: type as `${string}/${string}` }), name);
      const reply = await request(patienceFor((await files.size(url)) ?? 0), `${sandboxOrigin()}/chat/files`, { method: 'POST', body: form });
      if (!reply.ok) throw new Refused(`The file was refused: ${reply.status}`);
      return reply.json();
    }

    // Serves new messages and resends alike: the `reqId` stays the same, so a second try replaces
    // the failed entry and doesn't add another. The message is shown as pending before anything is
    // uploaded.
    async function send(url: string, message: ChatMessage, report: (message: ChatMessage) => void): Promise<ChatMessage> {
      const show = (sendingStatus: 'pending' | 'failed') => {
        keep(url, message.reqId, { ...message, sendingStatus });
        report({ ...message, sendingStatus });
      };
      show('pending');
      try {
        const { reqId, message: text, data, file } = message;
        // The upload is finished before the question is put, so a large file doesn't use up the
        // line's time for an answer. A resend uploads the file again.
        const sent = await line.ask<ChatMessage>('sendMessage', { url, reqId, message: text, data, file: file && (await upload(file)) });
        keep(url, reqId);
        report(sent);
        return sent;
      } catch (failure) {
        // Keeps it as failed for a later resend, whether the upload or the question went wrong,
        // and still lets the caller know.
        show('failed');
        throw failure;
      }
    }

    // Until the backend answers, a message has the id 0 and is known by its `reqId` alone. A file
    // is shown from its place on the phone.
    const drafted = (draft: MessageDraft): ChatMessage => ({
      messageId: 0,
      reqId: randomUUID(),
      messageType: 'file' in draft ? 'file' : 'user',
      message: 'file' in draft ? '' : draft.message,
      data: ('data' in draft && draft.data) || '',
      createdAt: Date.now(),
      sendingStatus: 'pending',
      sender: user,
      ...('file' in draft && {
        file: { url: draft.file.uri, plainUrl: draft.file.uri, name: draft.fileName ?? lastPart(draft.file.uri), type: draft.file.type },
      }),
    });

    const ticket = (name: string, url: string, args = {}) => line.ask<DeskTicket>(name, { url, ...args });

    const connection: ChatConnection = {
      user,
      disconnect: async () => line.close(),
      registerPushToken: (token) => line.ask('addPushToken', { token }),
      endPushes: (token) => line.ask('removePushTokens', { token }),
      // Empties the shared map rather than replacing it, so the open collections see this too.
      forget: async () => unsent.clear(),
      setNickname: (nickname) => line.ask('setNickname', { nickname }),

      getChannel: (url) => line.ask('getChannel', { url }),
      getTotalUnreadMessageCount: () => line.ask('getTotalUnread'),
      // `unsent` is a function, so that the collection reads the list as it is at that moment:
      // `keep` puts a new one in its place each time.
      openCollection: (url, options, handler) =>
        openCollection({ url, options, handler, line, unsent: () => unsent.get(url) ?? [], collections }),
      sendMessage: (url, draft, report) => send(url, drafted(draft), report),
      resendMessage: send,
      markAsRead: (url) => line.ask('markRead', { url }),
      startTyping: (url) => line.ask('typing', { url, isTyping: true }),
      endTyping: (url) => line.ask('typing', { url, isTyping: false }),

      // Needs no sign-in of its own: the tickets go over the same line, which was greeted with the
      // user's token.
      signInToDesk: async () => ({ userId }),
      createTicket: (draft) => line.ask('createTicket', draft),
      getTicket: (url) => ticket('getTicket', url),
      getTickets: (offset, { customFieldFilter }) => line.ask('getTickets', { offset, customFields: customFieldFilter }),
      closeTicket: (url, comment) => ticket('closeTicket', url, { comment }),
      reopenTicket: (url) => ticket('reopenTicket', url),
      setCustomerCustomFields: (fields) => line.ask('setCustomerFields', { fields }),
    };
    return connection;
  },
};
