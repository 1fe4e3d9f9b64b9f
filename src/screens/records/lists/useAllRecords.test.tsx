/*
 * Checks how `useAllRecords` reads a list in pages, against a backend whose answers each test
 * gives by hand. `open` renders the hook and returns helpers to answer or fail a request, to read
 * the rows as a string and to list the paging asked for. Answers must come in the order of the
 * requests, since each may set off the next.
 */
import { act, renderHook } from '@testing-library/react-native';

import { GET_USER_MEDICAL_RECORD_LIST } from '../../../graphql/medicalRecordQueries';
import { testBackend } from '../../../services/live/testBackend';
import { emptyUserStores } from '../../../stores/userStore';
import { wait } from '../../../utils/wait';
import { useAllRecords } from './useAllRecords';

/**
 * The short wait inside `act` lets promises settle and the following request go out before the
 * test goes on.
 */
const turn = (work: () => void) =>
  act(async () => {
    work();
    await wait(10);
  });

type Answer = { totalDocs?: number | null; hasNextPage?: boolean | null };

function open(backend = testBackend()) {
  const { wrapper, of, last } = backend;
  const field = 'getUserMedicalRecordsList';
  const { result } = renderHook(() => useAllRecords(GET_USER_MEDICAL_RECORD_LIST, { userId: 'ana' }, (data) => data.getUserMedicalRecordsList), { wrapper });
  // One letter is one record: "ab" becomes two records with the ids "a" and "b".
  const record = (_id: string) => ({ __typename: 'MedicalRecord', _id, uuid: null, children: null, context: null });
  // Null in each answer, so only `totalDocs`, `hasNextPage` and the records themselves can steer
  // the reading.
  const paging = { limit: null, page: null, totalPages: null, pagingCounter: null, hasPrevPage: null, prevPage: null, nextPage: null };
  return {
    backend,
    result,
    answer: (ids: string, { totalDocs = null, hasNextPage = null }: Answer = {}) =>
      turn(() => last(field).answer({ __typename: 'MedicalRecordPage', ...paging, totalDocs, hasNextPage, data: [...ids].map(record) })),
    fail: () => turn(() => last(field).fail()),
    rows: () => result.current.records?.map(({ _id }) => _id).join(''),
    asked: () => of(field).map(({ variables: { limit, page } }) => [limit, page]),
  };
}

// Records read are kept by patient beyond a single mount, and each test reads those of "ana": they
// would otherwise leak into the next test.
beforeEach(emptyUserStores);

test('a backend that sends fewer than it is asked for is asked page by page, until nothing new comes', async () => {
  const { answer, rows, asked, result } = open();
  await answer('ab', { totalDocs: 6 });
  expect([rows(), result.current.isShort]).toEqual(['ab', true]);
  await answer('abc', { hasNextPage: true });
  await answer('de', { hasNextPage: true });
  expect([rows(), result.current.isShort]).toEqual(['abcde', true]);
  // "e" is known already, so this page brings nothing new and ends the reading, though it doesn't
  // say that it is the last.
  await answer('e');
  expect([rows(), result.current.isShort]).toEqual(['abcde', false]);
  // The count of 6 becomes the limit of the second request. That one starts again at the first
  // page, and pages 2 and 3 keep its limit.
  expect(asked()).toEqual([[undefined, undefined], [6, undefined], [6, 2], [6, 3]]);
});

test('without a count the pages follow one another; one that failed is asked for again', async () => {
  const { answer, fail, rows, asked, result } = open();
  await answer('ab');
  await fail();
  expect([rows(), Boolean(result.current.error)]).toEqual(['ab', true]);
  // Not awaited: `refetch` ends only after the two answers below, so waiting for it here would
  // never finish.
  await turn(() => void result.current.refetch());
  await answer('ab');
  await answer('c', { hasNextPage: false });
  expect([rows(), result.current.error]).toEqual(['abc', undefined]);
  // Page 2 is asked for once after the refetch, although both the refetch and the hook's effect
  // want it: they share one reading.
  expect(asked()).toEqual([[undefined, undefined], [undefined, 2], [undefined, undefined], [undefined, 2]]);
});

test('a return reads one page, and the others only where that has changed', async () => {
  const { backend, answer } = open();
  await answer('ab', { totalDocs: 3 });
  await answer('abc', { hasNextPage: false });
  const again = open(backend);
  await again.answer('ab', { totalDocs: 3 });
  // Two requests from the first mount and one from the second. The same first page "ab" proves the
  // kept "abc" still good.
  expect([again.rows(), again.asked().length]).toEqual(['abc', 3]);
  await turn(() => void again.result.current.look());
  await again.answer('xa', { totalDocs: 4 });
  // The new first page "xa" goes before the kept "abc", and "a" is not repeated. The changed page
  // also starts a new reading, with the new count as limit.
  expect([again.rows(), again.asked().at(-1)]).toEqual(['xabc', [4, undefined]]);
  await again.answer('xac', { totalDocs: 3 });
  // "b" was shown only until the new reading was complete; it isn't in that, so it goes.
  expect(again.rows()).toBe('xac');
});
