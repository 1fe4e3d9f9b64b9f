import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';

import { Refusal } from '../area';
import { now, world } from '../world';
import type { Account, Profile } from './world';

const SECOND = 1000;
const ACCESS_LIFE = 15 * 60 * SECOND;
export const SESSION_LIFE = 90 * 24 * 3600 * SECOND;
/** A phone that missed the reply to a renewal may ask again with the token it still holds. */
const GRACE = 60 * SECOND;

export type Session = { number: string; startedAt: number; generation: number; renewedAt: number };

/** Who a request comes from. What is open before registration must expect no account and no user. */
export type Caller = { number: string; account: Account; user: Profile };

type Claims = { sid: string; use: 'access' | 'refresh'; generation: number; iat: number; exp: number };

/** Always the same: else each restart would sign everybody out. */
const key = 'sandbox';
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const signature = (text: string) => createHmac('sha256', key).update(text).digest();

function sign(claims: Omit<Claims, 'iat' | 'exp'>, from: number, until: number): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, iat: Math.floor(from / SECOND), exp: Math.floor(until / SECOND) })}`;
  return `${text}.${signature(text).toString('base64url')}`;
}

function verify(token: string, use: Claims['use']): Claims | undefined {
  const [header, payload, signed] = token.split('.');
  const given = Buffer.from(signed ?? '', 'base64url');
  const right = signature(`${header}.${payload}`);
  if (given.length !== right.length || !timingSafeEqual(given, right)) return undefined;
  const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
  return claims.use === use && claims.exp * SECOND > now() ? claims : undefined;
}

function pair(sid: string) {
  const { startedAt, renewedAt, generation } = world.sessions[sid];
  return {
    access_token: sign({ sid, generation, use: 'access' }, now(), now() + ACCESS_LIFE),
    refresh_token: sign({ sid, generation, use: 'refresh' }, renewedAt, startedAt + SESSION_LIFE),
  };
}

/** Begins 90 days for a number that has just been proved by a code. */
export function startSession(number: string) {
  const sid = randomUUID();
  world.sessions[sid] = { number, startedAt: now(), renewedAt: now(), generation: 0 };
  return pair(sid);
}

/** A new pair for a refresh token, which then has served; nothing when it is refused. */
export function renewSession(refreshToken: string) {
  const claims = verify(refreshToken, 'refresh');
  const session = claims && world.sessions[claims.sid];
  if (!claims || !session) return undefined;
  if (claims.generation === session.generation) {
    session.generation += 1;
    session.renewedAt = now();
    return pair(claims.sid);
  }
  const replyLost = claims.generation === session.generation - 1 && now() - session.renewedAt < GRACE;
  return replyLost ? pair(claims.sid) : undefined;
}

/** Who the "Bearer" token belongs to. Only what registration asks is open to a number without an account. */
export function authorise(authorization: string | undefined, beforeRegistration = false): Caller {
  const claims = verify(/^Bearer (.+)$/.exec(authorization ?? '')?.[1] ?? '', 'access');
  const number = claims && world.sessions[claims.sid]?.number;
  if (!number) throw new Refusal('Please sign in again.', 401, 'UNAUTHENTICATED');
  const account = world.accounts[number];
  if (!account?.profile && !beforeRegistration) throw new Refusal('Please finish your registration first.', 403, 'FORBIDDEN');
  return { number, account, user: account?.profile as Profile };
}
