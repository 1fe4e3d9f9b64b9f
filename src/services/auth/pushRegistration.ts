import { gql, type TypedDocumentNode } from '@apollo/client';

import { push } from '../../platform/push';
import { storage } from '../../platform/storage';
import { supportChat } from '../../platform/supportChat';
import { fetchWithin } from '../fetchWithin';
import { client } from '../client';
import { address, settings } from '../settings';
import type * as Types from './pushRegistration.generated';
import { refreshTokens } from './renewal';
import { credentials } from './storage';

const FETCH_USER_ID: TypedDocumentNode<Types.FetchUserDataQuery, Types.FetchUserDataQueryVariables> = gql`
  query fetchUserData {
    fetchUserDataV2 {
      _id
    }
  }
`;

const SAVE_TOKEN: TypedDocumentNode<Types.SaveUserNotificationTokenMutation, Types.SaveUserNotificationTokenMutationVariables> = gql`
  mutation SaveUserNotificationToken($fcmToken: String!) {
    saveUserNotificationToken(fcmToken: $fcmToken)
  }
`;

async function unregister(token: string, userId: string): Promise<void> {
  try {
    const query = `?userId=${encodeURIComponent(userId)}&token=${encodeURIComponent(token)}`;
    // The sign-out waits for this, so it is brief.
    const reply = await fetchWithin(5000, address('DELETE_FCM_TOKEN') + query, {
      method: 'DELETE',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json', 'api-key': settings.API_KEY },
      body: JSON.stringify({ token }),
    });
    if (!reply.ok) throw new Error(await reply.text());
  } catch (error) {
    console.warn('The push token was not removed', error);
  }
}

/** Tells the backend by which token this phone receives the user's pushes. Its failures are only logged. */
export async function saveFCMRegistrationToken(fcmToken: string): Promise<null> {
  if (!(await refreshTokens())) return null;
  try {
    // Read from the network: the cache may still hold whoever used the phone before.
    const { data } = await client.query({ query: FETCH_USER_ID, fetchPolicy: 'network-only' });
    const userId = data?.fetchUserDataV2?._id;
    if (userId) await storage.set('userId', userId);
    await client.mutate({ mutation: SAVE_TOKEN, variables: { fcmToken } });
    await storage.set('fcmToken', fcmToken);
    // Whoever signed out meanwhile gets no more pushes here, and doesn't keep the next user from theirs.
    if (!(await credentials.getRefreshToken())) {
      await storage.remove('userId');
      await storage.remove('fcmToken');
      if (userId) await unregister(fcmToken, userId);
    }
  } catch (error) {
    console.warn('The push token was not registered', error);
  }
  return null;
}

export async function attemptToAquireFCMToken(): Promise<void> {
  try {
    await push.register();
    const enabled = await push.askPermission();
    const token = await push.token();
    // The token changes now and then, and a new phone starts with what the old one had stored.
    if (!token || !enabled || token === (await storage.get('fcmToken'))) return;
    await saveFCMRegistrationToken(token);
    const systemToken = await push.systemToken();
    if (systemToken) supportChat.setPushToken(systemToken);
  } catch (error) {
    console.warn('No push token', error);
  }
}

export async function removeFCMRegistrationToken(): Promise<void> {
  const [token, userId] = [await storage.get('fcmToken'), await storage.get('userId')];
  if (token && userId) await unregister(token, userId);
}
