/*
 * Drives the sign-in session from outside, through `AuthService` and the GraphQL client, with
 * `fetch` replaced by a script. A test stores tokens, sets `answer` to play the backend, acts, and
 * then judges by the recorded `calls`, by what is still stored and by which of the two sign-in
 * stores is open. `calls` and `answer` are shared and set anew before each test, so a test that
 * counts requests midway has to empty `calls` itself. Many cases hold an answer back and let a
 * sign-out, another sign-in or a returning connection happen before it arrives.
 */
import { gql } from '@apollo/client';

import { connection } from '../../platform/connection';
import { secureStorage } from '../../platform/secureStorage';
import { storage } from '../../platform/storage';
import { RefreshTokenExpiredStore, ReloginStore } from '../../stores/openStores';
import { userStore } from '../../stores/userStore';
import { AuthService } from '../AuthService';
import { client } from '../client';
import { failureKind } from '../failure';
import { breaks } from '../live/breaks';
import { lastLock } from './lastLock';
import { onSignOut } from './userEvents';

/**
 * Builds a token of three parts with the expiry, in seconds, in the middle one. The name stays
 * readable in front, so a test can tell by `/^access/` or `split('.')[0]` whose token it finds.
 * With -1 second it has already expired when it is made.
 */
const token = (name: string, seconds = 900) =>
  `${name}.${btoa(JSON.stringify({ exp: Math.floor(Date.now() / 1000) + seconds }))}.x`;

type Call = { url: string; headers: Record<string, string>; body: string };
const calls: Call[] = [];
/**
 * Plays the backend. It may give a plain object, a promise, a finished `Response`, or throw; the
 * replaced `fetch` copes with each.
 */
let answer: (call: Call) => unknown;

const json = (body: unknown) => new Response(JSON.stringify(body), { headers: { 'content-type': 'application/json' } });
const renewals = () => calls.filter(({ url }) => url.endsWith('/auth/refresh'));
/**
 * Made once when the tests load, so each renewal gives this same pair. Its names differ from those
 * of `signIn`, which shows whether a stored or sent token is the renewed one.
 */
const renewed = { success: true, data: { token: { access_token: token('new'), refresh_token: token('next', 9e6) } } };

/**
 * The default tokens are both valid. `signIn(-1)` makes the access token expired and leaves the
 * refresh token good, so the next request has to renew first.
 */
async function signIn(accessSeconds = 900, refreshSeconds = 9e6) {
  await AuthService.saveAccessToken(token('access', accessSeconds));
  await AuthService.saveRefreshToken(token('refresh', refreshSeconds));
}

const query = gql`
  query {
    fetchUserDataV2 {
      _id
    }
  }
`;
/**
 * Asks for another field than `query`, so that two requests sent at once are different operations.
 */
const another = gql`
  query {
    fetchUserDataV2 {
      __typename
    }
  }
`;
/**
 * Goes past the cache, so each call reaches `fetch`. Without headers it is sent for the session; a
 * registration brings its own `authorization` and `type`.
 */
const ask = (headers?: Record<string, string | null>) => client.query({ query, fetchPolicy: 'network-only', context: { headers } });

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  calls.length = 0;
  // One body serves both queries and the mutation that saves the push token. The removal of a push
  // token gets it too, and there just the status counts.
  answer = ({ url }) => (url.endsWith('/auth/refresh') ? renewed : { data: { fetchUserDataV2: { __typename: 'User', _id: '1' }, saveUserNotificationToken: true } });
  // The call is recorded before its answer is awaited, so a request whose answer hangs or fails is
  // counted as well. As the function is async, an `answer` that throws becomes a rejected `fetch`.
  global.fetch = jest.fn(async (url, { headers, body }) => {
    const call = { url: String(url), headers, body };
    calls.push(call);
    const reply = await answer(call);
    return reply instanceof Response ? reply : json(reply);
  }) as never;
  // These three keys are what is removed from storage here. Anything else that a test stores, such
  // as a mobile number, may still be there in the next one.
  for (const key of ['access_token', 'refresh_token', 'tempToken']) await secureStorage.remove(key);
  ReloginStore.close();
  RefreshTokenExpiredStore.close();
});

