import { createChatClient } from '../../platform/chat';
import type { ChatConnection } from '../../platform/chat/chat';
import { push } from '../../platform/push';
import { secureStorage } from '../../platform/secureStorage';
import { failureKind } from '../failure';

/** By which login the chat service sends a user's messages to this phone. */
type Registration = { userId: string; accessToken: string; pushToken: string };

const CURRENT = 'chatPushes';
const OWED = 'chatPushesToEnd';

const read = async <Value>(key: string): Promise<Value | undefined> => JSON.parse((await secureStorage.get(key)) ?? 'null') ?? undefined;

async function end({ userId, accessToken }: Registration): Promise<void> {
  const client = createChatClient({ cached: true });
  try {
    await client.connect(userId, accessToken);
    await client.connection().leave();
  } finally {
    client.disconnect().catch(() => undefined);
  }
}

let running: Promise<void> | undefined;

async function endAll(): Promise<void> {
  for (let owed = await read<Registration[]>(OWED); owed?.length; owed = await read<Registration[]>(OWED)) {
    // A login that the service refuses has no pushes to end.
    await end(owed[0]).catch((failure) => {
      if (failureKind(failure) !== 'refused') throw failure;
    });
    const [, ...rest] = (await read<Registration[]>(OWED)) ?? [];
    await (rest.length > 0 ? secureStorage.set(OWED, JSON.stringify(rest)) : secureStorage.remove(OWED));
  }
}

/**
 * The pushes of the chat service. They go on after the app is closed, so their end needs the login that began them,
 * also when no chat was opened since the app's start. It is owed until the service has answered.
 */
export const chatPushes = {
  /** `isCurrent` tells whether the user is still signed in. */
  async register(connection: ChatConnection, login: Omit<Registration, 'pushToken'>, isCurrent: () => boolean): Promise<void> {
    await chatPushes.settle().catch(() => undefined);
    const pushToken = await push.systemToken();
    if (!pushToken || !isCurrent()) return;
    // Noted first: a sign-out in between must know of it.
    await secureStorage.set(CURRENT, JSON.stringify({ ...login, pushToken }));
    await connection.registerPushToken(pushToken);
  },
  /** At the sign-out. */
  async end(): Promise<void> {
    const current = await read<Registration>(CURRENT);
    if (!current) return;
    await secureStorage.set(OWED, JSON.stringify([...((await read<Registration[]>(OWED)) ?? []), current]));
    await secureStorage.remove(CURRENT);
    chatPushes.settle().catch((error) => console.warn('The chat still sends pushes to this phone', error));
  },
  /** Ends what is owed, if anything. */
  settle(): Promise<void> {
    running ??= endAll().finally(() => (running = undefined));
    return running;
  },
};
