/*
 * Pins down how failures are told apart, and what the helpers that act again make of each kind.
 * The first tables send replies through the client, request and confirmed, and failed turns the
 * outcome into a pair of kind and message. The later ones script what act and find give in turn,
 * then check the result and how often something was sent. Spies are restored after each test, so
 * no mocked fetch reaches the next.
 */
import { gql } from '@apollo/client';

import { actOnce, actTillDone, confirmed, failureKind, NotSent, Refused, request, Unanswered } from './failure';
import { AuthService } from './AuthService';
import { client } from './client';

/**
 * Work starts inside a then, so that a plain throw, as from confirmed, is caught like a rejection.
 */
const failed = (work: () => unknown) => Promise.resolve().then(work).then(() => 'no failure', (failure) => [failureKind(failure), failure.message]);

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

// With status 400 the errors remain a refusal, but 429 and 500 outrank them: a body of the same
// shape then counts as no answer.
test.each<[string, Response | Error, unknown]>([
  ['errors', Response.json({ errors: [{ message: 'The slot is taken.' }] }), ['refused', 'The slot is taken.']],
  ['errors with a status of their own', Response.json({ errors: [{ message: 'The slot is taken.' }] }, { status: 400 }), ['refused', 'The slot is taken.']],
  ['errors of a server in trouble', Response.json({ errors: [{ message: 'Oops' }] }, { status: 500 }), ['unanswered', 'Network error']],
  ['too many requests', Response.json({ errors: [{ message: 'Slow down' }] }, { status: 429 }), ['unanswered', 'Network error']],
  ['a page of some server on the way', new Response('<html>', { status: 404 }), ['unanswered', expect.any(String)]],
  ['a break', new TypeError('Network request failed'), ['unanswered', 'Network error']],
])('a query that meets %s', async (_, reply, expected) => {
  // JWTs count exp in seconds, so this time in milliseconds lies far in the future.
  await AuthService.saveAccessToken(`.${btoa(JSON.stringify({ exp: Date.now() }))}.`);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (reply instanceof Error) throw reply;
    return reply;
  });
  const query = gql`
    query {
      fetchUserDataV2 {
        _id
      }
    }
  `;
  expect(await failed(() => client.query({ query, fetchPolicy: 'network-only' }))).toEqual(expected);
});

test('an answer that begins and never ends is none', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    // The reply itself comes at once; its body neither yields nor closes, and breaks only when the
    // signal aborts.
    const body = new ReadableStream({ start: (stream) => options?.signal?.addEventListener('abort', () => stream.error(new Error('Aborted'))) });
    return new Response(body);
  });
  expect(await failed(() => request(20, 'http://backend'))).toEqual(['unanswered', 'Network error']);
});

test.each([
  [{ success: true, code: 200 }, 'no failure'],
  [{ success: false, message: 'Wrong code' }, ['refused', 'Wrong code']],
  [{ message: 'Gateway' }, ['unanswered', 'Network error']],
  [null, ['unanswered', 'Network error']],
])('%j is confirmed: %j', async (reply, expected) => expect(await failed(() => confirmed(reply))).toEqual(expected));

describe('what must not happen twice', () => {
  const lost = () => Promise.reject(new Unanswered());
  const order = { id: 1 };

  // Each list is used up from the front, by both presses together. In the last row the first act
  // is lost and the look finds nothing; the second press looks again, is refused, and looks once
  // more because the doubt is still open. That gives three finds and two acts.
  test.each<[string, (() => Promise<unknown>)[], (() => Promise<unknown>)[], unknown, number]>([
    ['a lost answer to what was done', [lost], [async () => order], order, 1],
    ['two lost answers', [lost], [lost, async () => order], order, 1],
    ['nothing was done', [lost, async () => order], [async () => undefined, async () => undefined], order, 2],
    ['it was done after the look', [lost, () => Promise.reject(new Refused('There is one'))], [async () => undefined, async () => undefined, async () => order], order, 2],
  ])('%s', async (_, acts, finds, result, sent) => {
    const doubt = { open: false };
    const act = jest.fn(() => acts.shift()!());
    const find = jest.fn(() => finds.shift()!());
    const first = await actOnce(doubt, act, find).catch(() => undefined);
    // Only a first press that failed gives undefined and leads to a second, which must share its
    // doubt.
    expect(first ?? (await actOnce(doubt, act, find))).toBe(result);
    expect(act).toHaveBeenCalledTimes(sent);
    expect(doubt.open).toBe(false);
  });

  test.each([new Refused('No'), new NotSent()])('%s leaves nothing to look for', async (failure) => {
    const find = jest.fn();
    await expect(actOnce({ open: false }, () => Promise.reject(failure), find)).rejects.toBe(failure);
    expect(find).not.toHaveBeenCalled();
  });
});

it.each([
  ['a lost answer to what is done', new Unanswered(), async () => true, undefined],
  ['a lost answer to what never arrived', new Unanswered(), async () => false, 'Network error'],
  ['a lost answer on a line that is still dead', new Unanswered(), () => Promise.reject(new Unanswered()), 'can’t tell yet'],
  ['a no to what an earlier press has done', new Refused('Gone.'), async () => true, undefined],
  ['a no', new Refused('Too late.'), async () => false, 'Too late.'],
])('tells what came of an act that may be done already: %s', async (_, failure, isDone, reason) => {
  const outcome = await actTillDone(() => Promise.reject(failure), isDone).catch((error: Error) => error.message);
  // No reason means that actTillDone resolved, so the outcome must be undefined as well.
  expect(outcome).toEqual(reason && expect.stringContaining(reason));
});