test('a valid token goes out as it is', async () => {
  await signIn();
  await ask();
  expect(calls).toHaveLength(1);
  expect(calls[0].headers.authorization).toBe(`Bearer ${await AuthService.getAccessToken()}`);
});

test('each question that is asked by hand gets an answer from now: what was asked before may be old', async () => {
  await signIn();
  await Promise.all([1, 2].map(() => client.query({ query, fetchPolicy: 'network-only' })));
  // Apollo by default lets identical queries that run at the same time share one request; two
  // calls show that it doesn't here.
  expect(calls).toHaveLength(2);
});

test('two requests with an expired token cause one renewal and both carry the new token', async () => {
  await signIn(-1);
  await Promise.all([ask(), client.query({ query: another, fetchPolicy: 'network-only' })]);
  // The second request finds the renewal of the same session running and gets its outcome: three
  // calls in all, one renewal and two queries.
  expect(renewals()).toHaveLength(1);
  const sent = calls.filter(({ url }) => url.endsWith('/graphql')).map(({ headers }) => headers.authorization);
  expect(sent).toEqual([`Bearer ${renewed.data.token.access_token}`, `Bearer ${renewed.data.token.access_token}`]);
});

test('nobody signed in: nothing is sent and the app asks to sign in again', async () => {
  await expect(ask()).rejects.toThrow('RELOGIN_NEEDED');
  // Without a refresh token `renew` gives null before it asks the backend, so not even a renewal
  // goes out.
  expect(calls).toHaveLength(0);
  expect([ReloginStore.store.isOpen, RefreshTokenExpiredStore.store.isOpen]).toEqual([true, false]);
});

test('whether a session’s time is over is the backend’s to say: the phone’s date may be wrong', async () => {
  await signIn(-1, -1);
  await ask();
  // The refresh token looks expired to the phone, yet it is sent: one call for the renewal and one
  // for the query.
  expect(calls).toHaveLength(2);

  // The renewal above stored valid tokens, so expired ones are needed again. Now the backend
  // refuses, and the refresh token's own expiry decides between the two stores: past its time it
  // is `RefreshTokenExpiredStore`, otherwise `ReloginStore`.
  await signIn(-1, -1);
  answer = () => ({ success: false });
  await expect(ask()).rejects.toThrow('Expired');
  expect([ReloginStore.store.isOpen, RefreshTokenExpiredStore.store.isOpen]).toEqual([false, true]);
});

const fails = () => {
  throw new TypeError('Network request failed');
};

// The answers are functions because a `Response` body can be read just once, and because `fails`
// has to throw at the moment of the request.
test.each([
  ['a break', fails],
  ['a server in trouble', () => Response.json({ success: false }, { status: 500 })],
  ['a page of some server on the way', () => new Response('<html>')],
])('%s is no refusal: the renewal is tried once more, then by the next request, and the session stays', async (_, fail) => {
  await signIn(-1);
  const plain = answer;
  let failures = 1;
  answer = (call) => (call.url.endsWith('/auth/refresh') && failures-- > 0 ? fail() : plain(call));
  await expect(AuthService.refreshTokens()).resolves.toBe(renewed.data.token.access_token);
  // The first attempt fails and uses up `failures`; the second, within the same renewal, brings
  // the tokens.
  expect(renewals()).toHaveLength(2);

  await signIn(-1);
  failures = 2;
  const outcomes = await Promise.allSettled([ask(), client.query({ query: another, fetchPolicy: 'network-only' })]);
  expect(outcomes.map((outcome) => outcome.status === 'rejected' && failureKind(outcome.reason))).toEqual(['not sent', 'not sent']);
  // Two more than before: both requests share one renewal, and its two attempts fail. A renewal
  // for each request would have made six.
  expect(renewals()).toHaveLength(4);
  expect([ReloginStore.store.isOpen, RefreshTokenExpiredStore.store.isOpen]).toEqual([false, false]);
  // Both failures are used up, so this request renews successfully, with the refresh token that
  // was kept all along.
  await ask();
});

