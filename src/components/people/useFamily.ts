import { useState } from 'react';

import { FETCH_USER_DATA_V2 } from '../../graphql/AccountQueries';
import { GET_USER_DEPENDENTS } from '../../graphql/DependentQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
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

type Options = {
  /** What the account's holder is called. */
  holderIs?: 'Myself' | 'Primary';
  /** Whether names show whole, as on an ID. */
  wholeNames?: boolean;
  /** Who is chosen at first, by `_id`; the holder when absent. */
  first?: string;
};

/** The account's people, and the one chosen. */
export function useFamily({ holderIs = 'Myself', wholeNames = false, first }: Options = {}) {
  const [picked, setPicked] = useState<Person>();
  /** Who was there when the form for somebody new was opened. */
  const [known, setKnown] = useState<string[]>();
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

  const people = [...(holder ? [holder] : []), ...(dependents.data?.getUserDependents ?? []).map(named)];
  const pick = (person: Person) => {
    setKnown(undefined);
    setPicked(person);
  };
  const person = picked ?? (first ? people.find(({ _id }) => _id === first) : holder);
  const added = known && people.find(({ _id }) => !known.includes(_id));
  if (added) pick(added);

  // An answer without the account is none: nobody waits for more.
  const failed = [account, dependents].find(({ error }) => error) ?? (account.data && !user ? account : undefined);

  return {
    person,
    pick,
    /** Picks whoever is added next. Before the list is known nobody can be told to be new. */
    pickAdded: () => setKnown(holder && dependents.data?.getUserDependents ? people.map(({ _id }) => _id) : undefined),
    /** More people may follow. */
    loading: dependents.loading && !dependents.data,
    people,
    failure: failed && { error: failed.error ?? 'Your profile could not be read.', refresh: (): Promise<unknown> => failed.refetch() },
    /** For whoever goes on before the account is known. */
    async whoever(): Promise<string> {
      const id = person?._id ?? first ?? (await account.refetch()).data?.fetchUserDataV2?._id;
      if (!id) throw new Error('Network error');
      return id;
    },
  };
}
