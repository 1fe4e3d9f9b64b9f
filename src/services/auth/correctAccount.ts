/*
 * Compares a freshly read account with what the person has now entered and sends only the parts
 * that differ, apart from the MPIN. Profile, e-mail address, consent and MPIN are corrected one
 * after another, and a failure in one doesn't stop the next. Failures are gathered by entry and
 * raised together as one error whose message names them.
 */
import { FETCH_USER_DATA_V2, UpdateProfileEmailAddress } from '../../graphql/AccountQueries';
import { GET_USER_CONSENTS, UPDATE_USER_CONSENTS } from '../../graphql/ConsentQueries';
import { UPDATE_USER_PROFILE } from '../../graphql/ProfileMutation';
import type { Profile } from '../../stores/RegistrationStore';
import { storedDay } from '../../utils/dates';
import { errorText } from '../../utils/errorText';
import { insist } from '../../utils/flow';
import { client } from '../client';
import { hasConsent } from '../consents';
import { failureKind, NotKnown, Unanswered } from '../failure';
import { replaceMpin } from './replaceMpin';
import type { MobileNumberData } from './types';

/** The account is there, and some of it is as an earlier press sent it, or may be. */
class NotCorrected extends NotKnown {
  /**
   * The message lists every failed entry, such as "your email address, your MPIN", but quotes only
   * the first refusal, since other kinds of failure carry no reason from the backend.
   */
  constructor(failures: Record<string, unknown>) {
    const refusal = Object.values(failures).find((failure) => failureKind(failure) === 'refused');
    const why = refusal === undefined ? '' : ` ${errorText(refusal)}`;
    super();
    this.message = `You are registered, but this may still be as you first entered it: ${Object.keys(failures).join(', ')}.${why} Please try again.`;
  }
}

/**
 * Leaving out `offersAndDeals` or `mpin` skips that step; `false` for `offersAndDeals` is a real
 * choice and is compared.
 */
type Entries = { profile: Profile; offersAndDeals?: boolean; mpin?: { mobileNumber: MobileNumberData; pin: string } };

async function readAccount() {
  const { data } = await client.query({ query: FETCH_USER_DATA_V2, fetchPolicy: 'network-only' });
  // An answer without a user is treated like no answer, so no step compares against an empty
  // account.
  if (!data?.fetchUserDataV2) throw new Unanswered();
  return data.fetchUserDataV2;
}

async function correctProfile(account: Awaited<ReturnType<typeof readAccount>>, profile: Profile) {
  // The three e-mail fields are taken out so that they don't reach the profile mutation;
  // `correctEmail` sends the address.
  const { nickName: nickname, birthdate, sex, email, emailConfirm, email2, ...names } = profile;
  const texts = { ...names, nickname, sex: sex || undefined };
  // Null, undefined and empty text count as equal: a stored nickname of null against an entered ''
  // is no change.
  const isSame = Object.entries(texts).every(([field, text]) => (account[field as keyof typeof texts] ?? '') === (text ?? ''));
  if (isSame && storedDay(account.birthdate)?.getTime() === birthdate?.getTime()) return;
  // One differing field sends the whole set, not just that field.
  await client.mutate({ mutation: UPDATE_USER_PROFILE, variables: { userId: account._id, ...texts, birthdate: birthdate?.toISOString() } });
}

/**
 * This mutation identifies the user by `externalClientId`, while the profile mutation takes `_id`.
 */
async function correctEmail({ emailAddress, externalClientId }: Awaited<ReturnType<typeof readAccount>>, { email }: Profile) {
  if (emailAddress === email) return;
  await client.mutate({ mutation: UpdateProfileEmailAddress, variables: { userId: externalClientId ?? '', emailAddress: email } });
}

async function correctConsent(promotions: boolean) {
  const { data } = await client.query({ query: GET_USER_CONSENTS, fetchPolicy: 'network-only' });
  const consents = data?.getUserConsents?.consents;
  if (hasConsent(consents, 'PROMOTIONS') === promotions) return;
  // The stored personal-info consent is sent along unchanged: going from promotions true to false
  // alters only that one.
  await client.mutate({ mutation: UPDATE_USER_CONSENTS, variables: { input: { promotions, personalInfo: hasConsent(consents, 'PERSONAL_INFO') } } });
}

/**
 * Brings an account that an earlier press has made to what its holder, who is signed in by now, has entered since.
 * Nobody can read an MPIN: it is always sent.
 */
export async function correctAccount({ profile, offersAndDeals, mpin }: Entries): Promise<void> {
  const account = await insist(readAccount);
  // Each step is a function, so its request starts only when the loop reaches it. The last two are
  // async so that a skipped step still returns a promise for `catch`.
  const steps: [entry: string, correct: () => Promise<unknown>][] = [
    ['your personal information', () => insist(() => correctProfile(account, profile))],
    ['your email address', () => insist(() => correctEmail(account, profile))],
    ['your consent', async () => offersAndDeals !== undefined && insist(() => correctConsent(offersAndDeals))],
    ['your MPIN', async () => mpin && replaceMpin(mpin.mobileNumber, mpin.pin)],
  ];
  const failures: Record<string, unknown> = {};
  for (const [entry, correct] of steps) await correct().catch((failure) => (failures[entry] = failure));
  // Thrown only after every step has had its turn. On another try the account is read afresh, so
  // parts that now match are not sent again.
  if (Object.keys(failures).length > 0) throw new NotCorrected(failures);
  // Every page that shows the person follows.
  await readAccount().catch(console.warn);
}
