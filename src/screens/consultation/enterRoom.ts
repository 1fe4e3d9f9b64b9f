import { SendBirdCredentials } from '../../graphql/SupportQueries';
import { client } from '../../services/client';
import { readEvent } from '../../services/consultations/standing';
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

/** Finds the way into a specialist's room, by what the backend says at this moment. */
export async function findRoom(eventId: string): Promise<Room> {
  const event = await readEvent(eventId);
  const { roomUrl, chatUrl } = event?.conferenceData ?? {};
  if (!event || !roomUrl) throw new Error('Room URL is empty');
  const { data } = await client.query({ query: SendBirdCredentials, variables: { userId: event.requestBy?.id ?? '' }, fetchPolicy: 'network-only' });
  const { user_id: userId, nickname, access_token: accessToken } = data?.sendBirdCredentials ?? {};
  if (!userId || !accessToken) throw new Error('No sendbird credentials');

  const chat = { eventId, userId, nickname: nickname ?? '', accessToken };
  if (event.service !== EventService.ON_DEMAND_VIDEO_SPECIALIST) return { name: 'GroupChannel', params: { ...chat, channelUrl: roomUrl } };
  return { name: 'VideoCall', params: { roomUrl, eventId, sendBirdCredentials: { ...chat, channelUrl: chatUrl ?? '', fromWhereby: true } } };
}
