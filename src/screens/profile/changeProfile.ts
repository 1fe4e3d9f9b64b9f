import { client } from '../../services/client';
import { actChecked, Unanswered } from '../../services/failure';
import { changeKnown } from '../../services/live/changeKnown';
import { FETCH_PROFILE, type ProfileDetails } from './graphql/profileQueries';

/** Asks the backend; every page that shows the person has the answer from here. */
export const readProfile = async () => (await client.query({ query: FETCH_PROFILE, fetchPolicy: 'network-only' })).data?.fetchUserDataV2;

/** What the backend has confirmed shows on every page, also when the profile can't be read again. */
function noteProfile(changes: Partial<ProfileDetails>): void {
  changeKnown(FETCH_PROFILE, ({ fetchUserDataV2: profile }) => profile && { fetchUserDataV2: { ...profile, ...changes } });
}

/** Sends a change of the person's data. After a lost answer the profile itself tells whether `changes` are there. */
export async function changeProfile(changes: Partial<ProfileDetails>, send: () => Promise<unknown>, isThere: (profile: ProfileDetails) => boolean): Promise<void> {
  await actChecked(send, async () => {
    const profile = await readProfile();
    if (!profile) throw new Unanswered();
    return isThere(profile) || undefined;
  });
  noteProfile(changes);
}