describe('a renewal whose answer hangs', () => {
  const hang = () => new Promise(() => {});
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // `lost` is how many answers hang, `back` the millisecond at which the line returns. With 1, the
  // second attempt at 10 s succeeds. With 2, the attempts begun at 0 s and 10 s both end at 30 s,
  // and a third has to follow the return of the line, also when that came at 15 s, while the
  // renewal was still running.
  test.each([
    ['is asked for again soon', 1, 31_000],
    ['is asked for again once the line is back', 2, 31_000],
    ['is asked for again though the line came back before it failed', 2, 15_000],
  ])('%s, though nobody waits for it', async (_, lost, back) => {
    await signIn();
    let hanging = lost;
    answer = () => (hanging-- > 0 ? hang() : renewed);
    // As the real one, the phone's way out ends an answer that is waited for too long.
    const plain = global.fetch;
    // The replaced `fetch` takes no notice of the abort signal. Without this race a hanging
    // attempt would stay pending for good, and the renewal could never fail and be tried again.
    global.fetch = ((url: string, options: RequestInit) =>
      Promise.race([plain(url, options), new Promise((__, reject) => options.signal?.addEventListener('abort', reject))])) as never;
    AuthService.refreshTokens().catch(() => undefined);
    await jest.advanceTimersByTimeAsync(back);
    breaks.over();
    // Each row ends at 31.1 s: a line back at 15 s leaves 16.1 s, one back at 31 s leaves 0.1 s.
    await jest.advanceTimersByTimeAsync(31_100 - back);
    expect(renewals()).toHaveLength(lost + 1);
    expect(await AuthService.getRefreshToken()).toBe(renewed.data.token.refresh_token);
  });

  test('serves when it comes late, whatever became of the second', async () => {
    await signIn();
    // The first answer arrives at 15 s. The second attempt, begun at 10 s, is refused at once, as
    // the old token may have been used up by the first; the renewal then still waits for the
    // first.
    const answers = [new Promise((resolve) => setTimeout(() => resolve(renewed), 15_000)), { success: false }];
    answer = () => answers.shift();
    const outcome = AuthService.refreshTokens();
    await jest.advanceTimersByTimeAsync(16_000);
    expect(await outcome).toBe(renewed.data.token.access_token);
  });
});

test('a phone without a connection is not asked to sign in again', async () => {
  await signIn(-1);
  // Just one look at the connection finds it gone. Anything that tried again would find it back
  // and succeed, and there would be no failure to judge.
  jest.mocked(connection.isOnline).mockReturnValueOnce(false);
  expect(failureKind(await ask().catch((failure) => failure))).toBe('not sent');
  expect(ReloginStore.store.isOpen).toBe(false);
});

test('a refused renewal is not repeated, keeps what is stored, and the app asks to sign in again', async () => {
  await signIn(-1);
  const before = await AuthService.getRefreshToken();
  answer = () => ({ success: false });
  await expect(ask()).rejects.toThrow('RELOGIN_NEEDED');
  // A second attempt is for lost or late answers; a refusal is an answer, so it ends the renewal.
  expect(renewals()).toHaveLength(1);
  expect(await AuthService.getRefreshToken()).toBe(before);
  expect(ReloginStore.store.isOpen).toBe(true);
});

