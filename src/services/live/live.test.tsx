/*
 * Plays the live hooks against a backend that answers only when told to, so that each test sets
 * the order of answers, events, failures and breaks. openOrder drives one value that is both asked
 * for and followed by a subscription; openNames drives a list that is read in several questions.
 * Each step runs through turn, which lets the cache and React settle before the next expectation.
 * The number of questions sent is checked as closely as what shows, since a hook could show the
 * right value and still ask too often or too seldom.
 */
import { gql, type TypedDocumentNode } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { InactivityStatusEnum, InactivityStore } from '../../stores/InactivityStore';
import { wait } from '../../utils/wait';
import { breaks } from './breaks';
import { testBackend } from './testBackend';
import { useFreshQuery } from './useFreshQuery';
import { useLiveValue } from './useLiveValue';
import { useWholeList } from './useWholeList';

/** Answers reach the screen out of the cache, some turns later: counted, since a busy machine may spend a longer wait on one. */
const turn = (work: () => void) =>
  act(async () => {
    work();
    for (let turns = 0; turns < 10; turns += 1) await wait(1);
  });

type Order = { order: { __typename: string; id: string; status: string } };

const ORDER: TypedDocumentNode<Order, { id: string }> = gql`query ($id: String!) { order(id: $id) { id status } }`;
const FOLLOW: TypedDocumentNode<{ orderStatus: string }, { id: string }> = gql`subscription ($id: String!) { orderStatus(id: $id) }`;

/**
 * Joins the two sources as a page would: since goes from the query to the live value, so that an
 * answer can be placed before or after a break. Without an id both get undefined and nothing is
 * asked or followed.
 */
