import type { SettingName } from '../../platform/settings/names';
import { NotSent, request, Unanswered } from '../failure';
import { address } from '../settings';
import { credentials } from './storage';

const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };

/** The loading spinner closes by itself after the same time. */
const PATIENCE = 20_000;

/** What isn't JSON comes from a proxy on the way, not from the backend: nobody knows then what the backend did. */
const read = async <T>(reply: Response): Promise<T> =>
  reply.json().catch(() => {
    throw new Unanswered(reply.status);
  });

/** Sends a JSON body and gives the reply's body. A refusal is a reply too: its body says `success: false`. */
export async function post<T>(endpoint: SettingName, body: object, patience = PATIENCE): Promise<T> {
  const reply = await request(patience, address(endpoint), { method: 'POST', headers, body: JSON.stringify(body) });
  return read(reply);
}

export async function sendAuthorised<T>(method: 'POST' | 'PUT', endpoint: SettingName, body: object): Promise<T> {
  const token = await credentials.getAccessToken();
  if (!token) throw new NotSent('Access token not found');
  const reply = await request(PATIENCE, address(endpoint), {
    method,
    headers: { ...headers, authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
  return read(reply);
}
