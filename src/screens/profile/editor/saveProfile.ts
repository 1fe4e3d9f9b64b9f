/*
 * Sends a person's edited details and the photo as two separate mutations, one after the other,
 * then reads the profile again. A failure of the details ends the save before the photo is
 * touched. A failure of the photo comes last, as PhotoNotSaved, so its message can rightly say
 * that the details are stored.
 */
import type { LocalFile } from '../../../platform/files/file';
import { UpdateProfilePhoto } from '../../../graphql/AccountQueries';
import { UPDATE_USER_PROFILE } from '../../../graphql/ProfileMutation';
import { requireBirthdate } from '../../../services/birthdate';
import { client } from '../../../services/client';
import { failureKind } from '../../../services/failure';
import { changesOf, type FormStart, holds, settling } from '../../../services/personChanges';
import { lighter } from '../../../utils/fileUtils';
import { changeProfile, readProfile } from '../changeProfile';
import type { ProfileValues } from './profileSchema';

/** Saves what was changed of the person's data, then the photo. Both have the backend's yes when this ends. */
export async function saveProfile(userId: string, start: FormStart, values: ProfileValues, photo?: LocalFile): Promise<void> {
  await requireBirthdate(values.birthdate, 'PRIMARY');
  // The date becomes ISO text before the comparison, and the mutation sends it in that form.
  const changes = changesOf(start, { ...values, birthdate: values.birthdate.toISOString() });
  // With nothing changed no details are sent, and a new photo still goes out.
  if (Object.keys(changes).length > 0) {
    const send = () => client.mutate({ mutation: UPDATE_USER_PROFILE, variables: { userId, ...changes } });
    await settling(start, () => changeProfile(changes, send, (profile) => holds(profile, changes)));
  }
  const sendPhoto = async (file: LocalFile) => void (await client.mutate({ mutation: UpdateProfilePhoto, variables: { photo: await lighter(file), userId } }));
  // The failure is caught as a value, so that the profile is read again before anything is thrown.
  const photoFailure = photo && (await sendPhoto(photo).catch((failure: unknown) => failure));
  await readProfile().catch(console.warn);
  if (photoFailure) throw new PhotoNotSaved(photoFailure);
}

/** The names are stored, the photo isn't, or nobody knows. Sending it again does no harm. */
export class PhotoNotSaved extends Error {
  constructor(failure: unknown) {
    // Without an answer the photo may have arrived, so the text doesn't claim that it failed.
    const photo = failureKind(failure) === 'unanswered' ? 'The photo may not be: please save again.' : 'Only the photo could not be saved: please try again.';
    super(`Your details are saved. ${photo}`);
  }
}
