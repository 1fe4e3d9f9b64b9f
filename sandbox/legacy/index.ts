/*
 * Moves an account of the earlier app into this one: its owner answers questions, then registers
 * or updates a profile, and the dependents and the plan follow. The earlier account's migration
 * field steers this. It has to be pending for a move to start and becomes completed or aborted,
 * and complete checks it so that the family and the plan come only once. Two more routes tell
 * whether a number has a telecom subscription and take it off the list.
 */
import { type Area, type Context, Refusal, route } from '../area';
import { updateUserProfile } from '../auth/profile';
import { checkNumber, register, type Registration } from '../auth/registration';
import { Answers, OnlyNumber, sameName } from '../auth/signIn';
import type { EarlierAccount, Profile } from '../auth/world';
import { begin, nextId } from '../plans/buying';
import { addDependent, type Dependent } from '../records/dependents';
import { calendarDate } from '../scalars';
import { isoNow, now, world } from '../world';

declare module '../world' {
  interface World {
    /** Numbers whose telecom bill holds a subscription to the earlier app. */
    operatorSubscriptions: string[];
  }
}

/** The account of the earlier app that is still to be moved. */
function pending(number: string) {
  const earlier = world.earlierAccounts[number];
  // An unknown number and an account that is already completed or aborted get the same refusal.
  if (earlier?.migration !== 'pending') throw new Refusal('There is nothing to migrate for this number.', 404);
  return earlier;
}

/** The family and the plan come along, once. */
function complete(earlier: EarlierAccount, number: string, user: Profile) {
  if (earlier.migration === 'completed') return;
  // Set before anything is added, so that a further call returns at the line above and doesn't add
  // the dependents twice.
  earlier.migration = 'completed';
  const { subscription, dependents } = earlier.records;
  // The earlier records name some fields differently: birthDate becomes birthdate and gender
  // becomes sex. The first name also serves as nickname, and the relationship is put in capitals.
  for (const { firstName, lastName, relationship, birthDate: birthdate, gender: sex } of dependents) {
    addDependent(number, { firstName, lastName, nickname: firstName, birthdate, sex, relationship: relationship.toUpperCase() as Dependent['relationship'] });
  }
  // The earlier subscription is matched by the plan's name. If no plan has that name, the
  // dependents still come along and no plan begins.
  const plan = world.plans.find(({ name }) => name === subscription);
  if (plan) begin(plan, { number, user }, { id: nextId(), tokenId: '', channel: 'LEGACY', isLegacy: true });
}

function submitUserRegistration(_: unknown, registration: Omit<Registration, 'pin'>, { caller }: Context) {
  // Comes before register, so that a number with nothing to migrate is refused before a profile is
  // made.
  const earlier = pending(caller.number);
  const profile = register(registration, caller);
  // The registration here carries no PIN, so the account starts as MPIN_NOT_SET.
  world.accounts[caller.number] = { status: 'MPIN_NOT_SET', verifiedAt: now(), profile };
  complete(earlier, caller.number, profile);
  return { ...profile, legacyRecords: earlier.records };
}

/** An update that comes again, since its answer got lost, ends as it did before. */
function migrationUpdateUserProfile(_: unknown, changes: Parameters<typeof updateUserProfile>[1], context: Context) {
  const done = world.earlierAccounts[context.caller.number];
  // A completed account is taken as it is. An aborted or unknown one goes through pending, which
  // refuses it.
  const earlier = done?.migration === 'completed' ? done : pending(context.caller.number);
  const profile = updateUserProfile(_, changes, context);
  // On a repeated update this returns at once; only the profile changes are applied again.
  complete(earlier, context.caller.number, context.caller.user);
  return { ...profile, legacyRecords: earlier.records };
}

function updateMigrationStatus(_: unknown, { mobileNumber, type = [] }: { mobileNumber: Registration['mobileNumber']; type?: string[] }, { caller: { number } }: Context) {
  checkNumber(mobileNumber, number);
  const earlier = pending(number);
  // Without this type the status is merely reported and stays pending. Once it is aborted, a
  // second call is refused by pending above.
  if (type.includes('velora_md')) earlier.migration = 'aborted';
  // An existing account is kept. A new one has no profile yet, which is why verifiedEmail falls
  // back to false below.
  const account = (world.accounts[number] ??= { status: 'VERIFIED_MOBILE', verifiedAt: now() });
  const times = { createdAt: isoNow(), updatedAt: isoNow() };
  const migration = [{ _id: `migration-${number}`, type: 'velora_md', status: earlier.migration, ...times }];
  return { _id: number, ...times, isArchived: false, migration, mobileNumber, status: account.status, verifiedEmail: account.profile?.verifiedEmail ?? false };
}

/** Moves accounts of the earlier app into this one. */
export const legacyAccounts: Area = {
  folder: __dirname,
  resolvers: { Mutation: { submitUserRegistration, migrationUpdateUserProfile, updateMigrationStatus } },
  beforeRegistration: ['submitUserRegistration', 'updateMigrationStatus'],
  routes: [
    route('POST /legacy/questions', Answers, ({ body: { mobileNumber, lastName, birthDate } }) => {
      const earlier = world.earlierAccounts[mobileNumber];
      const { last_name = '', birth_date } = earlier?.profile ?? {};
      // A birth date that the earlier profile lacks isn't compared, and the last name decides
      // alone. For an unknown number this is undefined, so it ends in the same refusal as a wrong
      // answer.
      const right = earlier && sameName(last_name, lastName) && (!birth_date || calendarDate(birth_date) === birthDate);
      if (!right) throw new Refusal('No account of the earlier app matches these answers.', 404);
      return { success: true, data: { legacyProfile: { data: earlier.profile }, legacyRecords: earlier.records } };
    }),
    route('POST /operator/subscription', OnlyNumber, ({ body: { mobileNumber } }) => ({
      data: { hasVasSubscription: world.operatorSubscriptions.includes(mobileNumber) },
    })),
    route('POST /operator/opt-out', OnlyNumber, ({ body: { mobileNumber } }) => {
      // A number that isn't on the list changes nothing and is answered with success as well.
      world.operatorSubscriptions = world.operatorSubscriptions.filter((number) => number !== mobileNumber);
      return { success: true };
    }),
  ],
  seed: () => ({ operatorSubscriptions: ['9175550108'] }),
};
