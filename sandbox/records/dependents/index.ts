/*
 * Keeps the dependents of each account and decides for whom a caller may act. The lists live in
 * the world under the holder's mobile number, and the resolvers read and replace them there.
 * Deleting moves a person to formerDependents and drops the records and saved ids kept under that
 * _id. Stored documents carry paths without an origin, which is put in front only in answers.
 */
import { randomUUID } from 'node:crypto';

import { type Area, type Context, Refusal } from '../../area';
import { checkBirthdate } from '../../auth/rules';
import type { Profile, UserDocument } from '../../auth/world';
import { isoNow, world } from '../../world';

export type Dependent = Pick<Profile, '_id' | 'externalClientId' | 'firstName' | 'middleName' | 'lastName' | 'suffix' | 'nickname' | 'birthdate' | 'sex'> & {
  relationship: 'PARENT' | 'SPOUSE' | 'CHILD' | 'SIBLING' | 'OTHERS';
  documents: UserDocument[];
};

/**
 * This adds to the type alone; the seed below has to supply both fields at run time.
 */
declare module '../../world' {
  interface World {
    /** By the mobile number of the account that holds them. */
    dependents: Record<string, Dependent[]>;
    /** Who was deleted, by `_id`: what was booked for them still names them. */
    formerDependents: Record<string, Dependent>;
  }
}

/** The address of a person's profile picture. */
export const photoOf = ({ documents }: Pick<Dependent, 'documents'>, origin: string) => {
  // Without a photo this gives undefined, which the resolvers turn into null.
  const photo = documents.find(({ name }) => name === 'profile_photo');
  return photo && origin + photo.signedUrl;
};

/** The caller, or a dependent of the caller's: the people for whom an account may act. */
export function ownPerson(userId: string, { caller: { number, user } }: Pick<Context, 'caller'>): Profile | Dependent {
  // The holder is matched by _id too, not by externalClientId. Deleted dependents are no longer in
  // the list, so they are refused like strangers.
  const person = userId === user._id ? user : (world.dependents[number] ?? []).find(({ _id }) => _id === userId);
  if (!person) throw new Refusal('This person is not in your account.', 403, 'FORBIDDEN');
  return person;
}

type Given = Omit<Dependent, '_id' | 'externalClientId' | 'documents'>;

/**
 * The seed passes fixed words, so 'lucas' becomes dependent-lucas, the key under which the seeded
 * medical records are kept.
 */
const dependent = (id: string, given: Given): Dependent => ({
  _id: `dependent-${id}`,
  externalClientId: `client-${id}`,
  documents: [],
  ...given,
});

export function addDependent(number: string, given: Given): Dependent {
  const added = dependent(randomUUID(), given);
  world.dependents[number] = [...(world.dependents[number] ?? []), added];
  return added;
}

export const dependents: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      getUserDependents: (_, __, { caller, origin }) =>
        (world.dependents[caller.number] ?? []).map((one) => ({ ...one, pictureUrl: photoOf(one, origin) ?? null })),
      fetchUserDependentDetails(_, { userId }: { userId: string }, context) {
        const person = ownPerson(userId, context);
        // Copies, since writing into the stored documents would put the origin in front again at
        // each call.
        const documents = person.documents.map((document) => ({ ...document, signedUrl: context.origin + document.signedUrl }));
        return { userType: 'DEPENDENT', ...person, documents };
      },
    },
    Mutation: {
      submitDependentRegistration(_, given: Given, { caller: { number } }) {
        // Checked before anything is stored. The registrationDate below is only in the answer and
        // isn't kept.
        const { isValid, message } = checkBirthdate(given.birthdate, 'DEPENDENT');
        if (!isValid) throw new Refusal(message);
        return { ...addDependent(number, given), registrationDate: isoNow() };
      },
      deleteUserDependent(_, { userId }: { userId: string }, { caller: { number }, origin }) {
        const family = world.dependents[number] ?? [];
        // Looks only among the dependents, where ownPerson would also accept the holder, so nobody
        // can delete themselves here.
        const leaving = family.find(({ _id }) => _id === userId);
        if (!leaving) throw new Refusal('This person is not in your account.', 403, 'FORBIDDEN');
        world.dependents[number] = family.filter((one) => one !== leaving);
        world.formerDependents[userId] = leaving;
        delete world.medicalRecords[userId];
        delete world.savedIds[userId];
        return { ...leaving, pictureUrl: photoOf(leaving, origin) ?? null };
      },
    },
  },
  seed: () => ({
    formerDependents: {},
    dependents: {
      '9175550101': [
        dependent('lucas', { firstName: 'Lucas', middleName: 'Lopez', lastName: 'Santos', nickname: 'Luke', birthdate: '2018-09-02', sex: 'M', relationship: 'CHILD' }),
        dependent('remedios', { firstName: 'Remedios', lastName: 'Lopez', nickname: 'Remy', birthdate: '1955-04-21', sex: 'F', relationship: 'PARENT' }),
      ],
      '9175550107': [
        dependent('noah', { firstName: 'Noah', lastName: 'Aquino', nickname: 'Noah', birthdate: '2021-01-15', sex: 'M', relationship: 'CHILD' }),
      ],
    },
  }),
};
