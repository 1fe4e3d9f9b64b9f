/*
 * Joins two queries, the account and its dependents, into one list of patients and keeps the
 * user's pick. The pick wins over the account holder, who is derived on each render and so appears
 * as soon as the account has loaded.
 */
import { useState } from 'react';

import { profilePhoto } from '../../../components/profile/MainAvatar';
import { FETCH_USER_DATA_V2 } from '../../../graphql/AccountQueries';
import { GET_USER_DEPENDENTS } from '../../../graphql/DependentQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';

export type Patient = {
  _id: string;
  firstName: string | null;
  lastName: string | null;
  pictureUrl?: string | null;
  relationship: string | null;
  isPrimary?: boolean;
};

/** The people for whom the user may consult a doctor, and the one chosen: the account holder until somebody is picked. */
export function usePatients() {
  // Stays undefined until somebody is picked, so the holder is never copied into state and follows
  // changes of the account data.
  const [picked, pick] = useState<Patient>();
  const account = useFreshQuery(FETCH_USER_DATA_V2, { fetchPolicy: 'cache-first' });
  const dependents = useFreshQuery(GET_USER_DEPENDENTS, { fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  const user = account.data?.fetchUserDataV2;
  const holder: Patient | undefined = user
    ? { _id: user._id, firstName: user.firstName, lastName: user.lastName, pictureUrl: profilePhoto(account.data), relationship: 'Myself', isPrimary: true }
    : undefined;

  // The holder comes first in the list, before the dependents. Until the account is there, the
  // list has the dependents alone. Only a failure of the dependents' query is reported here.
  return {
    patient: picked ?? holder,
    pick,
    patients: [...(holder ? [holder] : []), ...(dependents.data?.getUserDependents ?? [])],
    failure: dependents.error && { error: dependents.error, refresh: dependents.refetch },
    /** For whoever goes on before the account is known. */
    async whoever(): Promise<string> {
      // The network is asked again only when neither a pick nor a holder is at hand. If that
      // brings no user either, this throws, so the caller has to handle a rejection.
      const known = picked ?? holder ?? (await account.refetch()).data?.fetchUserDataV2;
      if (!known) throw new Error('Network error');
      return known._id;
    },
  };
}
