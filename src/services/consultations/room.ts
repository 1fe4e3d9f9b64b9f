import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { SendBirdCredentials } from '../../graphql/SupportQueries';
import { client } from '../client';
import { readEvent } from './standing';
import { EventService } from '../../utils/enumerations';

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

type Room = { name: 'GroupChannel'; params: ChatRoom } | { name: 'VideoCall'; params: { roomUrl: string; eventId: string; sendBirdCredentials: ChatRoom } };

/** The patient's way into a chat of the consultation, who may be a dependent; nothing when there is none to be had. */
export async function readChat(event: ConsultationEvent, channelUrl: string | null | undefined): Promise<ChatRoom | undefined> {
  const { data } = await client.query({ query: SendBirdCredentials, variables: { userId: event.requestBy?.id ?? '' }, fetchPolicy: 'network-only' });
  const { user_id: userId, nickname, access_token: accessToken } = data?.sendBirdCredentials ?? {};
  if (!userId || !accessToken || !channelUrl) return undefined;
  return { eventId: event._id, userId, nickname: nickname ?? '', accessToken, channelUrl };
}

/** Finds the way into a specialist's room, by what the backend says at this moment. */
export async function findRoom(eventId: string): Promise<Room> {
  const event = await readEvent(eventId);
  const { roomUrl, chatUrl } = event?.conferenceData ?? {};
  if (!event || !roomUrl) throw new Error('Room URL is empty');
  const isVideo = event.service === EventService.ON_DEMAND_VIDEO_SPECIALIST;
  const chat = await readChat(event, isVideo ? chatUrl : roomUrl);
  if (!chat) throw new Error('No sendbird credentials');
  if (!isVideo) return { name: 'GroupChannel', params: chat };
  return { name: 'VideoCall', params: { roomUrl, eventId, sendBirdCredentials: { ...chat, fromWhereby: true } } };
}