describe('a token that the backend refuses, though the phone finds it valid', () => {
  const refusals = {
    'by its code': () => ({ data: { fetchUserDataV2: null }, errors: [{ message: 'Please sign in again.', extensions: { code: 'UNAUTHENTICATED' } }] }),
    'by 401': () => new Response('<html>', { status: 401 }),
  };
  const number = { countryCode: '63', number: '9175550101' };
  // Wraps the `answer` set at that moment, so set that first. "Once" goes by the token, not by a
  // count: each request without the renewed token is refused, so two sent together are both
  // refused and both pass when they return with the new one.
  const refuseOnce = (refuse: () => unknown) => {
    const plain = answer;
    const isOld = ({ headers }: Call) => !headers.authorization?.includes(renewed.data.token.access_token);
    answer = (call) => (!call.url.endsWith('/auth/refresh') && isOld(call) ? refuse() : plain(call));
  };

  test.each(Object.entries(refusals))('%s is renewed once, and the request sent again', async (_, refuse) => {
    await signIn();
    refuseOnce(refuse);
    const [one] = await Promise.all([ask(), client.query({ query: another, fetchPolicy: 'network-only' })]);
    expect(one.data).toMatchObject({ fetchUserDataV2: { _id: '1' } });
    // Whichever request is refused later either joins the running renewal or finds a stored token
    // other than its own, and takes that.
    expect(renewals()).toHaveLength(1);
  });

  test('is renewed for the sign-in service, too', async () => {
    for (const refuse of [refusals['by 401'], () => ({ success: false, code: 401 })]) {
      // Each round needs the old token back: the round before stored the renewed one, which
      // `refuseOnce` lets pass.
      await signIn();
      answer = ({ url }) => (url.endsWith('/auth/refresh') ? renewed : { success: true });
      refuseOnce(refuse);
      expect(await AuthService.updateMPIN(number, '1234')).toEqual({ success: true });
    }
  });

  test('is asked about once, and leads to the sign-in when the session cannot be renewed', async () => {
    for (const send of [ask, () => AuthService.updateMPIN(number, '1234')]) {
      await signIn();
      // `beforeEach` doesn't run between the rounds of a loop, so the calls and the store are
      // reset by hand.
      calls.length = 0;
      ReloginStore.close();
      answer = ({ url }) => (url.endsWith('/graphql') ? refusals['by its code']() : { success: false, code: 401 });
      await send().catch(() => undefined);
      // The request and the refused renewal. A third call would be the request sent again without
      // a new token.
      expect(calls).toHaveLength(2);
      expect(ReloginStore.store.isOpen).toBe(true);
    }
  });

  test('is not replaced by that of whoever signed in meanwhile', async () => {
    await signIn();
    let reply = (_: unknown) => {};
    answer = ({ url }) => (url.endsWith('/graphql') ? new Promise((resolve) => (reply = resolve)) : renewed);
    const request = ask().catch(() => undefined);
    // Gives the request time to reach `fetch`; until then `reply` is still the empty function, and
    // calling it would answer nothing.
    await new Promise((resolve) => setTimeout(resolve, 20));
    await AuthService.clearTokens();
    // `nextToken` compares just the stored token with the refused one, so it would take this for a
    // renewed token. The change of session has to be noticed before it is asked.
    await AuthService.saveAccessToken(token('another'));
    reply(refusals['by its code']());
    await request;
    expect(calls.filter(({ url }) => url.endsWith('/graphql'))).toHaveLength(1);
  });

  test('is renewed in its own way by a registration, which never asks to sign in', async () => {
    await signIn();
    await AuthService.saveTempToken({ refreshToken: token('temp', 9e6), accessToken: token('own') });
    refuseOnce(refusals['by its code']);
    await ask({ authorization: token('own'), type: 'registration' });
    // The refresh token sent was the registration's, not the session's, so `keep` leaves the
    // session's tokens alone.
    expect(await AuthService.getAccessToken()).toMatch(/^access/);

    answer = ({ url }) => (url.endsWith('/graphql') ? refusals['by its code']() : { success: false });
    await expect(ask({ authorization: token('own'), type: 'registration' })).rejects.toThrow('Please sign in again.');
    expect(ReloginStore.store.isOpen).toBe(false);
  });
});

