import { isExpired, isToken } from '../../utils/jwt';
import { NotSent, Refused, Unanswered, confirmed } from '../failure';
import { post } from './request';
import { session } from './session';
import { credentials } from './storage';
import { tokenRefreshing } from './tokenRefreshing';
import { RefreshTokenExpiredError, type TokenPair } from './types';

type Renewal = { success: boolean; data?: { token?: TokenPair } };

/** Longer than for other requests: the backend may have replaced the old token already, and its answer holds the only new one. */
const PATIENCE = 30_000;

/** New tokens, or null when the backend refuses them. Without an answer it asks a second time at once. */
async function requestRenewal(refreshToken: string): Promise<TokenPair | null> {
  const ask = async () => confirmed(await post<Renewal>('REFRESH_TOKEN', { refreshToken }, PATIENCE)).data?.token ?? {};
  const start = Date.now();
  try {
    return await ask().catch((failure) => {
      if (failure instanceof Unanswered && Date.now() - start < PATIENCE) return ask();
      throw failure;
    });
  } catch (failure) {
    if (failure instanceof Refused) return null;
    // The request that needed the new token was never sent, and is told so.
    throw new NotSent();
  }
}

/** A session that has just grown out of a registration shares its tokens: renewed for one, they serve the other too. */
async function keep({ access_token: accessToken, refresh_token: refreshToken }: TokenPair, former: string): Promise<void> {
  if ((await credentials.getRefreshToken()) === former) {
    if (refreshToken) await credentials.saveRefreshToken(refreshToken);
    if (accessToken) await credentials.saveAccessToken(accessToken);
  }
  // Read only now: a sign-out may have taken it.
  const temp = await credentials.getTempToken();
  if (temp.refreshToken === former) {
    await credentials.saveTempToken({ ...temp, refreshToken: refreshToken ?? former, accessToken: accessToken ?? temp.accessToken });
  }
}

async function renew(sessionId: number): Promise<string | null> {
  const refreshToken = await credentials.getRefreshToken();
  if (!refreshToken || !isToken(refreshToken)) return null;

  const tokens = await requestRenewal(refreshToken);
  if ((await credentials.getRefreshToken()) !== refreshToken) {
    // The same person has signed in anew while this ran. Who has signed out needs nothing any more, and is told nothing.
    const next = sessionId === session.id ? await credentials.getAccessToken() : null;
    if (!next) throw new NotSent();
    return next;
  }
  if (!tokens) {
    // Only for the words: the phone's clock may be wrong, so it doesn't decide whether the session is over.
    if (isExpired(refreshToken)) throw new RefreshTokenExpiredError();
    return null;
  }

  await keep(tokens, refreshToken);
  return tokens.access_token ?? credentials.getAccessToken();
}

let running: { sessionId: number; outcome: Promise<string | null> } | undefined;

/**
 * Renews the session's tokens and gives the access token; who asks meanwhile gets the same outcome. Null means that
 * there is no session, or that the backend refused to renew it. Raises `RefreshTokenExpiredError` when the session's
 * time is over, and `NotSent` when nobody can tell now: the next request renews it.
 */
export function refreshTokens(): Promise<string | null> {
  // One that still runs for whoever was here before is none of this person's.
  if (running?.sessionId === session.id) return running.outcome;
  tokenRefreshing.setLoading(true);
  const outcome = renew(session.id).finally(() => {
    if (running?.outcome !== outcome) return;
    running = undefined;
    tokenRefreshing.setLoading(false);
  });
  running = { sessionId: session.id, outcome };
  return outcome;
}

let lastTempRenewal: Promise<unknown> = Promise.resolve();

async function renewTempToken(given: string): Promise<string | null> {
  // A renewal that ran before this one may have replaced the token that the caller read.
  const refreshToken = (await credentials.getTempToken()).refreshToken ?? given;
  const tokens = await requestRenewal(refreshToken);
  if (!tokens?.access_token) return null;
  await keep(tokens, refreshToken).catch((error) => console.warn('The temporary token was not stored', error));
  return tokens.access_token;
}

/** Renews the tokens of an unfinished registration, one renewal after the other. Raises `NotSent` without an answer. */
export async function getUpdatedTempToken(refreshToken?: string | null): Promise<string | null> {
  if (!refreshToken) return null;
  const renewal = lastTempRenewal.then(() => renewTempToken(refreshToken));
  lastTempRenewal = renewal.catch(() => undefined);
  return renewal;
}
