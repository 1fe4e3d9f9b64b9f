/*
 * Exercises the sandbox from outside, over HTTP and WebSocket, as an app would. The tests steer
 * the server through the switches that turn reaches, then ask by call, ask, fetch or a
 * subscription and compare what comes back. One server runs for the whole file, and a reset before
 * each test keeps rules, logs and world from leaking into the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createClient } from 'graphql-ws';
import { WebSocket } from 'ws';

import { sandbox } from './testing';

const { origin, call, ask, turn, signIn } = sandbox();

const NAME = 'query { fetchUserDataV2 { firstName } }';
const status = async () => (await call<{ data: { maintenance: boolean } }>('GET /app/status')).body.data;

// Rules of the same name are met in the order they were added, and each leaves the list after its
// one use. The five for fetchUserDataV2 thus decide the five requests below one by one, so
// requests and rules must keep the same order.
test('rules replace, fail, delay and drop the next matching requests, each as often as it says', async () => {
  const { access_token } = await signIn('9175550101');
  await turn('POST rules', [
    { name: '/app/status', times: 1, answer: { data: null } },
    { name: 'fetchUserDataV2', times: 1, errors: [{ message: 'Not today', extensions: { code: 'BUSY' } }] },
    { name: 'fetchUserDataV2', times: 1, answer: { _id: 'x', firstName: 'Somebody' }, errors: [{ message: 'Partly' }] },
    { name: 'fetchUserDataV2', times: 1, status: 503 },
    { name: 'fetchUserDataV2', times: 1, drop: true },
    { name: 'fetchUserDataV2', times: 1, delayMs: 120 },
  ]);
  assert.equal(await status(), null);
  // The one rule for this path is spent, so the true answer comes back.
  assert.equal((await status()).maintenance, false);

  const refused = await ask(NAME, {}, access_token);
  assert.deepEqual([refused.data, refused.errors?.map(({ message, extensions }) => [message, extensions?.code])], [{ fetchUserDataV2: null }, [['Not today', 'BUSY']]]);
  // Data and errors may come together. The rule's _id is missing from the data because the query
  // asks for firstName alone.
  const partly = await ask(NAME, {}, access_token);
  assert.deepEqual([partly.data, partly.errors?.[0].message], [{ fetchUserDataV2: { firstName: 'Somebody' } }, 'Partly']);
  // call rather than ask, as ask hands back the body only and would hide the status.
  assert.equal((await call('POST /graphql', { query: NAME })).status, 503);
  await assert.rejects(ask(NAME, {}, access_token));
  const start = Date.now();
  assert.deepEqual((await ask(NAME, {}, access_token)).data, { fetchUserDataV2: { firstName: 'Maria' } });
  // Date.now counts whole milliseconds, so a pause of 120 may measure as 119.
  assert.ok(Date.now() - start >= 119);

  const requests = await turn<{ kind: string; name: string }[]>('GET requests');
  // Failed and dropped requests count too, as each is logged before its rule takes effect.
  assert.equal(requests.filter(({ kind, name }) => kind === 'query' && name === 'fetchUserDataV2').length, 5);
});

test('the app status comes at once, and again with each change of the world, a reset included; any subscription takes events from outside', async () => {
  // The port is known only once the server runs, so the address is made inside the test.
  const client = createClient({ url: origin().replace('http', 'ws') + '/graphql', webSocketImpl: WebSocket });
  const events = client.iterate({ query: 'subscription AppStatus { appStatus { appStatus maintenance openBetaRegistration } }' });
  const next = async () => {
    const { appStatus } = (await events.next()).value.data as { appStatus: { appStatus: string; maintenance: boolean } };
    return [appStatus.appStatus, appStatus.maintenance];
  };
  assert.deepEqual(await next(), ['production', false]);
  await turn('PATCH world', { appStatus: { maintenance: true } });
  assert.deepEqual(await next(), ['production', true]);
  // The subscription outlives the reset, and the seed's values arrive on it as one more event.
  await turn('POST reset');
  assert.deepEqual(await next(), ['production', false]);
  await turn('POST publish', { name: 'appStatus', payload: { _id: 'x', appStatus: 'open-beta', maintenance: false, openBetaRegistration: true } });
  assert.deepEqual(await next(), ['open-beta', false]);

  const end = client.iterate({ query: 'subscription End($eventId: String!) { consultationSessionEnded(eventId: $eventId) }', variables: { eventId: 'nobody’s' } });
  const ended = end.next();
  // An event published before the server knows the subscription would reach nobody, so this polls
  // the log until the subscription is in it.
  while (!(await turn<{ name: string }[]>('GET requests')).some(({ name }) => name === 'consultationSessionEnded'));
  await turn('POST publish', { name: 'consultationSessionEnded', payload: true });
  assert.deepEqual((await ended).value.data, { consultationSessionEnded: true });
  await client.dispose();
});

test('a merge patch changes what it names, removes what it nulls and leaves the rest', async () => {
  type World = { accounts: Record<string, { mpin?: object; profile: { nickname: string; lastName: string; documents: string[] } }> };
  // null removes at whatever depth it stands, here one field and a whole account. The list of
  // documents is replaced, not merged.
  await turn('PATCH world', { accounts: { '9175550101': { mpin: null, profile: { nickname: 'Mia', documents: ['x'] } }, '9175550102': null } });
  const { accounts } = await turn<World>('GET world');
  const { mpin, profile } = accounts['9175550101'];
  assert.deepEqual([mpin, profile.nickname, profile.lastName, profile.documents], [undefined, 'Mia', 'Santos', ['x']]);
  assert.equal('9175550102' in accounts, false);
});

test('an uploaded picture becomes the profile photo and is served with its type', async () => {
  const { access_token } = await signIn('9175550101');
  const upload = async (type: string, userId: string) => {
    const form = new FormData();
    const query = 'mutation UploadUserProfilePhoto($photo: Upload!, $userId: String!) { uploadUserProfilePhoto(photo: $photo, userId: $userId) { relationship documents { name originalName } } }';
    // A GraphQL multipart upload: photo is null in the operations, and the map says that the part
    // named 0 belongs in its place.
    form.set('operations', JSON.stringify({ query, variables: { photo: null, userId } }));
    form.set('map', JSON.stringify({ 0: ['variables.photo'] }));
    form.set('0', new Blob(['picture'], { type }), 'me.png');
    // fetch sets the multipart content type with its boundary by itself; call would announce JSON.
    const reply = await fetch(`${origin()}/graphql`, { method: 'POST', headers: { authorization: `Bearer ${access_token}` }, body: form });
    return (await reply.json()) as { errors?: object[] };
  };
  // The token is Maria's, so a proper picture is still refused for another user's id.
  assert.ok((await upload('image/png', 'user-jose')).errors, 'another one\'s photo');
  assert.ok((await upload('text/html', 'user-maria')).errors, 'no picture');
  assert.equal((await upload('image/png', 'user-maria')).errors, undefined);

  type Data = { fetchUserDataV2: { documents: { name: string; signedUrl: string }[] } };
  const { data } = await ask<Data>('query { fetchUserDataV2 { documents } }', {}, access_token);
  const [photo] = data?.fetchUserDataV2.documents ?? [];
  const served = await fetch(photo.signedUrl);
  assert.deepEqual([photo.name, served.headers.get('content-type'), await served.text()], ['profile_photo', 'image/png', 'picture']);
});
