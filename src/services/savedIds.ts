import { DELETE_USER_DOCUMENT, GET_USER_DOCUMENTS, type SavedId, UPLOAD_USER_DOCUMENT } from '../graphql/SavedIdQueries';
import type { UploadUserDocumentMutationVariables } from '../graphql/SavedIdQueries.generated';
import { files } from '../platform/files';
import type { LocalFile } from '../platform/files/file';
import { savedIdStore } from '../stores/savedIdStore';
import { asUpload, lighter } from '../utils/fileUtils';
import { insist } from '../utils/flow';
import type { Only } from '../utils/only';
import { accountId } from './accountId';
import { client } from './client';
import { actTillDone, failureKind, NotSent, orNotKnown, refreshPagesIfRefused, Refused, request, within } from './failure';
import { changesOf, type FormStart, settling } from './personChanges';

/** What a saved ID is known by: a person has one of each type. */
type Key = { userId: string; documentName: UploadUserDocumentMutationVariables['documentName'] };

/** The person's card of this type as the backend has it now. */
async function findSavedId({ userId, documentName }: Key): Promise<SavedId | undefined> {
  const holder = await accountId();
  const { data } = await client.query({
    query: GET_USER_DOCUMENTS,
    variables: { userId: holder, documentNames: [documentName] },
    fetchPolicy: 'network-only',
  });
  const { primary, dependents } = data?.getUserDocuments ?? {};
  const cards: SavedId[] | null | undefined = userId === holder ? primary : dependents?.filter((card) => card.userId === userId);
  return cards?.find(({ name }) => name === documentName);
}

const LONGEST_READING = 10_000;

/** Every list of saved IDs has the backend's answer before a change is over. What can't be read now is left to the list itself. */
async function readLists(): Promise<void> {
  const lists = [...client.getObservableQueries()].filter(({ queryName }) => queryName === 'GetUserDocuments');
  const read = () => Promise.all(lists.map((list) => list.refetch()));
  // Those that nobody has open are read when they open.
  client.cache.evict({ id: 'ROOT_QUERY', fieldName: 'getUserDocuments' });
  await within(LONGEST_READING, insist(read)).catch(() => savedIdStore.setRefetchIdCard(true));
}

async function drop(card: SavedId): Promise<void> {
  if (!card.name) throw new NotSent();
  const key = { userId: card.userId ?? (await accountId()), documentName: card.name };
  await actTillDone(() => client.mutate({ mutation: DELETE_USER_DOCUMENT, variables: key }), async () => !(await findSavedId(key)));
}

export async function deleteSavedId(card: SavedId): Promise<void> {
  await drop(card);
  await readLists();
}

const PATIENCE = 60_000;

/** The stored picture of a card, for a request that sends it again. */
async function storedPicture({ signedUrl, originalName }: SavedId, patience = PATIENCE): Promise<LocalFile> {
  const reply = await request(patience, signedUrl ?? '');
  const mimeType = reply.headers.get('content-type')?.split(';')[0];
  const file = asUpload({ uri: '', name: originalName || 'id.jpg', mimeType });
  // Stores that don't know what they hold call it a stream of bytes.
  const isPicture = mimeType?.startsWith('image/') || (mimeType?.endsWith('octet-stream') && file.type.startsWith('image/'));
  if (reply.status !== 200 || !isPicture) throw new Refused('The picture of this ID is not there any more.');
  return { ...file, uri: await files.keep('saved-id', await reply.arrayBuffer()) };
}

/** A card on its way. Without a picture it keeps the one that it has. */
export type SentId = Omit<UploadUserDocumentMutationVariables, 'file'> & { picture?: LocalFile };

/** A card that was sent, and the one that was there before. `replaced`: another one, which gave way to it. */
type SentCard = { sent: SentId; before?: SavedId; replaced?: SentId };

const placeOf = ({ userId, documentName }: Key) => `${userId} ${documentName}`;

const mark = (card?: SavedId) => `${card?._id} ${card?.dateSubmitted}`;

