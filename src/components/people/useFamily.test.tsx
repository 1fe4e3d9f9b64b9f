/*
 * Checks whom `useFamily` means after somebody was added through a form. `add` calls `pickAdded`
 * before the person is noted, since `pickAdded` itself resets the note. The tests then answer the
 * dependents query by hand, with a list that has the new person or one that doesn't.
 */
import { act, renderHook } from '@testing-library/react-native';

import { testBackend } from '../../services/live/testBackend';
import { AddedPersonStore } from '../../stores/AddedPersonStore';
import { emptyUserStores } from '../../stores/userStore';
import { wait } from '../../utils/wait';
import { useFamily } from './useFamily';

/**
 * The short wait inside `act` lets promises and the renders they cause finish before anything is
 * expected.
 */
const turn = (work: () => void) =>
  act(async () => {
    work();
    await wait(10);
  });

/**
 * The note has a time in its birthdate and the list only the day, so a match without an id must
 * bridge that.
 */
const bea = { firstName: 'Bea', lastName: 'Cruz', relationship: 'CHILD', birthdate: '2020-05-01T00:00:00.000Z' };
const listed = { __typename: 'UserDependent', ...bea, _id: 'bea', middleName: null, pictureUrl: 'bea.jpg', birthdate: '2020-05-01' };
const family = [{ ...listed, _id: 'ben', firstName: 'Ben' }, listed];

// The stores outlive a test, so a note left in one would reach the next.
beforeEach(emptyUserStores);

/** The form for somebody new was opened, and `added` came of it, before the list was there. */
async function add(added?: typeof bea & { _id?: string }) {
  const { wrapper, last } = testBackend();
  const { result } = renderHook(() => useFamily(), { wrapper });
  await turn(() => result.current.pickAdded());
  await turn(() => AddedPersonStore.note(added));
  return { result, answer: (people: object[]) => turn(() => last('getUserDependents').answer(people)) };
}

test('whoever was just added is meant, before the list shows them, and whatever an older answer says', async () => {
  const { result, answer } = await add({ ...bea, _id: 'bea' });
  expect([result.current.person?.firstName, await result.current.whoever()]).toEqual(['Bea', 'bea']);
  await answer([family[0]]);
  expect(result.current.person?._id).toBe('bea');
  // The form is opened again, and left.
  await turn(() => result.current.pickAdded());
  expect(result.current.person?._id).toBe('bea');
  await turn(() => result.current.pick({ ...listed, _id: 'ben' }));
  expect(result.current.person?._id).toBe('ben');
});

test('where nobody knows whether the person was added, the list is asked before anybody goes on', async () => {
  const { result, answer } = await add(bea);
  await answer([family[0]]);
  expect(result.current.person).toBeUndefined();
  let whoever: Promise<string> | undefined;
  // Not awaited here: it settles only after the answer given next.
  await turn(() => void (whoever = result.current.whoever()));
  await answer(family);
  expect([await whoever, result.current.person?.pictureUrl]).toEqual(['bea', 'bea.jpg']);
});
