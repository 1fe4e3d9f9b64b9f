import type { SettingName } from '../../platform/settings/names';
import { NotSent } from '../failure';
import { nextToken } from './nextToken';
import { read, send } from './request';
import { session } from './session';
import { credentials } from './storage';

const REFUSED = 401;

/** Sends a request of the signed-in user. When the backend refuses the token, it goes out once more with a new one. */
export async function sendAuthorised<T extends object>(method: 'POST' | 'PUT', endpoint: SettingName, body: object): Promise<T> {
  const ask = async (token: string) => {
    const reply = await send(endpoint, body, { method, headers: { authorization: `Bearer ${token}` } });
    if (reply.status === REFUSED) return { answer: await reply.json().catch(() => ({ success: false })), isRefused: true };
    // Most answers bring their code in the body.
    const answer = await read<T & { code?: unknown }>(reply);
    return { answer, isRefused: answer.code === REFUSED || answer.code === 'UNAUTHENTICATED' };
  };
  const { id } = session;
  const token = await credentials.getAccessToken();
  if (!token) throw new NotSent('Access token not found');
  const { answer, isRefused } = await ask(token);
  const next = isRefused && id === session.id && (await nextToken(token));
  return next ? (await ask(next)).answer : answer;
}
