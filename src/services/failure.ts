import { CombinedGraphQLErrors, ServerError } from '@apollo/client';

import { connection } from '../platform/connection';
import { RefreshTokenExpiredError } from './auth/types';
import { fetchWithin } from './fetchWithin';

/** The app itself held a request back: nothing has left the phone. */
export class NotSent extends Error {
  constructor(message = 'Network error') {
    super(message);
  }
}

/** No answer, or one that says nothing about the request: the backend may have acted on it. */
export class Unanswered extends Error {
  /** `status`: the HTTP status, where there was one. */
  constructor(readonly status?: number) {
    super('Network error');
  }
}

/** The backend's no, in its own words. */
export class Refused extends Error {}

export type FailureKind = 'refused' | 'not sent' | 'unanswered';

/** Whether an HTTP status tells about the way to the backend rather than about the request. */
const isNoAnswer = (status: number) => status === 429 || status >= 500;

/** Sends a request, with a patience in milliseconds. It gives the backend's answer or raises `NotSent` or `Unanswered`. */
export async function request(patience: number | undefined, address: RequestInfo | URL, options?: RequestInit): Promise<Response> {
  if (!connection.isOnline()) throw new NotSent();
  const reply = await fetchWithin(patience, address, options).catch(() => {
    throw new Unanswered();
  });
  if (isNoAnswer(reply.status)) throw new Unanswered(reply.status);
  return reply;
}

function refusalIn(body: string): { message?: string } | undefined {
  try {
    return JSON.parse(body).errors?.[0];
  } catch {
    return undefined;
  }
}

/** What is known of a failed request: only a refusal is a no; an unanswered one may have worked. */
export function failureKind(failure: unknown): FailureKind {
  if (failure instanceof Refused || CombinedGraphQLErrors.is(failure)) return 'refused';
  if (failure instanceof NotSent || failure instanceof RefreshTokenExpiredError) return 'not sent';
  if (ServerError.is(failure) && !isNoAnswer(failure.statusCode) && refusalIn(failure.bodyText)) return 'refused';
  return 'unanswered';
}
