import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { useSnapshot } from 'valtio';

import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { GET_USER_DEPENDENTS, type UserDependent } from '../../graphql/DependentQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { holds } from '../../services/personChanges';
import { type AddedPerson, AddedPersonStore } from '../../stores/AddedPersonStore';
import { profilePhoto } from '../profile/MainAvatar';

export type Person = {
  _id: string;
  firstName: string | null;
  middleName?: string | null;
  lastName: string | null;
  pictureUrl?: string | null;
  relationship: string | null;
  isPrimary?: boolean;
  /** By this the holder's health records go; a dependent's go by `_id`. */
  recordsId?: string | null;
};

export const MOST_DEPENDENTS = 10;

/** `awaitsAdded`: the form for somebody new was opened, and whoever is added there is meant. */
export type Choice = { picked?: Person; awaitsAdded?: boolean };

type Options = {
  /** What the account's holder is called. */
  holderIs?: 'Myself' | 'Primary';
  /** Whether names show whole, as on an ID. */
  wholeNames?: boolean;
  /** Who is chosen at first, by `_id`; the holder when absent. */
  first?: string;
  /** Where the choice is kept, for a form that outlives its page. */
  choice?: readonly [Choice, (choice: Choice) => void];
};

/** Nobody's id is known after a save without an answer. */
const findAdded = ({ _id, firstName, lastName, birthdate }: AddedPerson, family: readonly UserDependent[]) =>
  family.find((one) => (_id ? one._id === _id : holds(one, { firstName, lastName, birthdate })));

/** The account's people, and the one chosen. */
export function useFamily({ holderIs = 'Myself', wholeNames = false, first, choice }: Options = {}) {
  const client = useApolloClient();
  const own = useState<Choice>({});
  const [{ picked, awaitsAdded }, choose] = choice ?? own;
  const { latest } = useSnapshot(AddedPersonStore.store);
  const account = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-first' });
  const dependents = useFreshQuery(GET_USER_DEPENDENTS, { fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  const user = account.data?.fetchUserDataV2;
  const named = (one: Person): Person => ({ ...one, middleName: wholeNames ? one.middleName : null });
  const holder: Person | undefined = user
    ? named({
        _id: user._id, firstName: user.firstName, middleName: user.middleName, lastName: user.lastName,
        pictureUrl: profilePhoto(account.data), relationship: holderIs, isPrimary: true, recordsId: user.externalClientId,
      })
    : undefined;

  const family = dependents.data?.getUserDependents ?? [];
  const people = [...(holder ? [holder] : []), ...family.map(named)];
  const awaited = awaitsAdded ? latest : undefined;
  const added = awaited && (findAdded(awaited, family) ?? (awaited._id ? { ...awaited, _id: awaited._id } : undefined));
  const chosen = added ? named(added) : picked;
  // Who was chosen stays so, whatever a list that is on its way says.
  const person = chosen ? (people.find(({ _id }) => _id === chosen._id) ?? chosen) : first ? people.find(({ _id }) => _id === first) : holder;

  // An answer without the account is none: nobody waits for more.
  const failed = [account, dependents].find(({ error }) => error) ?? (account.data && !user ? account : undefined);

  return {
    person,
    pick: (one: Person) => choose({ picked: one }),
    /** Picks whoever is added next. */
    pickAdded() {
      AddedPersonStore.note();
      choose({ picked: chosen, awaitsAdded: true });
    },
    /** More people may follow. */
    loading: dependents.loading && !dependents.data,
    people,
    failure: failed && { error: failed.error ?? 'Your profile could not be read.', refresh: (): Promise<unknown> => failed.refetch() },
    /** For whoever goes on before the account is known, or whether somebody was added. */
    async whoever(): Promise<string> {
      if (awaited && !added) {
        // An answer that is on its way may be older than the save.
        const { data } = await client.query({ query: GET_USER_DEPENDENTS, fetchPolicy: 'network-only' });
        const found = findAdded(awaited, data?.getUserDependents ?? []);
        if (found) return found._id;
      }
      const id = person?._id ?? first ?? (await account.refetch()).data?.fetchUserDataV2?._id;
      if (!id) throw new Error('Network error');
      return id;
    },
  };
}
