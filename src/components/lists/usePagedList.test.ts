/*
 * Drives usePagedList through a `load` that never answers by itself: each call is recorded as a
 * question, and the test settles it when it likes. That lets a test look at the state between
 * asking and answering, and answer late or out of order. The `asked` text holds the list, the page
 * and the offset, so it shows both which page was wanted and how many rows counted as present.
 */
import { act, renderHook } from '@testing-library/react-native';

import { breaks } from '../../services/live/breaks';
import { usePagedList } from './usePagedList';

type Question = { asked: string; answer: (rows: string, hasNextPage?: boolean) => Promise<void>; fail: () => Promise<void> };

/**
 * Mounts the hook, whose effect asks for page 1 at once, so `last()` has a question right away.
 */
function open(of = 'tea') {
  const questions: Question[] = [];
  const hook = renderHook(
    (props: { of: string }) =>
      usePagedList({
        ...props,
        keyOf: (row: string) => row,
        // A dash is a row that arrives but is filtered out.
        isListed: (row) => row !== '-',
        load: (page, offset) =>
          new Promise<{ docs: string[]; hasNextPage?: boolean }>((resolve, reject) => {
            questions.push({
              asked: `${props.of} ${page} after ${offset}`,
              // Each character is one row, and '' is an empty page, which ends the list. Without
              // `hasNextPage` the list goes on as long as a page brings new keys.
              answer: (rows, hasNextPage) => act(async () => resolve({ docs: [...rows], hasNextPage })),
              fail: () => act(async () => reject(new Error('No connection'))),
            });
          }),
      }),
    { initialProps: { of } },
  );
  const list = () => hook.result.current;
  // `last()` looks up the newest question at each call, so an older one must be kept before
  // another is asked.
  return { ...hook, list, rows: () => list().data?.join(''), more: () => act(async () => list().onEndReached()), last: () => questions.at(-1)!, questions };
}

test('pages follow one another; rows that moved on come once; the end is asked for once', async () => {
  const { list, rows, more, last, questions } = open();
  expect(list().loading).toBe(true);
  await last().answer('abc');
  await more();
  // Returns early, as `loadingMore` is already set.
  await more();
  expect(list().loadingMore).toBe(true);
  // A new row on top has pushed "c" to the second page.
  await last().answer('cde');
  expect(rows()).toBe('abcde');
  await more();
  await last().answer('');
  await more();
  expect(questions.map(({ asked }) => asked)).toEqual(['tea 1 after 0', 'tea 2 after 3', 'tea 3 after 5']);
});

test('a page of rows that are known already leads on to the next one', async () => {
  const { rows, more, last } = open();
  await last().answer('abc', true);
  await more();
  // Without the `true`, a page with no new key would end the list here; with it, page 3 is asked
  // for without another `more()`.
  await last().answer('abc', true);
  await last().answer('de', false);
  expect(rows()).toBe('abcde');
});

test('a page of nothing that belongs into the list leads on to the next one', async () => {
  const { rows, last } = open();
  // The dash counts as a new key, so the list hasn't ended, but nothing is listed and page 2
  // follows.
  await last().answer('-');
  await last().answer('a-b');
  expect(rows()).toBe('ab');
});

test('a page that failed is asked for again; what was there stays', async () => {
  const { list, rows, more, last } = open();
  await last().fail();
  expect(list()).toMatchObject({ loading: false, error: new Error('No connection') });
  // `void` keeps act from waiting for a refresh that only the next line answers.
  await act(async () => void list().refresh());
  await last().answer('abc');
  await more();
  await last().fail();
  expect([rows(), list().error]).toEqual(['abc', new Error('No connection')]);
  await more();
  expect(last().asked).toBe('tea 2 after 3');
  await last().answer('de');
  expect([rows(), list().error]).toEqual(['abcde', undefined]);
});

test('a refreshed or another list has no use for a late page', async () => {
  const { rows, more, last, list, rerender, questions } = open();
  await last().answer('abc');
  await more();
  const late = last();
  await act(async () => void list().refresh());
  await last().answer('xyz');
  // The refresh has replaced the latest question, so this answer is dropped.
  await late.answer('def');
  expect(rows()).toBe('xyz');

  await more();
  rerender({ of: 'milk' });
  expect(rows()).toBeUndefined();
  // The second to last question is still tea's page 2; milk's page 1 came after it.
  await questions.at(-2)!.answer('uvw');
  await last().answer('m');
  expect([rows(), last().asked]).toEqual(['m', 'milk 1 after 0']);
});

test('what failed without a connection is there once the line is back', async () => {
  const { list, rows, more, last } = open();
  await last().fail();
  act(() => breaks.over());
  // The new attempt leaves the state alone until it succeeds.
  expect(list().error).toBeTruthy();
  await last().answer('abc');
  expect([rows(), list().error]).toEqual(['abc', undefined]);
  await more();
  await last().fail();
  act(() => breaks.over());
  expect(last().asked).toBe('tea 2 after 3');
  await last().answer('de');
  expect([rows(), list().error]).toEqual(['abcde', undefined]);
});
