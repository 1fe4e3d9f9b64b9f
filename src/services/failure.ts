import { CombinedGraphQLErrors } from '@apollo/client';

import { connection } from '../platform/connection';
import { RefreshTokenExpiredError } from './auth/types';
import { refreshPages } from './live/breaks';
import { fetchWithin } from '../utils/fetchWithin';

/** The app itself held a request back, for want of a connection or a token: nothing has left the phone. */
export class NotSent extends Error {
  constructor(message = 'Network error') {
    super(message);
  }
}

/** No answer, or one that says nothing about the request: the backend may have acted on it. */
export class Unanswered extends Error {
  /** `status`: the HTTP status, where there was one; `reply`: what came with it. */
  constructor(
    readonly status?: number,
    readonly reply?: Response,
  ) {
    super('Network error');
  }
}

/** The backend's no, in its own words. */
export class Refused extends Error {}

type FailureKind = 'refused' | 'not sent' | 'unanswered';

/** What is known of a failed request: only a refusal is a no; an unanswered one may have worked. */
export function failureKind(failure: unknown): FailureKind {
  if (failure instanceof Refused || CombinedGraphQLErrors.is(failure)) return 'refused';
  if (failure instanceof NotSent || failure instanceof RefreshTokenExpiredError) return 'not sent';
  return 'unanswered';
}

/** To catch with, where some backends refuse to speak of what isn't there. */
export function orNone(failure: unknown): undefined {
  if (failureKind(failure) !== 'refused') throw failure;
}

/** Whether an HTTP status tells about the way to the backend rather than about the request. */
const isNoAnswer = (status: number) => status === 429 || status >= 500;

/** Sends a request, with a patience in milliseconds. It gives the backend's whole answer or raises `NotSent` or `Unanswered`. */
export async function request(patience: number, address: RequestInfo | URL, options?: RequestInit): Promise<Response> {
  // The last report may be old: a phone that has just woken up is asked anew.
  if (!connection.isOnline() && !(await connection.refresh())) throw new NotSent();
  const reply = await fetchWithin(patience, address, options).catch(() => {
    throw new Unanswered();
  });
  if (isNoAnswer(reply.status)) throw new Unanswered(reply.status, reply);
  return reply;
}

/** Raises `Unanswered` for what takes longer: some services' own clients would wait for ever. */
export async function within<Result>(ms: number, work: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Unanswered()), ms);
  });
  return Promise.race([work, tooLate]).finally(() => clearTimeout(timer));
}

type Verdict = { success?: boolean; message?: string };

/** Gives back a reply that says yes. A no is raised as `Refused`, and what says neither as `Unanswered`. */
export function confirmed<Reply extends Verdict>(reply: Reply | null): Reply {
  if (reply?.success === true) return reply;
  if (reply?.success === false) throw new Refused(reply.message);
  throw new Unanswered();
}

/** The answer got lost, and whether it worked can't be found out now either. */
export class NotKnown extends Unanswered {
  override message = 'The connection was lost, so we can’t tell yet whether this worked. Please try again: nothing will be done twice.';
}

/** Whoever saves something is held until this is over, too. */
const LONGEST_DOUBT = 30_000;

/** For a question that must be answered before anything is said or sent again. Else each page asks anew what it shows: it may have changed. */
export const orNotKnown = <Answer>(question: Promise<Answer>): Promise<Answer> =>
  within(LONGEST_DOUBT, question).catch(() => {
    refreshPages();
    throw new NotKnown();
  });

/** A no may come from what another phone has changed, such as an entry that is gone: each page asks anew what it shows. */
export function refreshPagesIfRefused<Failure>(failure: Failure): Failure {
  if (failureKind(failure) === 'refused') refreshPages();
  return failure;
}

/** For what does no harm twice, such as a change. After a lost answer `find` looks whether the backend holds exactly what was sent. */
export async function actChecked<Result>(act: () => Promise<Result>, find: () => Promise<Result | undefined>): Promise<Result> {
  try {
    return await act();
  } catch (failure) {
    if (failureKind(failure) !== 'unanswered') throw refreshPagesIfRefused(failure);
    const found = await orNotKnown(find());
    if (found === undefined) throw failure;
    return found;
  }
}

/**
 * For what may be done already, such as a deletion: by a press whose answer got lost, or on another phone. After a lost
 * answer, and after a no, `isDone` asks the backend.
 */
export async function actTillDone(act: () => Promise<unknown>, isDone: () => Promise<boolean>): Promise<void> {
  try {
    await act();
  } catch (failure) {
    const kind = failureKind(failure);
    if (kind === 'unanswered' && (await orNotKnown(isDone()))) return;
    if (kind === 'refused' && (await within(LONGEST_DOUBT, isDone()).catch(() => false))) return;
    throw refreshPagesIfRefused(failure);
  }
}

/**
 * For what must not happen twice, such as an order or a new account. After an answer that got lost, `find` looks for
 * what the act would have made, before anything is said or sent again. `doubt` is kept as long as the person may try
 * again: `useRef({ open: false }).current`, or a store's.
 */
export async function actOnce<T>(doubt: { open: boolean }, act: () => Promise<T>, find: () => Promise<T | undefined>): Promise<T> {
  const found = doubt.open ? await find() : undefined;
  if (found !== undefined) return settled(doubt, found);
  try {
    return settled(doubt, await act());
  } catch (failure) {
    if (failureKind(failure) === 'unanswered') doubt.open = true;
    const made = doubt.open ? await find().catch(() => undefined) : undefined;
    if (made === undefined) throw refreshPagesIfRefused(failure);
    return settled(doubt, made);
  }
}

function settled<T>(doubt: { open: boolean }, result: T): T {
  doubt.open = false;
  return result;
}
