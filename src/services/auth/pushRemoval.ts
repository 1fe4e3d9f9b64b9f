import { storage } from '../../platform/storage';
import { request } from '../failure';
import { address, settings } from '../settings';

type Registration = { token: string; userId: string };

const OWED = 'pushRemoval';

/** The next registration waits for the removal, so it is brief. */
const PATIENCE = 5000;

async function send(owed: string): Promise<void> {
  const { token, userId }: Registration = JSON.parse(owed);
  const query = `?userId=${encodeURIComponent(userId)}&token=${encodeURIComponent(token)}`;
  const reply = await request(PATIENCE, address('DELETE_FCM_TOKEN') + query, {
    method: 'DELETE',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json', 'api-key': settings.API_KEY },
    body: JSON.stringify({ token }),
  });
  if (!reply.ok) console.warn('The push token was not removed', await reply.text());
  if ((await storage.get(OWED)) === owed) await storage.remove(OWED);
}

let running: Promise<void> | undefined;

/** The end of a user's pushes to this phone. It is owed until the backend has answered: otherwise they would keep coming. */
export const pushRemoval = {
  owe: (registration: Registration) => storage.set(OWED, JSON.stringify(registration)),
  forgive: () => storage.remove(OWED),
  /** Sends what is owed, if anything; fails when there is no answer. */
  settle(): Promise<void> {
    running ??= storage
      .get(OWED)
      .then((owed) => (owed ? send(owed) : undefined))
      .finally(() => (running = undefined));
    return running;
  },
};
