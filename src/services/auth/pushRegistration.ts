import { FETCH_USER_ID, SAVE_TOKEN } from '../../graphql/PushTokenDocuments';
import { push } from '../../platform/push';
import { storage } from '../../platform/storage';
import { supportChat } from '../../platform/supportChat';
import { client } from '../client';
import { pushRemoval } from './pushRemoval';
import { refreshTokens } from './renewal';
import { credentials } from './storage';

async function register(token: string): Promise<void> {
  const { number } = await credentials.getMobileNumber();
  const isSignedIn = async () => Boolean(await credentials.getRefreshToken()) && (await credentials.getMobileNumber()).number === number;
  // Sent after the registration, an earlier removal would end it again.
  await pushRemoval.settle();
  // Read from the network: the cache may still hold whoever used the phone before.
  const { data } = await client.query({ query: FETCH_USER_ID, fetchPolicy: 'network-only' });
  const userId = data?.fetchUserDataV2?._id;
  if (!userId || !(await isSignedIn())) return;
  await storage.set('userId', userId);
  // Until the answer is there: it may get lost, and the user sign out.
  await pushRemoval.owe({ token, userId });
  const saving = client.mutate({ mutation: SAVE_TOKEN, variables: { fcmToken: token } });
  await saving.catch(() => undefined);

  if (!(await credentials.getRefreshToken())) {
    // Whoever signed out meanwhile gets no more pushes here: what the sign-out sent may have come before the registration.
    await pushRemoval.owe({ token, userId });
    return pushRemoval.settle();
  }
  await saving;
  // Whoever has signed in since registers the phone for themselves.
  if (!(await isSignedIn())) return;
  await storage.set('fcmToken', token);
  await pushRemoval.forgive();
}

/** Tells the backend by which token this phone receives the user's pushes. Its failures are only logged. */
export async function saveFCMRegistrationToken(fcmToken: string): Promise<null> {
  if (await refreshTokens()) await register(fcmToken).catch((error) => console.warn('The push token was not registered', error));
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
  if (token && userId) await pushRemoval.owe({ token, userId });
  await pushRemoval.settle().catch((error) => console.warn('The push token will be removed later', error));
}
