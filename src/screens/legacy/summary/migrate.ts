import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { correctAccount } from '../../../services/auth/correctAccount';
import { makeAccount } from '../../../services/auth/makeAccount';
import { profileVariables } from '../../../services/auth/profileVariables';
import { registrationRequest } from '../../../services/auth/registrationRequest';
import { takeOverSession } from '../../../services/auth/takeOverSession';
import { client } from '../../../services/client';
import { failureKind, NotSent } from '../../../services/failure';
import { LegacyMigrationStore } from '../../../stores/LegacyMigrationStore';
import { RegistrationStore } from '../../../stores/RegistrationStore';
import { MigrationUpdateUserProfile, SUBMIT_USER_REGISTRATION } from '../graphql/MigrationQueries';
import { hasAccount, readAccount } from '../toMigrate';

/** Into the account that the number has here. Twice the same is as good as once: a lost answer is asked for again. */
async function update() {
  const variables = profileVariables(RegistrationStore.store.profile);
  const account = await readAccount();
  if (!account) throw new NotSent();
  // From here on it may have the new e-mail address.
  LegacyMigrationStore.setOwnEmail(null);
  const send = () =>
    registrationRequest((context) =>
      client.mutate({ mutation: MigrationUpdateUserProfile, variables: { userId: account._id, ...variables }, context }),
    );
  await send().catch((failure) => {
    if (failureKind(failure) !== 'unanswered') throw failure;
    return send();
  });
  return true;
}

/** Into a new account, of which there must be one. */
async function register() {
  const { profile, consent } = RegistrationStore.store;
  const { countryCode, number = '' } = LegacyMigrationStore.store.mobileNumber ?? {};
  const variables = { ...profileVariables(profile), ...consent, mobileNumber: { countryCode: Number(countryCode), number } };
  return makeAccount(() => registrationRequest((context) => client.mutate({ mutation: SUBMIT_USER_REGISTRATION, variables, context })));
}

/**
 * Moves the earlier account into this app and signs the person in. Once the backend has accepted it, another try signs
 * in and sends what was corrected since. Gives whether the number had an account here before.
 */
export async function migrate(): Promise<boolean> {
  const { doubt, profile, consent } = RegistrationStore.store;
  const isUpdating = hasAccount();
  logEventWithDefaultKey('review_profile_submit', 'submitted registration information');
  const isExact = !doubt.settled && (await (isUpdating ? update() : register()));
  doubt.settled = true;
  await takeOverSession();
  // An account that was here before keeps its own consents.
  if (!isExact) await correctAccount({ profile, offersAndDeals: isUpdating ? undefined : consent.offersAndDeals });
  RegistrationStore.reset();
  return isUpdating;
}
