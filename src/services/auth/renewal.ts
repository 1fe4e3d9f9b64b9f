import { isExpired } from '../../utils/jwt';
import { wait } from '../../utils/wait';
import { post } from './request';
import { credentials } from './storage';
import { tokenRefreshing } from './tokenRefreshing';
import { RefreshTokenExpiredError, type TokenPair } from './types';

type Renewal = { success: boolean; data?: { token?: TokenPair } };

const LONGEST_WAIT = 5000;
const PAUSES = [0, 1000, 2000];
/** An answer given up is a session at risk: the backend may have replaced the token already. */
const PATIENCE = 30_000;

let running: Promise<unknown> | undefined;

/** A dropped connection is no refusal: the request goes out again before the renewal counts as failed. */
async function requestRenewal(refreshToken: string): Promise<Renewal> {
  const start = Date.now();
  let failure: unknown;
  for (const pause of PAUSES) {
    if (Date.now() - start > LONGEST_WAIT) break;
    await wait(pause);
    try {
      return await post<Renewal>('REFRESH_TOKEN', { refreshToken }, PATIENCE);
    } catch (error) {
      failure = error;
    }
  }
  throw failure;
}

async function renew(): Promise<string | null> {
  const refreshToken = await credentials.getRefreshToken();
  if (!refreshToken) return null;
  if (isExpired(refreshToken)) throw new RefreshTokenExpiredError();

  const reply = await requestRenewal(refreshToken);
  if (!reply.success) return null;

  // Whoever signed out or signed in anew meanwhile keeps what is stored now.
  if ((await credentials.getRefreshToken()) !== refreshToken) return credentials.getAccessToken();

  const { access_token, refresh_token } = reply.data?.token ?? {};
  if (refresh_token) await credentials.saveRefreshToken(refresh_token);
  if (access_token) await credentials.saveAccessToken(access_token);
  return access_token ?? credentials.getAccessToken();
}

/**
 * Renews the session's tokens and gives the access token, or null when there is no session to renew.
 * Raises `RefreshTokenExpiredError` when the session's time is over.
 */
export async function refreshTokens(): Promise<string | null> {
  if (tokenRefreshing.store.loading) {
    await Promise.race([running, wait(LONGEST_WAIT)]);
    return credentials.getAccessToken();
  }
  tokenRefreshing.setLoading(true);
  const renewal = renew().finally(() => tokenRefreshing.setLoading(false));
  running = renewal.catch(() => undefined);
  try {
    return await renewal;
  } catch (error) {
    if (error instanceof RefreshTokenExpiredError) throw error;
    return null;
  }
}

let lastTempRenewal: Promise<unknown> = Promise.resolve();

async function renewTempToken(given: string): Promise<string | null> {
  const record = await credentials.getTempToken();
  // A renewal that ran before this one may have replaced the token that the caller read.
  const refreshToken = record.refreshToken ?? given;
  const reply = await post<Renewal>('REFRESH_TOKEN', { refreshToken }, PATIENCE);
  if (!reply.success) return null;

  const { access_token, refresh_token } = reply.data?.token ?? {};
  if (!access_token) return null;
  await credentials
    .saveTempToken({ ...record, refreshToken: refresh_token ?? refreshToken, accessToken: access_token })
    .catch((error) => console.warn('The temporary token was not stored', error));
  return access_token;
}

/** Renews the tokens of an unfinished registration, one renewal after the other. */
export async function getUpdatedTempToken(refreshToken?: string | null): Promise<string | null> {
  if (!refreshToken) return null;
  const renewal = lastTempRenewal.then(() => renewTempToken(refreshToken));
  lastTempRenewal = renewal.catch(() => undefined);
  return renewal;
}