const arrived = ({ sent, before }: SentCard, now?: SavedId) =>
  now !== undefined && now.number === sent.number && now.description === sent.description && mark(now) !== mark(before);

/** The cards that a form has sent, by their owner and type: their answers may have got lost. */
export type SentIds = Map<string, SentCard>;

const textsOf = ({ number, description, dateExpiration }: SentId | SavedId) => ({
  number: number ?? '',
  description: description ?? '',
  dateExpiration: dateExpiration ?? '',
});

/** The backend takes a whole card. What wasn't changed here stays as another phone may have left it meanwhile. */
function merged(card: SentId, start: FormStart, now: SavedId): SentId {
  const { dateExpiration, ...texts } = { ...textsOf(now), ...changesOf(start, textsOf(card)) };
  return { ...card, ...texts, dateExpiration: dateExpiration || undefined };
}

const upload = (variables: Omit<SentId, 'picture'>, file: LocalFile) => client.mutate({ mutation: UPLOAD_USER_DOCUMENT, variables: { ...variables, file } });

/** All that brings a card back, as far as its picture can be had soon: the new card waits for it. */
async function copyOf(card: SavedId, key: Key): Promise<SentId> {
  const picture = await storedPicture(card, 10_000).catch(() => undefined);
  return { ...key, ...textsOf(card), dateExpiration: card.dateExpiration ?? undefined, picture };
}

async function keep(entered: SentId, sentIds: SentIds, mayReplace: boolean, start?: FormStart): Promise<boolean> {
  const before = await findSavedId(entered);
  const card = start && before ? merged(entered, start, before) : entered;
  const last = sentIds.get(placeOf(card));
  const isRepeated = JSON.stringify(card) === JSON.stringify(last?.sent);
  const isOwn = last !== undefined && arrived(last, before);
  if (isRepeated && isOwn) return true;
  // What the last press has kept may be corrected unasked.
  if (before && !isRepeated && !isOwn && !mayReplace) return false;

  const { picture, ...variables } = card;
  const file = picture ? await lighter(picture) : before && (await storedPicture(before));
  if (!file) throw refreshPagesIfRefused(new Refused('This ID is not there any more.'));
  const { userId, documentName } = card;
  const replaced = isRepeated || isOwn ? last?.replaced : before && !start && (await copyOf(before, { userId, documentName }));
  const sending = { sent: card, before, replaced: replaced || undefined };
  try {
    await upload(variables, file);
    sentIds.set(placeOf(card), sending);
  } catch (failure) {
    if (failureKind(failure) !== 'unanswered') throw refreshPagesIfRefused(failure);
    sentIds.set(placeOf(card), sending);
    if (!arrived(sending, await orNotKnown(findSavedId(card)))) throw failure;
  }
  return true;
}

/** What gave way to a card that stands in the wrong place comes back. */
async function dropEarlier(card: SentCard): Promise<void> {
  const left = await findSavedId(card.sent);
  if (!left || !arrived(card, left)) return;
  if (!card.replaced) return drop(left);
  const { picture, ...variables } = card.replaced;
  if (!picture) throw new NotSent();
  await upload(variables, picture);
}

/**
 * Keeps a card in the account; with the `start` of its form, as a change. It takes the place of the one that the person has of this type: without
 * `mayReplace` that is only told, by "taken", and nothing sent. `sentIds` is kept as long as the person may try again:
 * what an earlier try has left with another owner or type goes. Where that fails the card is saved all the same, "beside another".
 */
export async function saveId<Card extends SentId>(
  card: Only<SentId, Card>,
  sentIds: SentIds,
  mayReplace: boolean,
  start?: FormStart,
): Promise<'saved' | 'beside another' | 'taken'> {
  const send = () => keep(card, sentIds, mayReplace, start);
  if (!(await (start ? settling(start, send) : send()))) return 'taken';
  const earlier = [...sentIds].filter(([place]) => place !== placeOf(card));
  const dropped = await Promise.allSettled(earlier.map(([, one]) => dropEarlier(one)));
  await readLists();
  return dropped.every(({ status }) => status === 'fulfilled') ? 'saved' : 'beside another';
}
