/*
 * Keeps identity cards in the world under their owner's _id, and answers with each card joined to
 * its owner's record. Uploaded pictures go to keepFile, while those of the seeded cards are drawn
 * as SVG when their path is requested. Stored paths become full URLs only in an answer, with the
 * origin of the request. Uploading and deleting both put a new list in place of the owner's old
 * one and answer with the owner and the cards now held.
 */
import { randomUUID } from 'node:crypto';

import { type Area, type Context, Refusal, Reply, route } from '../area';
import { keepFile } from '../files';
import { ownPerson, photoOf } from '../records/dependents';
import type { UploadedFile } from '../scalars';
import { isoNow, world } from '../world';

/**
 * The keys are the document names that the API takes; the texts are printed as titles on the drawn
 * pictures.
 */
const types = { pwd_id: 'Person with disability', sc_id: 'Senior citizen', health_id: 'Health card', company_id: 'Employee' };

type Type = keyof typeof types;

type SavedId = {
  _id: string;
  name: Type;
  description: string;
  number: string;
  originalName: string;
  dateSubmitted: string;
  dateExpiration: string | null;
  status: 'pending' | 'approved' | 'rejected';
  /** Path on this server. */
  signedUrl: string;
};

/**
 * Extends the world's type by merging; the value itself comes from seed below.
 */
declare module '../world' {
  interface World {
    /** By the owner's _id: the account's holder or a dependent. One of a type. */
    savedIds: Record<string, SavedId[]>;
  }
}

type Asked = { userId: string; documentStatus?: string; documentNames?: Type[] };

function cardsOf({ userId, documentStatus, documentNames }: Asked, context: Context) {
  const person = ownPerson(userId, context);
  // An absent filter lets every card through, and so does an empty status. An empty list of names
  // is still a list, though, and matches no card.
  const isWanted = ({ name, status }: SavedId) => (!documentNames || documentNames.includes(name)) && (!documentStatus || documentStatus === status);
  // The card is spread after the person, so its own _id, name and the like win over the person's.
  // The fields below come last and replace the stored path: /files/x becomes files/x in s3path and
  // the origin followed by /files/x in signedUrl.
  return (world.savedIds[userId] ?? []).filter(isWanted).map((card) => ({
    relationship: 'PRIMARY',
    ...person,
    ...card,
    s3path: card.signedUrl.slice(1),
    signedUrl: context.origin + card.signedUrl,
    pictureUrl: photoOf(person, context.origin),
    // Only dependents' cards name their owner.
    userId: userId === context.caller.user._id ? null : userId,
  }));
}

function savedIds(_: unknown, asked: Asked, context: Context) {
  const { number, user } = context.caller;
  // When a dependent is asked for, the cards come under dependents and primary stays empty.
  if (asked.userId !== user._id) return { primary: [], dependents: cardsOf(asked, context) };
  const family = world.dependents[number] ?? [];
  // The holder's request also covers the family: the same filters are applied to each dependent,
  // with just the userId exchanged.
  return { primary: cardsOf(asked, context), dependents: family.flatMap(({ _id }) => cardsOf({ ...asked, userId: _id }, context)) };
}

type Upload = { file: UploadedFile; userId: string; documentName: Type; description?: string; number?: string; dateExpiration?: string };

/**
 * Makes a new list without the given type, empty for an owner who has none yet. Upload and
 * deletion share it, which keeps an owner to one card of a type.
 */
const without = (userId: string, type: Type) => (world.savedIds[userId] ?? []).filter(({ name }) => name !== type);

/**
 * Passes no filters on, so the answer to a change holds all of the owner's cards.
 */
const owner = (userId: string, context: Context) => ({ ...ownPerson(userId, context), documents: cardsOf({ userId }, context) });

async function upload(_: unknown, { file, userId, documentName, description = '', number = '', dateExpiration = '' }: Upload, context: Context) {
  // The result isn't needed here. The call stands before keepFile, as does the check of the type,
  // so that a refusal leaves no file behind.
  ownPerson(userId, context);
  if (!file.type.startsWith('image/')) throw new Refusal('Please send a picture of your ID.');
  // A new card starts as pending, and an empty expiry date is stored as null.
  const card: SavedId = {
    _id: randomUUID(),
    name: documentName,
    description,
    number,
    originalName: file.name,
    dateSubmitted: isoNow(),
    dateExpiration: dateExpiration || null,
    status: 'pending',
    signedUrl: await keepFile(file),
  };
  // The list is read only after the file has been kept, so a card that was saved during that wait
  // isn't lost. An earlier card of the same type gives way, and the new one goes to the end.
  world.savedIds[userId] = [...without(userId, documentName), card];
  return owner(userId, context);
}

/**
 * The file name in the path is the card's id, as in /saved-ids/maria-pwd.svg, and the route below
 * finds the card by it.
 */
const seeded = (id: string, name: Type, description: string, number: string, status: SavedId['status'] = 'approved', dateExpiration: string | null = null): SavedId => ({
  _id: id, name, description, number, status, dateExpiration,
  originalName: `${id}.svg`,
  dateSubmitted: '2026-01-12T03:00:00.000Z',
  signedUrl: `/saved-ids/${id}.svg`,
});

const tints: Record<Type, string> = { pwd_id: '#DCEBFF', sc_id: '#FFE9CF', health_id: '#DDF3E4', company_id: '#E9E4FB' };

const drawing = ({ name, number, description }: SavedId) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 200" font-family="sans-serif" fill="#293845">
<rect width="320" height="200" rx="14" fill="${tints[name]}"/><rect x="20" y="64" width="76" height="96" rx="8" fill="#fff"/>
<circle cx="58" cy="98" r="17" fill="#A8AEC1"/><path d="M30 152a28 26 0 0 1 56 0z" fill="#A8AEC1"/>
<text x="20" y="36" font-size="17" font-weight="bold">${types[name]}</text><text x="112" y="90" font-size="14">${description}</text><text x="112" y="116" font-size="14">${number}</text></svg>`;

export const savedIdCards: Area = {
  folder: __dirname,
  resolvers: {
    Query: { getUserDocuments: savedIds },
    Mutation: {
      uploadUserDocument: upload,
      deleteUserDocument(_, { userId, documentName }: { userId: string; documentName: Type }, context) {
        ownPerson(userId, context);
        // Deleting a type that the owner doesn't have leaves the other cards as they are and is no
        // error.
        world.savedIds[userId] = without(userId, documentName);
        return owner(userId, context);
      },
    },
  },
  routes: [
    route('GET /saved-ids/:file', undefined, ({ params }) => {
      // The slash makes the whole file name count: pwd.svg doesn't find maria-pwd.svg.
      const card = Object.values(world.savedIds).flat().find(({ signedUrl }) => signedUrl.endsWith(`/${params.file}`));
      return card ? new Reply(drawing(card), 'image/svg+xml') : new Reply('No such picture', 'text/plain', 404);
    }),
  ],
  seed: () => ({
    savedIds: {
      'user-maria': [
        seeded('maria-pwd', 'pwd_id', 'My PWD ID', '13-7404-000-0001234'),
        seeded('maria-company', 'company_id', 'Work', 'E-20417', 'approved', '2027-12-31'),
      ],
      'dependent-remedios': [seeded('remedios-senior', 'sc_id', 'Mama’s senior ID', 'QC-118204', 'pending')],
    },
  }),
};
