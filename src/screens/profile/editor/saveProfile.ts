import type { LocalFile } from '../../../platform/files/file';
import { UpdateProfilePhoto } from '../../../graphql/AccountQueries';
import { client } from '../../../services/client';
import { failureKind, Refused } from '../../../services/failure';
import { storedDay } from '../../../utils/dates';
import { FETCH_PROFILE, type ProfileDetails, UPDATE_PROFILE } from '../graphql/profileQueries';
import { VALIDATE_BIRTHDATE } from '../../../graphql/ValidateBirthdate';
import { noteProfile } from '../useProfile';
import type { ProfileValues } from './profileSchema';

/** The backend's word on whether a person born then may hold an account. */
export async function checkBirthdate(birthdate: Date) {
  const variables = { birthdate: birthdate.toISOString(), userType: 'PRIMARY' } as const;
  const { data } = await client.query({ query: VALIDATE_BIRTHDATE, variables });
  return data?.validateBirthdate;
}

const readProfile = async () => (await client.query({ query: FETCH_PROFILE, fetchPolicy: 'network-only' })).data?.fetchUserDataV2;

const holds = (profile: ProfileDetails | null | undefined, values: ProfileValues) =>
  (['firstName', 'middleName', 'lastName', 'nickname', 'suffix', 'sex'] as const).every((field) => (profile?.[field] ?? '') === values[field]) &&
  storedDay(profile?.birthdate)?.getTime() === values.birthdate.getTime();

/** Saves the person's data, then the photo. Both have the backend's yes when this ends. */
export async function saveProfile(userId: string, values: ProfileValues, photo?: LocalFile): Promise<void> {
  const answer = await checkBirthdate(values.birthdate);
  if (!answer?.isValid) throw new BirthdateRefused(answer?.message ?? 'Birthday is required');
  try {
    await client.mutate({ mutation: UPDATE_PROFILE, variables: { userId, ...values, birthdate: values.birthdate.toISOString() } });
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

/** The backend's no to a birthday, in its own words. */
export class BirthdateRefused extends Refused {}
/** The names are stored, the photo isn't. */
export class PhotoNotSaved extends Error {}
