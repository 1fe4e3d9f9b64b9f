import { createChatClient } from '../../platform/chat';
import type { ChatConnection } from '../../platform/chat/chat';
import { push } from '../../platform/push';
import { secureStorage } from '../../platform/secureStorage';
import { orNone } from '../failure';

/** By which login the chat service sends a user's messages to this phone, and lets it keep them. */
type Login = { userId: string; accessToken: string };

const CURRENT = 'chatPushes';
const OWED = 'chatPushesToEnd';

const read = async <Value>(key: string): Promise<Value | undefined> => JSON.parse((await secureStorage.get(key)) ?? 'null') ?? undefined;

async function endPushes(connection: ChatConnection, isLate: boolean): Promise<void> {
  if (!isLate) return connection.endPushes();
  // By now the user may have another phone, which needs its own.
  const pushToken = await push.systemToken();
  if (pushToken) await connection.endPushes(pushToken);
}

async function end({ userId, accessToken }: Login, isLate: boolean): Promise<void> {
  const client = createChatClient({ cached: true });
  try {
    await client.connect(userId, accessToken);
    const connection = client.connection();
    await endPushes(connection, isLate).finally(connection.forget);
  } finally {
    client.disconnect().catch(() => undefined);
  }
}

let running: Promise<void> | undefined;

async function endAll(leaving?: Login): Promise<void> {
  for (let owed = await read<Login[]>(OWED); owed?.length; owed = await read<Login[]>(OWED)) {
    // A login that the service refuses has no pushes to end.
    await end(owed[0], owed[0].accessToken !== leaving?.accessToken).catch(orNone);
    const [, ...rest] = (await read<Login[]>(OWED)) ?? [];
    await (rest.length > 0 ? secureStorage.set(OWED, JSON.stringify(rest)) : secureStorage.remove(OWED));
  }
}

/**
 * The pushes of the chat service, and the messages that it keeps on this phone. Both outlast the app's run, so their end
 * needs the login that began them, also when no chat was opened since. It is owed until the service has answered.
 */
export const chatPushes = {
  /** `isCurrent` tells whether the user is still signed in. */
  async register(connection: ChatConnection, login: Login, isCurrent: () => boolean): Promise<void> {
    // Noted first: a sign-out must know of it, whether or not there will be a push token.
    await secureStorage.set(CURRENT, JSON.stringify(login));
    await chatPushes.settle().catch(() => undefined);
    const pushToken = await push.systemToken();
    if (pushToken && isCurrent()) await connection.registerPushToken(pushToken);
  },
  /** At the sign-out. */
  async end(): Promise<void> {
    const current = await read<Login>(CURRENT);
    if (!current) return;
    await secureStorage.set(OWED, JSON.stringify([...((await read<Login[]>(OWED)) ?? []), current]));
    await secureStorage.remove(CURRENT);
    chatPushes.settle(current).catch((error) => console.warn('The chat still sends pushes to this phone', error));
  },
  /** Ends what is owed, if anything. Who is `leaving` just now gets no more pushes anywhere, who left earlier none on this phone. */
  settle(leaving?: Login): Promise<void> {
    running ??= endAll(leaving).finally(() => (running = undefined));
    return running;
  },
};
