/*
 * Reads and changes the profile, photo, consents and push tokens of the signed-in caller, and the
 * profiles of the caller's dependents. Changes that name a `userId` go through `ownProfile`, which
 * hands back the stored object or refuses; the rest work on `caller.user`. The resolvers write
 * straight to these objects, so a change holds without a separate save.
 */
import { randomUUID } from 'node:crypto';

import type { Context } from '../area';
import { Refusal } from '../area';
import { keepFile } from '../files';
import type { Dependent } from '../records/dependents';
import { calendarDate, type UploadedFile } from '../scalars';
import { isoNow, world } from '../world';
import { sendCode } from './otp';
import { checkBirthdate, checkEmail, isTaken } from './rules';
import type { Profile } from './world';

/** The caller by either id, or one of the caller's dependents: by `externalClientId`, a new one also by `_id`. */
function ownProfile(userId: string, { caller: { number, user } }: Context, isPhoto = false): Profile | Dependent {
  if (userId === user._id || userId === user.externalClientId) return user;
  // Dependents are looked up under the caller's own number, so another customer's dependent isn't
  // found and ends in the refusal below.
  const dependent = world.dependents[number]?.find(({ _id, externalClientId }) => userId === externalClientId || (isPhoto && userId === _id));
  if (!dependent) throw new Refusal('This profile is not yours.', 403, 'FORBIDDEN');
  return dependent;
}

type Changes = Partial<Pick<Profile, 'firstName' | 'lastName' | 'middleName' | 'nickname' | 'suffix' | 'birthdate' | 'sex' | 'emailAddress'> & Pick<Dependent, 'relationship'>>;

export function updateUserProfile(_: unknown, { userId, ...changes }: Changes & { userId: string }, context: Context) {
  // The checks come before the first write to the profile, so a refused change leaves it as it
  // was.
  const profile = ownProfile(userId, context);
  const { emailAddress, birthdate } = changes;
  if (birthdate) {
    // The converted date replaces the given one, so the value checked is also the value stored.
    changes.birthdate = calendarDate(birthdate);
    // `relationship` marks a dependent, who needn't be an adult.
    const { isValid, message } = checkBirthdate(changes.birthdate, 'relationship' in profile ? 'DEPENDENT' : 'PRIMARY');
    if (!isValid) throw new Refusal(message);
  }
  // The comparison heeds case, so the same address in other letters is checked again and loses its
  // verification.
  if ('emailAddress' in profile && emailAddress && emailAddress !== profile.emailAddress) {
    checkEmail(emailAddress);
    if (isTaken(emailAddress, context.caller.number)) throw new Refusal('Email already exists');
    profile.verifiedEmail = false;
  }
  // `userId` was split off above and so doesn't land in the profile. Fields left out of the
  // request keep their values.
  return Object.assign(profile, changes);
}

async function uploadUserProfilePhoto(_: unknown, { photo, userId }: { photo: UploadedFile; userId: string }, context: Context) {
  const profile = ownProfile(userId, context, true);
  if (!photo.type.startsWith('image/')) throw new Refusal('A profile photo must be a picture.');
  const signedUrl = await keepFile(photo);
  // The path is stored without an origin, and the `UserProfile` resolver puts one in front on
  // reading. `s3path` is the same path without its first character.
  const document = {
    _id: randomUUID(),
    name: 'profile_photo',
    originalName: photo.name,
    dateSubmitted: isoNow(),
    signedUrl,
    s3path: signedUrl.slice(1),
  };
  // An earlier photo is dropped first, so the profile lists one at most; other documents stay.
  profile.documents = [...profile.documents.filter(({ name }) => name !== 'profile_photo'), document];
  return profile;
}

function resendVerificationEmailV2(_: unknown, __: unknown, { caller: { user, number } }: Context) {
  if (!user.emailAddress) throw new Refusal('Your profile has no e-mail address.');
  if (user.verifiedEmail) throw new Refusal('Your e-mail address is verified already.');
  sendCode('email', number, 'email', user.emailAddress);
  return user;
}

const consentsOf = ({ _id, consents }: Profile) => ({
  consents: [
    { _id: `${_id}-promotions`, type: 'PROMOTIONS', description: 'Offers and deals', isActive: true, hasUsersConsent: consents.offersAndDeals },
    { _id: `${_id}-personal-info`, type: 'PERSONAL_INFO', description: 'Anonymized data', isActive: true, hasUsersConsent: consents.personalInfo ?? false },
  ],
});

function updateUserConsents(_: unknown, { input }: { input: { promotions?: boolean; personalInfo?: boolean } }, { caller: { user } }: Context) {
  // A choice left out keeps its present value. `personalInfo` may stay undefined, which
  // `consentsOf` shows as false.
  const { promotions = user.consents.offersAndDeals, personalInfo = user.consents.personalInfo } = input;
  user.consents = { ...user.consents, offersAndDeals: promotions, personalInfo };
  return consentsOf(user);
}

export const profileResolvers = {
  Query: {
    fetchUserDataV2: (_: unknown, __: unknown, { caller }: Context) => caller.user,
    fetchUserData: (_: unknown, __: unknown, { caller: { user } }: Context) => ({
      _id: user._id,
      externalIds: { client: user.externalClientName, value: user.externalClientId },
      piiData: { firstName: user.firstName, middleName: user.middleName ?? '', lastName: user.lastName },
      demographicsData: { birthdate: user.birthdate, sex: user.sex, nationality: user.nationality },
    }),
    resendVerificationEmailV2,
    getUserConsents: (_: unknown, __: unknown, { caller }: Context) => consentsOf(caller.user),
  },
  Mutation: {
    updateUserProfile,
    uploadUserProfilePhoto,
    updateUserConsents,
    saveUserNotificationToken(_: unknown, { fcmToken }: { fcmToken: string }, { caller }: Context) {
      // The token is the key: a user can have several, and a token saved again goes to the latest
      // user.
      world.pushTokens[fcmToken] = caller.user._id;
      return true;
    },
  },
  UserProfile: {
    // Works on copies; written to the stored documents, the origin would be added again at every
    // read.
    documents: ({ documents }: Profile, _: unknown, { origin }: Context) =>
      documents.map((document) => ({ ...document, signedUrl: origin + document.signedUrl })),
  },
};
