import type { LocalFile } from '../../../platform/files/file';
import { UpdateProfilePhoto } from '../../../graphql/AccountQueries';
import { UPDATE_USER_PROFILE } from '../../../graphql/ProfileMutation';
import { requireBirthdate } from '../../../services/birthdate';
import { client } from '../../../services/client';
import { failureKind } from '../../../services/failure';
import { storedDay } from '../../../utils/dates';
import { changeProfile, readProfile } from '../changeProfile';
import type { ProfileDetails } from '../graphql/profileQueries';
import type { ProfileValues } from './profileSchema';

const holds = (profile: ProfileDetails, { birthdate, ...texts }: ProfileValues) =>
  (Object.keys(texts) as (keyof typeof texts)[]).every((field) => (profile[field] ?? '') === texts[field]) &&
  storedDay(profile.birthdate)?.getTime() === birthdate.getTime();

/** Saves the person's data, then the photo. Both have the backend's yes when this ends. */
export async function saveProfile(userId: string, values: ProfileValues, photo?: LocalFile): Promise<void> {
  await requireBirthdate(values.birthdate, 'PRIMARY');
  const changes = { ...values, birthdate: values.birthdate.toISOString() };
  await changeProfile(
    changes,
    () => client.mutate({ mutation: UPDATE_USER_PROFILE, variables: { userId, ...changes } }),
    (profile) => holds(profile, values),
  );
  const photoFailure = photo && (await client.mutate({ mutation: UpdateProfilePhoto, variables: { photo, userId } }).then(() => null, (failure) => failure));
  await readProfile().catch(console.warn);
  if (photoFailure) throw new PhotoNotSaved(photoFailure);
}

/** The names are stored, the photo isn't, or nobody knows. Sending it again does no harm. */
export class PhotoNotSaved extends Error {
  constructor(failure: unknown) {
    const photo = failureKind(failure) === 'unanswered' ? 'The photo may not be: please save again.' : 'Only the photo could not be saved: please try again.';
    super(`Your details are saved. ${photo}`);
  }
}