describe('the lock after wrong MPINs', () => {
  const MINUTE = 60_000;
  const locked = (unBlockAt?: number) => ({ success: false, loginErrorCode: 'TEMPORARY_LOCKED', data: unBlockAt && { unBlockAt: new Date(unBlockAt).toISOString() } });
  const tryMpin = () => AuthService.loginWithPIN({ countryCode: '63', number: '9175550101' }, '9999');

  // `clock` is how many minutes the backend is ahead of the phone, or undefined without a `date`
  // header. With -60, a phone at 12:00 gets an answer dated 11:00 and a lock until 11:15: 15
  // minutes are left, so it ends at 12:15 by the phone. Measured by the phone's clock alone, it
  // would seem long over.
  test.each([
    ['with the phone an hour ahead', -60, 15, 200, 15],
    ['with the phone an hour behind', 60, 15, 200, 15],
    ['with the status of too many requests', 0, 15, 429, 15],
    ['without the backend’s clock', undefined, 15, 200, 15],
    ['that is over already', 0, -1, 200, undefined],
  ])('%s lasts as long as the backend says', async (_, clock, lasts, status, left) => {
    const now = Date.now() + (clock ?? 0) * MINUTE;
    const headers = clock === undefined ? undefined : { date: new Date(now).toUTCString() };
    answer = () => Response.json(locked(now + lasts * MINUTE), { status, headers });
    const { unlocksAt } = await tryMpin();
    // The header has whole seconds and the test takes a moment itself, so the rest is rounded to
    // minutes. An undefined `unlocksAt` passes through as it is.
    expect(unlocksAt && Math.round((unlocksAt - Date.now()) / MINUTE)).toBe(left);
  });

  test('is kept until a right MPIN', async () => {
    answer = () => locked(Date.now() + 15 * MINUTE);
    await tryMpin();
    expect(await lastLock.end()).toBeGreaterThan(Date.now() + 14 * MINUTE);
    answer = () => ({ success: true });
    await tryMpin();
    expect(await lastLock.end()).toBeUndefined();
  });
});

describe('a renewal that is answered after the sign-out', () => {
  const mutation = gql`
    mutation {
      forgetMe
    }
  `;

  // Signs out while a mutation waits for the renewal of its token. The mutation's promise is
  // returned inside an object: returned bare, the async function would wait for it, and it can't
  // settle before the caller has `reply`.
  async function signOutMeanwhile() {
    await signIn(-1);
    let reply = (_: unknown) => {};
    answer = () => new Promise((resolve) => (reply = resolve));
    const request = client.mutate({ mutation }).catch((failure) => failure);
    await new Promise((resolve) => setTimeout(resolve, 20));
    await AuthService.clearTokens();
    return { request, reply };
  }

  test('stores and tells nothing', async () => {
    const { request, reply } = await signOutMeanwhile();
    reply(renewed);
    await request;
    expect(await AuthService.hasTokens()).toBe(false);
    expect(ReloginStore.store.isOpen).toBe(false);
  });

  test('brings no token back, at whichever moment of the sign-out it ends', async () => {
    // A copy of the real methods, taken before the spies replace them; the slowed ones call these.
    const plain = { ...secureStorage };
    const slow = (['get', 'set', 'remove'] as const).map((name) =>
      jest.spyOn(secureStorage, name).mockImplementation(async (...args: string[]) => {
        await new Promise((resolve) => setTimeout(resolve, 4));
        return (plain[name] as (...args: string[]) => Promise<never>)(...args);
      }),
    );
    // With 4 ms for each storage access, the renewal is sent at about 4 ms and the sign-out starts
    // at about 6 ms. The answer comes from about 4 ms to 32 ms, so it falls before, between and
    // after the steps of the sign-out.
    for (let moment = 0; moment < 30; moment += 2) {
      await signIn();
      answer = ({ url }) => (url.endsWith('/auth/refresh') ? new Promise((resolve) => setTimeout(() => resolve(renewed), moment)) : {});
      const renewal = AuthService.refreshTokens().catch(() => undefined);
      await new Promise((resolve) => setTimeout(resolve, 6));
      await Promise.all([AuthService.clearTokens(), renewal]);
      // `moment` is compared along with the result so that a failure shows at which delay it
      // happened.
      expect([moment, await AuthService.hasTokens()]).toEqual([moment, false]);
    }
    slow.forEach((one) => one.mockRestore());
  });

  test('neither sends a request in the name of whoever signed in since, nor keeps them waiting', async () => {
    const { request, reply } = await signOutMeanwhile();
    answer = ({ url }) => (url.endsWith('/auth/refresh') ? renewed : { data: { fetchUserDataV2: { __typename: 'User', _id: '2' } } });
    await signIn(-1);
    // The first renewal is still unanswered here. It belongs to an earlier session, so this
    // request starts its own; if it joined the old one, the test would hang.
    await ask();
    calls.length = 0;
    reply(renewed);
    expect(failureKind(await request)).toBe('not sent');
    expect(calls).toHaveLength(0);
  });
});

