import { isExpired, isToken } from '../../utils/jwt';
import { turns } from '../../utils/turns';
import { wait } from '../../utils/wait';
import { NotSent, Refused, Unanswered, confirmed } from '../failure';
import { tryAfterBreaks } from '../live/breaks';
import { post } from './request';
import { session } from './session';
import { changeTokens, credentials } from './storage';
import { tokenRefreshing } from './tokenRefreshing';
import { RefreshTokenExpiredError, type TokenPair } from './types';

type Renewal = { success: boolean; data?: { token?: TokenPair } };

/** Longer than for other requests: the backend may have replaced the old token already, and its answer holds the only new one. */
const PATIENCE = 30_000;

/** An answer that takes longer may be lost. The backend takes the old token a second time only for a while. */
const LATE = 10_000;

/** Asks a second time when the answer is lost or late. A late one still counts: on a slow line it may be the first to come. */
async function askTwice(refreshToken: string): Promise<TokenPair> {
  const ask = async (patience: number) => confirmed(await post<Renewal>('REFRESH_TOKEN', { refreshToken }, patience)).data?.token ?? {};
  const first = ask(PATIENCE);
  const inTime = await Promise.race([first, wait(LATE)]).catch((failure) => {
    if (!(failure instanceof Unanswered)) throw failure;
  });
  if (inTime) return inTime;
  const second = ask(PATIENCE - LATE);
  return Promise.race([first.catch(() => second), second.catch((failure) => first.catch(() => Promise.reject(failure)))]);
}

/** New tokens, or null when the backend refuses them. */
async function requestRenewal(refreshToken: string): Promise<TokenPair | null> {
  try {
    return await askTwice(refreshToken);
  } catch (failure) {
    if (failure instanceof Refused) return null;
    // The request that needed the new token was never sent, and is told so.
    throw new NotSent();
  }
}

/** A session that has just grown out of a registration shares its tokens: renewed for one, they serve the other too. */
const keep = ({ access_token: accessToken, refresh_token: refreshToken }: TokenPair, former: string): Promise<void> =>
  changeTokens(async () => {
    if ((await credentials.getRefreshToken()) === former) {
      if (refreshToken) await credentials.saveRefreshToken(refreshToken);
      if (accessToken) await credentials.saveAccessToken(accessToken);
    }
    const temp = await credentials.getTempToken();
    if (temp.refreshToken === former) {
      await credentials.saveTempToken({ ...temp, refreshToken: refreshToken ?? former, accessToken: accessToken ?? temp.accessToken });
    }
  });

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

/** Whether the last renewal got no answer: the backend may have replaced the stored tokens, though they look valid for long. */
let isOpen = false;
tryAfterBreaks(async () => {
  if (isOpen || running) await refreshTokens();
});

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
  outcome.then(
    () => (isOpen = false),
    (failure) => (isOpen = failure instanceof NotSent),
  );
  return outcome;
}

const renewTempInTurn = turns();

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
  return renewTempInTurn(() => renewTempToken(refreshToken));
}
