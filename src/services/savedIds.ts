import { FETCH_USER_DATA_V2 } from '../graphql/AccountQueries';
import { DELETE_USER_DOCUMENT, GET_USER_DOCUMENTS, type SavedId, UPLOAD_USER_DOCUMENT } from '../graphql/SavedIdQueries';
import type { UploadUserDocumentMutationVariables } from '../graphql/SavedIdQueries.generated';
import { files } from '../platform/files';
import type { LocalFile } from '../platform/files/file';
import { asUpload, lighter } from '../utils/fileUtils';
import type { Only } from '../utils/only';
import { client } from './client';
import { actChecked, failureKind, lookAnew, NotSent, orNotKnown, Refused, request } from './failure';

/** What a saved ID is known by: a person has one of each type. */
type Key = { userId: string; documentName: UploadUserDocumentMutationVariables['documentName'] };

async function holderId(): Promise<string> {
  const { data } = await client.query({ query: FETCH_USER_DATA_V2 });
  if (!data?.fetchUserDataV2) throw new NotSent();
  return data.fetchUserDataV2._id;
}

/** The person's card of this type as the backend has it now. */
async function findSavedId({ userId, documentName }: Key): Promise<SavedId | undefined> {
  const holder = await holderId();
  const { data } = await client.query({
    query: GET_USER_DOCUMENTS,
    variables: { userId: holder, documentNames: [documentName] },
    fetchPolicy: 'network-only',
  });
  const { primary, dependents } = data?.getUserDocuments ?? {};
  const cards: SavedId[] | null | undefined = userId === holder ? primary : dependents?.filter((card) => card.userId === userId);
  return cards?.find(({ name }) => name === documentName);
}

export async function deleteSavedId(card: SavedId): Promise<void> {
  if (!card.name) throw new NotSent();
  const key = { userId: card.userId ?? (await holderId()), documentName: card.name };
  const isGone = async () => !(await findSavedId(key)) || undefined;
  await actChecked<unknown>(() => client.mutate({ mutation: DELETE_USER_DOCUMENT, variables: key }), isGone);
}

const PATIENCE = 60_000;

/** The stored picture of a card, for a request that sends it again. */
async function storedPicture({ signedUrl, originalName }: SavedId): Promise<LocalFile> {
  const reply = await request(PATIENCE, signedUrl ?? '');
  const mimeType = reply.headers.get('content-type')?.split(';')[0];
  const file = asUpload({ uri: '', name: originalName || 'id.jpg', mimeType });
  // Stores that don't know what they hold call it a stream of bytes.
  const isPicture = mimeType?.startsWith('image/') || (mimeType?.endsWith('octet-stream') && file.type.startsWith('image/'));
  if (reply.status !== 200 || !isPicture) throw new Refused('The picture of this ID is not there any more.');
  return { ...file, uri: await files.keep('saved-id', await reply.arrayBuffer()) };
}

/** A card on its way. Without a picture it keeps the one that it has. */
export type SentId = Omit<UploadUserDocumentMutationVariables, 'file'> & { picture?: LocalFile };

/** A card that was sent, and the one that it was to replace. */
type SentCard = { sent: SentId; before?: SavedId };

const placeOf = ({ userId, documentName }: Key) => `${userId} ${documentName}`;

const mark = (card?: SavedId) => `${card?._id} ${card?.dateSubmitted}`;

const arrived = ({ sent, before }: SentCard, now?: SavedId) =>
  now !== undefined && now.number === sent.number && now.description === sent.description && mark(now) !== mark(before);

/** The cards that a form has sent, by their owner and type: their answers may have got lost. */
export type SentIds = Map<string, SentCard>;

async function keep(card: SentId, sentIds: SentIds, mayReplace: boolean): Promise<boolean> {
  const before = await findSavedId(card);
  const last = sentIds.get(placeOf(card));
  const isRepeated = JSON.stringify(card) === JSON.stringify(last?.sent);
  const isOwn = last !== undefined && arrived(last, before);
  if (isRepeated && isOwn) return true;
  // What the last press has kept may be corrected unasked.
  if (before && !isRepeated && !isOwn && !mayReplace) return false;

  const { picture, ...variables } = card;
  const file = picture ? await lighter(picture) : before && (await storedPicture(before));
  if (!file) throw lookAnew(new Refused('This ID is not there any more.'));
  const sending = { sent: card, before };
  try {
    await client.mutate({ mutation: UPLOAD_USER_DOCUMENT, variables: { ...variables, file } });
    sentIds.set(placeOf(card), sending);
  } catch (failure) {
    if (failureKind(failure) !== 'unanswered') throw lookAnew(failure);
    sentIds.set(placeOf(card), sending);
    if (!arrived(sending, await orNotKnown(findSavedId(card)))) throw failure;
  }
  return true;
}

async function dropEarlier(card: SentCard): Promise<void> {
  const left = await findSavedId(card.sent);
  if (left && arrived(card, left)) await deleteSavedId(left);
}

/**
 * Keeps a card in the account. It takes the place of the one that the person has of this type: without
 * `mayReplace` that is only told, by "taken", and nothing sent. `sentIds` is kept as long as the person may try again:
 * what an earlier try has left with another owner or type goes. Where that fails the card is saved all the same, "beside another".
 */
export async function saveId<Card extends SentId>(
  card: Only<SentId, Card>,
  sentIds: SentIds,
  mayReplace: boolean,
): Promise<'saved' | 'beside another' | 'taken'> {
  if (!(await keep(card, sentIds, mayReplace))) return 'taken';
  const earlier = [...sentIds].filter(([place]) => place !== placeOf(card));
  const dropped = await Promise.allSettled(earlier.map(([, one]) => dropEarlier(one)));
  return dropped.every(({ status }) => status === 'fulfilled') ? 'saved' : 'beside another';
}