function useOrder(id: string | undefined) {
  const { data, since, ...request } = useFreshQuery(ORDER, id ? { variables: { id }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' } : undefined);
  const status = useLiveValue(data?.order.status, { since, subscription: FOLLOW, variables: id ? { id } : undefined, read: ({ orderStatus }) => orderStatus });
  return { ...request, status };
}

function openOrder() {
  const backend = testBackend();
  const hook = renderHook(({ id }: { id?: string }) => useOrder(id), { wrapper: backend.wrapper, initialProps: { id: 'a' } });
  return {
    ...backend,
    ...hook,
    // Read through a function, because each render replaces result.current and a copy would go
    // stale.
    status: () => hook.result.current.status,
    // Answers the newest question unless given an older one, which lets a test deliver a late
    // answer.
    answer: (status: string, question = backend.last('order')) => turn(() => question.answer({ __typename: 'Order', id: question.variables.id, status })),
    tell: (status: string) => turn(() => backend.last('orderStatus').answer(status)),
    takeBreak: () => turn(breaks.over),
  };
}

test('an answer from after the break outdoes the events from before it, and no later ones', async () => {
  const { status, answer, tell, takeBreak } = openOrder();
  await answer('new');
  await tell('packed');
  await takeBreak();
  expect(status()).toBe('packed');
  // The same as before the event: it still is the truth now.
  await answer('new');
  // The cache held "new" all along, so the data is no different. What has changed is since, which
  // catchUp raises once the question after the break is answered.
  expect(status()).toBe('new');

  await takeBreak();
  // This event comes after the break but before the answer, so it is the newer word and "packed"
  // must not replace it.
  await tell('sent');
  await answer('packed');
  expect(status()).toBe('sent');
});

test('a question that hangs since before the break is asked anew, and its late answer changes nothing', async () => {
  const { of, result, answer, takeBreak } = openOrder();
  await takeBreak();
  // Two questions with the same variables are open at once. With Apollo's deduplication the second
  // would have joined the hanging first one and never gone out.
  expect(of('order')).toHaveLength(2);
  await answer('sent');
  expect(result.current).toMatchObject({ status: 'sent', loading: false });
  await answer('new', of('order')[0]);
  expect(result.current.status).toBe('sent');
});

test('what is known stays when asking anew fails, which is tried again', async () => {
  const { of, last, result, answer, takeBreak } = openOrder();
  await answer('new');
  await takeBreak();
  await turn(last('order').fail);
  expect(result.current).toMatchObject({ status: 'new', loading: false, error: undefined });
  // One question at the start, one after the break, and one more when catchUp has paused for 1000
  // ms. The usual patience of waitFor is no longer than that pause, hence the 2000.
  await waitFor(() => expect(of('order')).toHaveLength(3), { timeout: 2000 });
  await answer('sent');
  expect(result.current.status).toBe('sent');

  // A refetch by hand has a network status above setVariables, so with data on the screen loading
  // stays false.
  await turn(() => void result.current.refetch().catch(() => undefined));
  expect(result.current.loading).toBe(false);
  await turn(last('order').fail);
  expect(result.current.status).toBe('sent');
});

test('a first failure heals after the break; who asks for nothing knows nothing', async () => {
  const { last, result, rerender, answer, takeBreak } = openOrder();
  await turn(last('order').fail);
  expect(result.current.error).toBeDefined();
  await takeBreak();
  // After the failure the question goes out through client.query, and its answer reaches the page
  // by way of the cache. Once there is data, the hook reports no error.
  await answer('new');
  expect(result.current).toMatchObject({ status: 'new', error: undefined });
  rerender({ id: undefined });
  expect(result.current.status).toBeUndefined();
});

type Names = { names: { __typename: string; docs: { _id: string }[]; totalDocs: number | null } };
const NAMES: TypedDocumentNode<Names, { limit: number }> = gql`query ($limit: Int) { names(limit: $limit) { docs { _id } totalDocs } }`;

test('what an event has told of is asked for until it is answered', async () => {
  const { of, last, result, answer } = openOrder();
  await answer('new');
  // Not awaited: askAgain resolves only when its loop is over, and that needs the answers given
  // below.
  await turn(() => void result.current.askAgain());
  await turn(last('order').fail);
  // The pause of 1000 ms runs beside the failed question, so the third one follows about a second
  // after the second.
  await waitFor(() => expect(of('order')).toHaveLength(3), { timeout: 2000 });
  await answer('sent');
  expect(result.current.status).toBe('sent');
});

test('a failure holds while the next question is on its way by itself', async () => {
  const { wrapper, of, last } = testBackend();
  const { result } = renderHook(() => useFreshQuery(ORDER, { variables: { id: 'a' }, fetchPolicy: 'network-only', pollInterval: 50 }), { wrapper });
  await turn(last('order').fail);
  await waitFor(() => expect(of('order')).toHaveLength(2));
  // The second question is a poll. While it is open, the hook keeps the failure of the first in
  // its own state and doesn't report loading.
  expect(result.current).toMatchObject({ loading: false, error: expect.any(Error), partError: expect.any(Error) });
  await turn(() => last('order').answer({ __typename: 'Order', id: 'a', status: 'new' }));
  expect(result.current).toMatchObject({ data: { order: { status: 'new' } }, partError: undefined });
});

test('an answer after a failure shows, also when it is what an earlier page had read', async () => {
  const { wrapper, last } = testBackend();
  const open = () => renderHook(() => useFreshQuery(ORDER, { variables: { id: 'a' }, fetchPolicy: 'network-only' }), { wrapper });
  const answer = () => turn(() => last('order').answer({ __typename: 'Order', id: 'a', status: 'new' }));
  // The earlier page leaves "new" in the cache that both pages share.
  const earlier = open();
  await answer();
  earlier.unmount();
  const { result } = open();
  await turn(last('order').fail);
  // With network-only, the cached answer isn't used until this page has had one of its own for the
  // same variables.
  expect(result.current).toMatchObject({ data: undefined, error: expect.any(Error) });
  await turn(() => void result.current.askUnseen());
  await answer();
  // Writing "new" over "new" changes nothing in the cache. The page learns of the answer because
  // ask notes the variables as answered, which allows the cache to be read.
  expect(result.current).toMatchObject({ data: { order: { status: 'new' } }, error: undefined });
});

test('a locked app asks nothing until somebody is back', async () => {
  const { wrapper, of, last } = testBackend();
  renderHook(() => useFreshQuery(ORDER, { variables: { id: 'a' }, fetchPolicy: 'network-only', pollInterval: 20 }), { wrapper });
  InactivityStore.setStatus(InactivityStatusEnum.TIMEOUT);
  await turn(() => last('order').answer({ __typename: 'Order', id: 'a', status: 'new' }));
  // Time for several polls at 20 ms, each of which skipPollAttempt holds back.
  await turn(() => wait(100));
  expect(of('order')).toHaveLength(1);
  InactivityStore.setStatus(InactivityStatusEnum.ACTIVE);
  await waitFor(() => expect(of('order')).toHaveLength(2));
});

function openNames(inOrder?: boolean) {
  const { wrapper, of, last } = testBackend();
  const { result } = renderHook(() => useWholeList(NAMES, { variables: {}, page: ({ names }) => names, first: 2, inOrder }), { wrapper });
  return {
    of,
    last,
    result,
    // Each letter is a row: "ab" with 3 is two rows of three. Without a number the list is
    // complete, and null stands for a backend that gives no total.
    answer: (names: string, totalDocs: number | null = names.length) =>
      turn(() => last('names').answer({ __typename: 'Names', docs: [...names].map((_id) => ({ _id })), totalDocs })),
    rows: () => (result.current.docs ?? []).map(({ _id }) => _id).join(''),
  };
}

test('a whole list that has grown over a break keeps its rows until all have come; a page that fails is asked for again', async () => {
  const { of, last, result, answer, rows } = openNames();
  await answer('ab', 3);
  expect([rows(), result.current.loading]).toEqual(['', true]);
  await answer('abc');
  expect(rows()).toBe('abc');
  await turn(breaks.over);
  await answer('abc', 5);
  await answer('abcd', 5);
  expect([rows(), result.current.loading]).toEqual(['abc', false]);
  await turn(last('names').fail);
  // Two questions for the first reading, three after the break with the last one failing, and its
  // repetition make six.
  await waitFor(() => expect(of('names')).toHaveLength(6), { timeout: 2000 });
  expect([rows(), result.current.error]).toEqual(['abc', undefined]);
  await answer('abcde');
  expect(rows()).toBe('abcde');
});

test.each([
  [true, 'ab'],
  [undefined, ''],
])('of a list in the backend’s order (%s) a page shows before the next; of any list what has arrived, once a page fails', async (inOrder, shown) => {
  const { of, last, result, answer, rows } = openNames(inOrder);
  await answer('ab', 4);
  // The second answer brings the same two rows again, and they must not show twice.
  await answer('ab', 4);
  expect(rows()).toBe(shown);
  await turn(last('names').fail);
  expect(result.current).toMatchObject({ isShort: true, loading: false, error: undefined });
  expect(rows()).toBe('ab');
  await waitFor(() => expect(of('names')).toHaveLength(4), { timeout: 2000 });
  // The question after the failure is for page 2 alone: the rows "ab" are kept, and "cd" completes
  // them.
  expect(last('names').variables).toEqual({ limit: 4, page: 2 });
  await answer('cd', 4);
  expect([rows(), result.current.isShort]).toEqual(['abcd', false]);
});

test('the more questions a list takes, the longer the next reading waits', async () => {
  const { of, result, answer } = openNames();
  const read = async () => {
    // With no total given, a reading takes four questions and ends with the empty answer.
    for (const names of ['ab', 'abc', 'd', '']) await answer(names, null);
  };
  await read();
  await turn(() => result.current.hear());
  await waitFor(() => expect(of('names')).toHaveLength(5));
  await read();
  await turn(() => result.current.hear());
  await turn(() => wait(1500));
  // Two readings of four questions make eight. A ninth would mean that the third reading had begun
  // within 1500 ms.
  expect(of('names')).toHaveLength(8);
});
