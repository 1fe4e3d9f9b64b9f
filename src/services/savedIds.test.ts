/*
 * Drives saveId through tries, lost answers and corrections against a mocked client. `holds` lines
 * up what successive reads of the cards find, and the calls of `mutate` show what was uploaded or
 * deleted. A `SentIds` map that is passed to several calls plays one form that is still open, so a
 * later try knows what an earlier one sent.
 */
import type { SavedId } from '../graphql/SavedIdQueries';
import { client } from './client';
import { Unanswered } from './failure';
import { formStart } from './personChanges';
import { saveId, type SentId, type SentIds } from './savedIds';

jest.mock('./client', () => ({ client: { query: jest.fn(), mutate: jest.fn(), getObservableQueries: () => [], cache: { evict: jest.fn() } } }));

const sent: SentId = { userId: 'lucas', documentName: 'pwd_id', description: 'Card', number: '1', picture: { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' } };
const card = (dateSubmitted: string, number = '1') => ({ _id: 'id', name: 'pwd_id', userId: 'lucas', description: 'Card', number, dateSubmitted }) as SavedId;
const [earlier, fresh] = [card('2026-01-01'), card('2026-02-02')];

/** What the backend has, one answer after the other. The mother has a card of the same type. */
const holds = (...answers: (SavedId | undefined)[]) => {
  // The mother's card lies in `primary` without a `userId`. A lookup for 'lucas' that took it for
  // his would find a card even after `holds(undefined)`.
  const own = { ...fresh, userId: undefined };
  const replies = answers.map((one) => ({ fetchUserDataV2: { _id: 'maria' }, getUserDocuments: { primary: [own], dependents: one ? [one] : [] } }));
  // Only a read of the cards uses up a reply; other queries learn the account holder's id and
  // leave the queue as it is.
  jest.mocked(client.query).mockImplementation((({ query }: { query: { definitions: { name?: { value: string } }[] } }) =>
    Promise.resolve({ data: query.definitions[0].name?.value === 'GetUserDocuments' ? replies.shift() : replies[0] ?? { fetchUserDataV2: { _id: 'maria' } } })) as never);
};
const loseAnswer = () => jest.mocked(client.mutate).mockRejectedValue(new Unanswered());

// The reset also clears the call counts and a lost answer set by the test before.
beforeEach(() => jest.mocked(client.mutate).mockReset().mockResolvedValue({ data: {} } as never));

it('replaces a card only when the person knows of it', async () => {
  holds(earlier);
  expect(await saveId(sent, new Map(), false)).toBe('taken');
  expect(client.mutate).not.toHaveBeenCalled();
  holds(earlier);
  expect(await saveId(sent, new Map(), true)).toBe('saved');
  holds(undefined);
  expect(await saveId(sent, new Map(), false)).toBe('saved');
  expect(client.mutate).toHaveBeenCalledTimes(2);
});

it('finds out after a lost answer whether the card is there, and sends no second one', async () => {
  loseAnswer();
  // The first answer is read before the upload, the second after its answer was lost. Number and
  // description match and the date is new, so the card counts as arrived.
  holds(earlier, fresh);
  expect(await saveId(sent, new Map(), true)).toBe('saved');
  // The same texts as before: only the date tells that it isn't the new one.
  holds(earlier, earlier);
  const lost: SentIds = new Map();
  await expect(saveId(sent, lost, true)).rejects.toThrow();
  holds(fresh);
  // The same card again, now found in place: it counts as saved without another upload, so the
  // count stays at 2.
  expect(await saveId(sent, lost, false)).toBe('saved');
  expect(client.mutate).toHaveBeenCalledTimes(2);
  // A correction of it takes its place unasked.
  jest.mocked(client.mutate).mockResolvedValue({ data: {} } as never);
  holds(fresh);
  // The card there still matches what `lost` remembers, number '1', so number '2' may replace it
  // although `mayReplace` is false.
  expect(await saveId({ ...sent, number: '2' }, lost, false)).toBe('saved');
  expect(client.mutate).toHaveBeenCalledTimes(3);
});

it.each([
  ['what had arrived with the wrong type goes', fresh, [{ userId: 'lucas', documentName: 'pwd_id' }]],
  ['a card that somebody else has saved there stays', card('2026-02-02', '7'), []],
])('after a correction of the type %s', async (_, left, deleted) => {
  const sentIds: SentIds = new Map();
  loseAnswer();
  holds(undefined, undefined);
  await expect(saveId(sent, sentIds, false)).rejects.toThrow();
  jest.mocked(client.mutate).mockReset().mockResolvedValue({ data: {} } as never);
  // The first answer is for the new type, 'sc_id'; the second is what the cleanup finds under the
  // old one. Number '7' differs from the '1' that was sent, so that card isn't deleted.
  holds(undefined, left);
  expect(await saveId({ ...sent, documentName: 'sc_id' }, sentIds, false)).toBe('saved');
  const [upload, ...others] = jest.mocked(client.mutate).mock.calls.map(([{ variables }]) => variables);
  expect([upload?.documentName, others]).toEqual(['sc_id', deleted]);
});

it('changes only what was changed in its form, and leaves what another phone has changed since', async () => {
  const start = formStart('id', earlier);
  // The form began with number '1' and leaves it so, while the backend now has '7'. The upload
  // must carry '7' along with the new description.
  holds({ ...earlier, number: '7' });
  expect(await saveId({ ...sent, description: 'Mine' }, new Map(), true, start)).toBe('saved');
  expect(jest.mocked(client.mutate).mock.lastCall?.[0].variables).toMatchObject({ description: 'Mine', number: '7' });
});

it('brings back the card that gave way to one in the wrong place', async () => {
  // The replaced card's picture is fetched before the upload. Without an image type it would be
  // refused, and there would be nothing to bring the card back with.
  const picture = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('', { headers: { 'content-type': 'image/png' } }));
  const sentIds: SentIds = new Map();
  holds({ ...earlier, number: '7', originalName: 'own.png' });
  expect(await saveId(sent, sentIds, true)).toBe('saved');
  // The wrong card is found under the old type, so the copy with number '7' is uploaded over it
  // instead of a delete.
  holds(undefined, fresh);
  expect(await saveId({ ...sent, documentName: 'sc_id' }, sentIds, false)).toBe('saved');
  expect(jest.mocked(client.mutate).mock.lastCall?.[0].variables).toMatchObject({ documentName: 'pwd_id', number: '7', file: { name: 'own.png' } });
  picture.mockRestore();
});