// Each row breaks one step of changing from one person to another: removing the old refresh token,
// or saving the number, the access token or the refresh token.
test.each([
  ['remove', 'refresh_token'],
  ['set', 'mobile_number'],
  ['set', 'access_token'],
  ['set', 'refresh_token'],
] as const)('whoever signs in after another gets their own account or none, though the phone fails to %s the %s', async (operation, key) => {
  const [maria, jose] = ['9175550101', '9175550102'].map((number) => ({ countryCode: '63', number }));
  const open = (mobileNumber: typeof maria) =>
    AuthService.openSession({ mobileNumber, accessToken: token(mobileNumber.number), refreshToken: token(mobileNumber.number, 9e6) });
  await open(maria);
  const plain = secureStorage[operation] as (...args: string[]) => Promise<void>;
  const failing = jest.spyOn(secureStorage, operation).mockImplementation(async (...args: string[]) => {
    if (args[0] === key) throw new Error('The keychain is away');
    return plain(...args);
  });
  await expect(open(jose)).rejects.toThrow();
  failing.mockRestore();

  // The stored number's MPIN opens the account of the stored refresh token.
  const { number } = await AuthService.getMobileNumber();
  // After the failure there is either no refresh token or one that belongs to the stored number.
  expect([null, number]).toContain((await AuthService.getRefreshToken())?.split('.')[0] ?? null);
  // A half-finished sign-in must not block the next attempt once the phone's storage works again.
  await open(jose);
  expect([(await AuthService.getMobileNumber()).number, (await AuthService.getRefreshToken())?.split('.')[0]]).toEqual([jose.number, jose.number]);
});

test('sign-out runs to its end whatever fails, and leaves nothing of the user', async () => {
  await signIn();
  // Fills the cache, so that the empty `readQuery` below shows that the sign-out cleared it.
  await ask();
  await storage.set('userId', '1');
  await storage.set('biometrics', 'ENABLED');
  const orders = userStore(() => ({ list: [] as string[] }));
  orders.list.push('order 1');
  // Rejects just once: the listener isn't taken off again, and a later sign-out that reaches it
  // must not fail.
  onSignOut(jest.fn().mockRejectedValueOnce(new Error('The chat service is away')));

  await expect(AuthService.clearTokens()).rejects.toThrow('The chat service is away');
  expect(client.readQuery({ query })).toBeNull();
  expect(orders.list).toEqual([]);
  expect([await AuthService.getRefreshToken(), await storage.get('userId'), await AuthService.getBiometricsStatus()]).toEqual([null, null, 'NOT_SET']);
});

