import type { SettingName } from '../../platform/settings/names';
import { fetchWithin } from '../../utils/fetchWithin';
import { address } from '../settings';
import { credentials } from './storage';

const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };

/** As long as the loading spinner, which then closes by itself. */
const PATIENCE = 20_000;

/** Sends a JSON body and gives the parsed reply, whatever the HTTP status: callers read the body. */
export async function post<T>(endpoint: SettingName, body: object, patience = PATIENCE): Promise<T> {
  const reply = await fetchWithin(patience, address(endpoint), { method: 'POST', headers, body: JSON.stringify(body) });
  return reply.json();
}

export async function sendAuthorised<T>(method: 'POST' | 'PUT', endpoint: SettingName, body: object): Promise<T> {
  const token = await credentials.getAccessToken();
  if (!token) throw new Error('Access token not found');
  const reply = await fetchWithin(PATIENCE, address(endpoint), {
    method,
    headers: { ...headers, authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
  return reply.json();
}
