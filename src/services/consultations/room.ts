import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { SendBirdCredentials } from '../../graphql/SupportQueries';
import { client } from '../client';
import { EventService } from '../../utils/enumerations';
import { insist, lookFor } from '../../utils/flow';
import { readEvent } from './standing';

/** What opens the chat between a patient and the doctor. */
export type ChatRoom = {
  eventId: string;
  userId: string;
  channelUrl: string;
  nickname: string;
  accessToken: string;
  /** Opened from a video call, which stays open below. */
  fromWhereby?: boolean;
};

type Room = { name: 'GroupChannel'; params: ChatRoom } | { name: 'VideoCall'; params: { roomUrl: string; eventId: string; sendBirdCredentials?: ChatRoom } };

/** The patient's way into a chat of the consultation, who may be a dependent; nothing when there is none to be had. */
export async function readChat(event: ConsultationEvent, channelUrl: string | null | undefined): Promise<ChatRoom | undefined> {
  if (!channelUrl) return undefined;
  const { data } = await client.query({ query: SendBirdCredentials, variables: { userId: event.requestBy?.id ?? '' }, fetchPolicy: 'network-only' });
  const { user_id: userId, nickname, access_token: accessToken } = data?.sendBirdCredentials ?? {};
  if (!userId || !accessToken) throw new Error('No sendbird credentials');
  return { eventId: event._id, userId, nickname: nickname ?? '', accessToken, channelUrl };
}

/**
 * The conversation with whoever is on duty, which may be opened a moment after the payment. Without a name in time it is
 * empty: the chat then shows what it has.
 */
export async function findConversation(eventId: string): Promise<string> {
  const find = async () => (await readEvent(eventId))?.conferenceData?.roomUrl ?? '';
  return lookFor(find, 6, 1500).catch(() => '');
}

const chats: (string | null | undefined)[] = [EventService.ON_DEMAND_CHAT, EventService.ON_DEMAND_CHAT_SPECIALIST];

/** Finds the way into a consultation's room, by what the backend says at this moment. */
export async function findRoom(eventId: string): Promise<Room> {
  const event = await insist(() => readEvent(eventId));
  const { roomUrl, chatUrl } = event?.conferenceData ?? {};
  if (!event || !roomUrl) throw new Error('Room URL is empty');
  const isChat = chats.includes(event.service);
  const chat = await insist(() => readChat(event, isChat ? roomUrl : chatUrl)).catch((failure) => {
    // A call goes on without its chat.
    if (isChat) throw failure;
    return undefined;
  });
  if (isChat && chat) return { name: 'GroupChannel', params: chat };
  return { name: 'VideoCall', params: { roomUrl, eventId, ...(chat && { sendBirdCredentials: { ...chat, fromWhereby: true } }) } };
}
