import { FETCH_USER_ID, SAVE_TOKEN } from '../../graphql/PushTokenDocuments';
import { push } from '../../platform/push';
import { storage } from '../../platform/storage';
import { supportChat } from '../../platform/supportChat';
import { turns } from '../../utils/turns';
import { client } from '../client';
import { pushRemoval } from './pushRemoval';
import { refreshTokens } from './renewal';

/** Rises with each sign-out: what was begun before it is for nobody. */
let signOuts = 0;

async function register(token: string, isSignedIn: () => boolean): Promise<void> {
  // Sent after the registration, an earlier removal would end it again.
  await pushRemoval.settle();
  // Read from the network: the cache may still hold whoever used the phone before.
  const { data } = await client.query({ query: FETCH_USER_ID, fetchPolicy: 'network-only' });
  const userId = data?.fetchUserDataV2?._id;
  if (!userId || !isSignedIn()) return;
  await storage.set('userId', userId);
  // Until the answer is there: it may get lost, and the user sign out.
  await pushRemoval.owe({ token, userId });
  const saving = client.mutate({ mutation: SAVE_TOKEN, variables: { fcmToken: token } }).then(async () => {
    if (!isSignedIn()) return;
    await storage.set('fcmToken', token);
    await pushRemoval.forgive();
  });
  await saving.catch(() => undefined);
  if (isSignedIn()) return saving;

  // Whoever signed out meanwhile gets no more pushes here: what the sign-out sent may have come before the registration.
  await pushRemoval.settle().catch(() => undefined);
  await pushRemoval.owe({ token, userId });
  await pushRemoval.settle();
}

const registerInTurn = turns();

/**
 * Tells the backend by which token this phone receives the user's pushes. Its failures are only logged. The next person's
 * registration waits for the last one's, which may still arrive and have to be ended.
 */
export async function saveFCMRegistrationToken(fcmToken: string): Promise<null> {
  const before = signOuts;
  const isSignedIn = () => signOuts === before;
  return registerInTurn(async () => {
    if (isSignedIn() && (await refreshTokens())) {
      await register(fcmToken, isSignedIn).catch((error) => console.warn('The push token was not registered', error));
    }
    return null;
  });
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

/** Nobody waits for the backend: what is owed is noted, and whoever comes next registers anew, also if the app ends now. */
export async function removeFCMRegistrationToken(): Promise<void> {
  signOuts++;
  const [token, userId] = [await storage.get('fcmToken'), await storage.get('userId')];
  if (token && userId) await pushRemoval.owe({ token, userId });
  await storage.remove('fcmToken');
  pushRemoval.settle().catch((error) => console.warn('The push token will be removed later', error));
}
