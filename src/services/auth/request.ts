import type { SettingName } from '../../platform/settings/names';
import { request, Unanswered } from '../failure';
import { address } from '../settings';

const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };

/** The loading spinner closes by itself after the same time. */
const PATIENCE = 20_000;

type Options = { method?: 'POST' | 'PUT'; headers?: Record<string, string>; patience?: number };

/** Sends a JSON body to the sign-in service. */
export const send = (endpoint: SettingName, body: object, { method = 'POST', headers: more, patience = PATIENCE }: Options = {}) =>
  request(patience, address(endpoint), { method, headers: { ...headers, ...more }, body: JSON.stringify(body) });

/** What isn't JSON comes from a proxy on the way, not from the backend: nobody knows then what the backend did. */
export const read = async <T>(reply: Response): Promise<T> =>
  reply.json().catch(() => {
    throw new Unanswered(reply.status);
  });

/** Sends a JSON body and gives the reply's body. A refusal is a reply too: its body says `success: false`. */
export const post = async <T>(endpoint: SettingName, body: object, patience?: number): Promise<T> => read(await send(endpoint, body, { patience }));
