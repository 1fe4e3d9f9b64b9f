/*
 * Checks the doctors area from the outside, through GraphQL, picture requests and live
 * subscriptions. Each test signs in for a token and asks with it, while turn reads and patches the
 * world behind the backend. The expected numbers come from the catalogue's table, so changing the
 * dermatology row there breaks the first test.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createClient } from 'graphql-ws';
import { WebSocket } from 'ws';

import { sandbox } from '../testing';

const { ask, origin, signIn, turn } = sandbox();

type Doctors = { getDoctors: { docs: { _id: string; signedUrl: string | null; specializations: { _id: string }[] }[]; totalDocs: number } };

const DOCTORS = `query ($specializationId: String, $institutionId: String, $onDemand: Boolean, $limit: Int) {
  getDoctors(specializationId: $specializationId, institutionId: $institutionId, onDemand: $onDemand, limit: $limit) {
    docs { _id signedUrl specializations { _id } } totalDocs
  }
}`;

test('lists are narrowed by what is asked, count all that match, and have pictures that load', async () => {
  const { access_token } = await signIn('9175550101');
  const doctors = async (variables: object) => (await ask<Doctors>(DOCTORS, variables, access_token)).data!.getDoctors;

  const skin = await doctors({ specializationId: 'dermatology', limit: 5 });
  // The limit cuts the page to 5, but the total still counts the 12 dermatologists of the
  // catalogue.
  assert.deepEqual([skin.docs.length, skin.totalDocs], [5, 12]);
  assert.ok(skin.docs.every(({ specializations }) => specializations.some(({ _id }) => _id === 'dermatology')));
  // Some doctors have no picture, so the first one with an address is taken.
  const { signedUrl } = skin.docs.find((doctor) => doctor.signedUrl)!;
  assert.match(await (await fetch(signedUrl!)).text(), /^<svg/);

  const [atClinic, now] = [await doctors({ specializationId: 'dermatology', institutionId: 'clearsight' }), await doctors({ onDemand: true })];
  assert.ok(atClinic.totalDocs > 0 && atClinic.totalDocs < skin.totalDocs);
  assert.ok(now.totalDocs > 0 && now.totalDocs < (await doctors({})).totalDocs);
});

test('a doctor who comes online is told to his own followers; a specialization grows to a thousand', async () => {
  const { access_token } = await signIn('9175550101');
  // Replacing just the first "http" also serves a secure origin, as "https" becomes "wss".
  const client = createClient({ url: `${origin().replace('http', 'ws')}/graphql`, webSocketImpl: WebSocket });
  const follow = (id: string) => client.iterate({ query: `subscription { doctorStatus(doctorId: "${id}") { doctorId isOnDemand } }` });
  const [first, second] = [follow('dermatology-1'), follow('dermatology-2')];
  const events = [first.next(), second.next()];
  // Both are listening once the backend has noted them.
  while ((await turn<{ name: string }[]>('GET requests')).filter(({ name }) => name === 'doctorStatus').length < 2);

  const { doctors } = await turn<{ doctors: Record<string, { isOnDemand: boolean }> }>('GET world');
  // Reads the copy of the world fetched before the patches, so it gives the same answer when the
  // events are compared at the end.
  const turned = (id: string) => ({ isOnDemand: !doctors[id].isOnDemand });
  // The second doctor is turned first on purpose: if events were not filtered by doctor, the first
  // stream would receive this one and the comparison would fail.
  await turn('PATCH world', { doctors: { 'dermatology-2': turned('dermatology-2') } });
  // One patch both turns a doctor and hires 988 more, so the event has to get through while the
  // roster grows.
  await turn('PATCH world', { doctors: { 'dermatology-1': turned('dermatology-1') }, specializations: { dermatology: { doctors: 1000 } } });
  const heard = (await Promise.all(events)).map(({ value }) => (value.data as { doctorStatus: object }).doctorStatus);
  assert.deepEqual(heard, ['dermatology-1', 'dermatology-2'].map((doctorId) => ({ doctorId, ...turned(doctorId) })));

  const { data } = await ask<Doctors>(DOCTORS, { specializationId: 'dermatology', limit: 1000 }, access_token);
  assert.equal(data!.getDoctors.docs.length, 1000);
  await client.dispose();
});
