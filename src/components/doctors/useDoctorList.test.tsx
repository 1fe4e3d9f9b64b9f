/*
 * Runs the doctor list and doctor status hooks against a test backend where each request and
 * subscription is answered by hand. That lets a test choose the order in which answers and events
 * arrive, which is what most of the rules here are about. openList sets up the list hook; the last
 * test renders the status hook itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { testBackend } from '../../services/live/testBackend';
import type { DoctorSummary } from '../../graphql/doctorRecords';
import { wait } from '../../utils/wait';
import { type DoctorFilter, useDoctorList } from './useDoctorList';
import { useDoctorStatus } from './useDoctorStatus';

/**
 * The full name doubles as the id, so a test can check the order of rows by reading their ids.
 */
const doctor = (name: string): DoctorSummary & { __typename: string } => {
  const [firstName, lastName] = name.split(' ');
  return {
    __typename: 'DoctorSummary', _id: name, firstName, lastName,
    middleName: null, prefix: null, suffix: null, signedUrl: null, pricing: [], rating: 0, specializations: [],
  };
};

/**
 * docs is cut at limit while totalDocs keeps the full count: page(twelve) holds five doctors and a
 * total of 12, which tells the hook that more exist.
 */
const page = (names: string[], totalDocs = names.length, limit = 5) => ({
  __typename: 'DoctorPage', docs: names.slice(0, limit).map(doctor), totalDocs, limit, page: 1, prevPage: null, nextPage: null,
});

/**
 * Out of order on purpose for the sorting test, with two doctors called Ana and one name that
 * starts with an accented letter.
 */
const twelve = ['Noel Lim', 'Ana Tan', 'Ana Cruz', 'Liza Reyes', 'Ben Dizon', 'Omar Abdul', 'Émil Sy', 'Carlo Ramos', 'Grace Chua', 'Ian Go', 'Dan Uy', 'Hana Co'];

function openList(filter: DoctorFilter = { specializationId: 'skin' }) {
  const server = testBackend();
  const list = renderHook(() => useDoctorList(filter), { wrapper: server.wrapper });
  const names = () => list.result.current.doctors.map(({ _id }) => _id);
  // Answers the latest getDoctors request only, so a test has to answer the requests one after the
  // other.
  const answer = (names: string[], limit?: number) => act(async () => server.last('getDoctors').answer(page(names, names.length, limit)));
  return { ...server, ...list, names, answer };
}

test('a list asks for five, then for all, and sorts them by name', async () => {
  const { of, result, names, answer } = openList();
  await answer(twelve);
  // Five of twelve have come, so the list still counts as loading until the second answer.
  expect(result.current.loading).toBe(true);
  await answer(twelve, 12);

  // The second limit is the total that the first answer gave.
  expect(of('getDoctors').map(({ variables }) => variables)).toEqual([
    { specializationId: 'skin', limit: 5 },
    { specializationId: 'skin', limit: 12 },
  ]);
  expect(result.current.loading).toBe(false);
  // The last name settles the order of the two Anas. Émil stands between Dan and Grace because a
  // collator compares; by plain character codes he would come after Omar.
  expect(names()).toEqual(['Ana Cruz', 'Ana Tan', 'Ben Dizon', 'Carlo Ramos', 'Dan Uy', 'Émil Sy', 'Grace Chua', 'Hana Co', 'Ian Go', 'Liza Reyes', 'Noel Lim', 'Omar Abdul']);
});

// Three doctors where five were asked for lead to a second request, while none at all or exactly
// five settle the list with one.
test.each([
  { found: 0, requests: 1 },
  { found: 3, requests: 2 },
  { found: 5, requests: 1 },
])('a list of $found takes $requests requests', async ({ found, requests }) => {
  const { of, result, answer } = openList();
  await answer(twelve.slice(0, found));
  if (requests > 1) await answer(twelve.slice(0, found));
  expect(of('getDoctors')).toHaveLength(requests);
  expect(result.current.doctors).toHaveLength(found);
  expect(result.current.loading).toBe(false);
});

test('an event replaces the rows, an empty one too, and no later answer brings them back', async () => {
  const { last, result, names, answer } = openList();
  await answer(twelve.slice(0, 5));
  // Two doctors with a total of two are a complete list, so the event may replace the rows.
  await act(async () => last('doctorsList').answer(page(['Zoe Tan', 'Amy Go'])));
  expect(names()).toEqual(['Amy Go', 'Zoe Tan']);
  await act(async () => last('doctorsList').answer(page([])));
  // void drops the promise: act would otherwise wait for an answer that is given only on the next
  // line.
  await act(async () => void result.current.refetch());
  await answer(twelve.slice(0, 5));
  expect(names()).toEqual([]);
});