describe('the pushes of whoever signed out', () => {
  const removals = () => calls.filter(({ url }) => url.includes('/push-tokens')).map(({ url }) => url.split('?')[1]);
  // Keeps removals and registrations in the order in which they were sent, whatever became of
  // their answers, and drops the other calls.
  const order = () =>
    calls.map(({ url, body }) => (url.includes('/push-tokens') ? 'removed' : body.includes('saveUserNotificationToken') && 'registered')).filter(Boolean);
  const stored = async () => [await storage.get('userId'), await storage.get('fcmToken'), await storage.get('pushRemoval')];

  // The held registration ends once with a confirmation and once with a page that isn't JSON. In
  // both cases it may have reached the backend, so a removal has to follow.
  test.each([{ data: { saveUserNotificationToken: true } }, new Response('<html>')])('end though the phone was just registering for them', async (outcome) => {
    await signIn();
    const plain = answer;
    let reply: ((saved: object) => void) | undefined;
    answer = (call) => (call.body.includes('saveUserNotificationToken') ? new Promise((resolve) => (reply = resolve)) : plain(call));
    const registration = AuthService.saveFCMRegistrationToken('phone');
    // Waits until the mutation has reached `fetch`. The removal is noted as owed before that, but
    // `fcmToken` is stored after the answer, so the sign-out has just the note to go by.
    while (!reply) await new Promise((resolve) => setTimeout(resolve, 5));
    await AuthService.clearTokens();
    // The backend may have heard of their end before it heard of the registration.
    calls.length = 0;
    reply(outcome);
    await registration;
    expect(removals()).toEqual(['userId=1&token=phone']);
    expect(await stored()).toEqual([null, null, null]);
  });

  test('end before the next person’s begin, though the registration for them comes in late', async () => {
    await signIn();
    const plain = answer;
    const replies: ((saved: object) => void)[] = [];
    answer = (call) => (call.body.includes('saveUserNotificationToken') ? new Promise((resolve) => replies.push(resolve)) : plain(call));
    const first = AuthService.saveFCMRegistrationToken('phone');
    while (!replies.length) await new Promise((resolve) => setTimeout(resolve, 5));
    await AuthService.clearTokens();
    await signIn();
    answer = plain;
    calls.length = 0;
    const next = AuthService.saveFCMRegistrationToken('phone');
    // Leaves the second registration time to overtake if it could. It has to wait for the first,
    // whose removal names the same token and would otherwise end the new pushes.
    await new Promise((resolve) => setTimeout(resolve, 20));
    replies[0]({ data: { saveUserNotificationToken: true } });
    await Promise.all([first, next]);
    expect(order()).toEqual(['removed', 'registered']);
    expect(await stored()).toEqual(['1', 'phone', null]);
  });

  test.each(['saveUserNotificationToken', '/push-tokens'])('end though an answer got lost: %s', async (lost) => {
    await signIn();
    const plain = answer;
    answer = (call) => (call.url.includes(lost) || call.body.includes(lost) ? fails() : plain(call));
    await AuthService.saveFCMRegistrationToken('phone');
    await AuthService.clearTokens();
    answer = plain;
    calls.length = 0;

    // The next person's registration comes after it.
    await signIn();
    await AuthService.saveFCMRegistrationToken('phone');
    // A lost removal stays owed and is sent before the next registration. When the registration's
    // answer was lost, the sign-out itself could send the removal, before `calls` was emptied.
    expect(order()).toEqual(lost === '/push-tokens' ? ['removed', 'registered'] : ['registered']);
    expect(await stored()).toEqual(['1', 'phone', null]);
  });
});

test('a registration renews its own token and never touches the session', async () => {
  await signIn();
  await AuthService.saveTempToken({ refreshToken: token('temp', 9e6), accessToken: token('own', -1) });
  const fresh = token('fresh');
  answer = ({ url }) =>
    url.endsWith('/auth/refresh')
      ? { success: true, data: { token: { access_token: fresh } } }
      : { data: { fetchUserDataV2: { __typename: 'User', _id: '1' } } };
  await ask({ authorization: token('own', -1), type: 'registration' });

  const [, request] = calls;
  expect(request.headers).toMatchObject({ authorization: `Bearer ${fresh}`, type: 'registration' });
  expect((await AuthService.getTempToken()).refreshToken).toMatch(/^temp/);
  expect(await AuthService.getAccessToken()).toMatch(/^access/);
});
