import type { LocalFile } from '../../../platform/files/file';
import { UpdateProfilePhoto } from '../../../graphql/AccountQueries';
import { UPDATE_USER_PROFILE } from '../../../graphql/ProfileMutation';
import { requireBirthdate } from '../../../services/birthdate';
import { client } from '../../../services/client';
import { failureKind } from '../../../services/failure';
import { storedDay } from '../../../utils/dates';
import { FETCH_PROFILE, type ProfileDetails } from '../graphql/profileQueries';
import { noteProfile } from '../useProfile';
import type { ProfileValues } from './profileSchema';

const readProfile = async () => (await client.query({ query: FETCH_PROFILE, fetchPolicy: 'network-only' })).data?.fetchUserDataV2;

const holds = (profile: ProfileDetails | null | undefined, values: ProfileValues) =>
  (['firstName', 'middleName', 'lastName', 'nickname', 'suffix', 'sex'] as const).every((field) => (profile?.[field] ?? '') === values[field]) &&
  storedDay(profile?.birthdate)?.getTime() === values.birthdate.getTime();

/** Saves the person's data, then the photo. Both have the backend's yes when this ends. */
export async function saveProfile(userId: string, values: ProfileValues, photo?: LocalFile): Promise<void> {
  await requireBirthdate(values.birthdate, 'PRIMARY');
  try {
    await client.mutate({ mutation: UPDATE_USER_PROFILE, variables: { userId, ...values, birthdate: values.birthdate.toISOString() } });
  } catch (failure) {
    // After a lost answer the profile tells whether the changes are there.
    if (failureKind(failure) !== 'unanswered' || !holds(await readProfile().catch(() => null), values)) throw failure;
  }
  noteProfile({ ...values, birthdate: values.birthdate.toISOString() });
  const photoFailure = photo && (await client.mutate({ mutation: UpdateProfilePhoto, variables: { photo, userId } }).then(() => null, (failure) => failure));
  // Every page that shows the person reads them from here.
  await readProfile().catch(console.warn);
  if (photoFailure) throw new PhotoNotSaved();
}

/** The names are stored, the photo isn't. */
export class PhotoNotSaved extends Error {}