test('an event that brings only some of the doctors takes nobody away: all are asked for anew', async () => {
  const { of, last, names, answer } = openList();
  await answer(twelve);
  await answer(twelve, 12);
  const more = [...twelve, 'Zoe Tan'];
  // Ten doctors of a total of 13 are only a part. The twelve rows stay until the third request
  // brings all of them.
  await act(async () => last('doctorsList').answer(page(more, 13, 10)));
  expect(names()).toHaveLength(12);
  await waitFor(() => expect(of('getDoctors')).toHaveLength(3));
  await answer(more, 13);
  await waitFor(() => expect(names()).toHaveLength(13));
});

test('one doctor more who is available now is one question, for all of them', async () => {
  const { of, last, names, answer } = openList({ specializationId: 'skin', onDemand: true });
  await answer(twelve);
  await answer(twelve, 12);
  const more = [...twelve, 'Zoe Tan'];
  // Both subscriptions report the same change within one act, and the two reports have to end in a
  // single request.
  await act(async () => {
    last('doctorsList').answer(page(more));
    last('onDemandDoctors').answer(page(more));
  });
  await waitFor(() => expect(of('getDoctors')).toHaveLength(3));
  // 13 is the total that the onDemandDoctors event carried; the doctorsList event passes no count
  // on when onDemand is set.
  expect(last('getDoctors').variables).toMatchObject({ limit: 13 });
  await answer(more, 13);
  // Leaves time for a surplus request to show up before the requests are counted again.
  await act(() => wait(300));
  expect(names()).toHaveLength(13);
  expect(of('getDoctors')).toHaveLength(3);
});

test('without a specialization nothing is followed', async () => {
  const { of, names, answer } = openList({ top: true });
  await answer(twelve.slice(0, 5));
  // Without a specializationId the hook passes no variables to its subscriptions, so none is
  // opened.
  expect(of('doctorsList')).toHaveLength(0);
  expect(names()).toHaveLength(5);
});

test('a failed list says so and can be asked for again', async () => {
  const { last, result, names, answer } = openList();
  await act(async () => last('getDoctors').fail());
  expect(result.current).toMatchObject({ error: new Error('No connection'), loading: false, doctors: [] });
  await act(async () => void result.current.refetch());
  // Asking again puts the list back to loading, and the error is gone once the answer is in.
  expect(result.current.loading).toBe(true);
  await answer(twelve.slice(0, 5));
  expect(result.current.error).toBeUndefined();
  expect(names()).toHaveLength(5);
});

test('an older answer undoes no event, and another doctor starts anew', async () => {
  const { of, last, wrapper } = testBackend();
  const { result, rerender, unmount } = renderHook(({ id }: { id: string }) => useDoctorStatus(id), { wrapper, initialProps: { id: 'ana' } });
  const profile = (id: string, isOnDemand: boolean) => ({
    __typename: 'Doctor', id, isOnDemand, firstName: id, lastName: null, middleName: null, about: null, affiliations: [], experience: null,
    languages: [], prefix: null, rating: 0, reviews: [], schedules: [], services: [], signedUrl: null, specializations: [], suffix: null,
  });
  const tell = (doctorId: string, isOnDemand: boolean) =>
    act(async () => last('doctorStatus').answer({ __typename: 'DoctorStatus', doctorId, isOnDemand }));

  expect(result.current).toBe(false);
  await tell('ana', true);
  // This query was sent before the event came, so its false is older news and must not undo the
  // true.
  await act(async () => last('doctor').answer(profile('ana', false)));
  expect(result.current).toBe(true);

  rerender({ id: 'ben' });
  // Nothing that was told about the first doctor carries over to the second.
  expect(result.current).toBe(false);
  // The new id ends the first subscription and opens another, so exactly one stays open.
  await waitFor(() => expect(of('doctorStatus').map(({ ended }) => ended)).toEqual([true, false]));
  // No event has come for this doctor, so here the query's answer counts.
  await act(async () => last('doctor').answer(profile('ben', true)));
  expect(result.current).toBe(true);

  unmount();
  await waitFor(() => expect(last('doctorStatus').ended).toBe(true));
});
