/*
 * Plays the app's side of registration, sign-in, codes, MPIN locks, token renewal and e-mail
 * verification against the sandbox. REST calls go through `post` or `call` and GraphQL through
 * `ask`; `lastCode` fetches the code just sent. `later` moves time on, so limits of minutes or
 * days are tested without waiting. Steps within a test build on each other, so their order
 * matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { sandbox, type Tokens } from '../testing';

const { call, ask, turn, lastCode, signIn, later } = sandbox();

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

type Reply = {
  success: boolean;
  code: number;
  message: string;
  data: { token: Tokens; unBlockAt: string; isLegacyUser: boolean; isMigrated: { vlrLegacy: string } };
  registration: { status: string; isLegacyUser: boolean; token: Tokens };
  loginErrorCode: string;
  retries: number;
  errorMessage: string;
};

/**
 * The REST calls carry the country code as text, whereas the registration mutation takes a number.
 */
const mobile = (number: string) => ({ mobileNumber: { countryCode: '63', number } });
/**
 * Returns the body whatever the status, so refusals are checked like successes.
 */
const post = async (path: string, body: object, token?: string) =>
  (await call<Reply>(`POST /auth/${path}`, body, token ? { authorization: `Bearer ${token}` } : {})).body;
const login = (number: string, pin: string) => post('login', { ...mobile(number), pin });

const PROFILE = 'query FetchUserDataV2 { fetchUserDataV2 { _id firstName birthdate verifiedEmail emailAddress } }';
const REGISTER = `
  mutation SubmitUserRegistrationV2(
    $firstName: String!, $lastName: String!, $nickname: String!, $birthdate: Date!, $sex: userSexEnum!, $mobileNumber: MobileNumberData!,
    $suffix: String, $emailAddress: String, $middleName: String, $pin: String!, $offersAndDeals: Boolean, $termsAndPolicy: Boolean
  ) {
    submitUserRegistrationV2(
      firstName: $firstName, lastName: $lastName, nickname: $nickname, birthdate: $birthdate, sex: $sex, mobileNumber: $mobileNumber,
      suffix: $suffix, emailAddress: $emailAddress, middleName: $middleName, pin: $pin, offersAndDeals: $offersAndDeals, termsAndPolicy: $termsAndPolicy
    ) { registrationDate }
  }`;

test('a new number registers, and is then an account that signs in with its MPIN', async () => {
  const number = '9175559999';
  // Sign-in codes go to known numbers; an unknown one has to take the registration path.
  assert.equal((await post('otp', mobile(number))).code, 404);
  assert.equal((await post('registration/otp', mobile(number))).success, true);
  const { data } = await post('registration/verify', { ...mobile(number), otp: await lastCode() });
  const token = data.token.access_token;

  // The token proves the number but there is no account yet, so it opens just the operations
  // listed in `beforeRegistration`, such as the two checks that follow.
  assert.equal((await ask(PROFILE, {}, token)).errors?.[0].extensions?.code, 'FORBIDDEN');
  // Someone born today is too young. 16:30 UTC on 6 March 1990 is already 7 March in Manila and
  // long enough ago. Maria's address is written with capitals to show that case doesn't hide a
  // duplicate.
  const checks = await ask<{ young: { isValid: boolean }; grown: { isValid: boolean }; taken: { isExisting: boolean } }>(
    `query ($young: Date!, $grown: Date!) {
      young: validateBirthdate(birthdate: $young, userType: PRIMARY) { isValid message }
      grown: validateBirthdate(birthdate: $grown, userType: PRIMARY) { isValid message }
      taken: checkEmailDuplicate(emailAddress: "Maria.Santos@example.com") { emailAddress isExisting }
    }`,
    { young: new Date().toISOString(), grown: '1990-03-06T16:30:00.000Z' },
    token,
  );
  assert.deepEqual([checks.data?.young.isValid, checks.data?.grown.isValid, checks.data?.taken.isExisting], [false, true, true]);

  // The birthdate is written month first, and the profile read below must show it as 1990-03-07.
  const form = {
    firstName: 'Rosa', lastName: 'Lim', nickname: 'Rosa', birthdate: '3-07-1990', sex: 'F', mobileNumber: { countryCode: 63, number },
    emailAddress: 'rosa@example.com', pin: '2580', offersAndDeals: false, termsAndPolicy: true,
  };
  // Maria's number with this caller's token is refused; the same form with the verified number
  // then succeeds.
  const foreign = { ...form, mobileNumber: { countryCode: 63, number: '9175550101' } };
  assert.match(String((await ask(REGISTER, foreign, token)).errors?.[0].message), /not the number/);
  assert.equal((await ask(REGISTER, form, token)).errors, undefined);

  // The token from before registration goes on working and now reaches the profile.
  const { data: profile } = await ask<{ fetchUserDataV2: Record<string, unknown> }>(PROFILE, {}, token);
  const { firstName, birthdate, verifiedEmail } = profile?.fetchUserDataV2 ?? {};
  assert.deepEqual([firstName, birthdate, verifiedEmail], ['Rosa', '1990-03-07', false]);
  assert.equal((await login(number, '2580')).success, true);
});

test('each person of the seed gets the answer that leads to the right screen', async () => {
  const cases = { '9175550101': 'COMPLETED', '9175550103': 'MPIN_NOT_SET', '9175550104': 'VERIFIED_MOBILE', '9175550107': 'COMPLETED' };
  for (const [number, status] of Object.entries(cases)) {
    await post('otp', mobile(number));
    const { registration } = await post('otp/verify', { ...mobile(number), otp: await lastCode() });
    // The number stands on both sides so that a failure shows whose case it was. Of these four,
    // Tess alone also has an account of the earlier app.
    assert.deepEqual([number, registration.status, registration.isLegacyUser], [number, status, number === '9175550107']);
  }
  // Lito has no account here, so he comes in through registration and learns there that his
  // earlier one is waiting.
  await post('registration/otp', mobile('9175550105'));
  const { data } = await post('registration/verify', { ...mobile('9175550105'), otp: await lastCode() });
  assert.deepEqual([data.isLegacyUser, data.isMigrated.vlrLegacy], [true, 'pending']);
  assert.equal((await login('9175550103', '1234')).errorMessage, 'User has not completed setup.');
});

test('codes: one in 90 seconds, three tries, five minutes, one use', async () => {
  const number = mobile('9175550101');
  await post('otp', number);
  const code = await lastCode();
  // The wait is rounded up: it reads 90 during the first second and 89 in the next, which leaves
  // room for a slow machine.
  assert.match((await post('otp', number)).message, /^Please wait (90|89) seconds/);
  assert.equal((await post('otp/email', number)).success, true, 'the other channel is open');

  // The e-mail brought a code of its own, so the tries below are measured against that one.
  const right = await lastCode();
  // A code is random and could be 000000 itself, so the wrong one is chosen to differ from it.
  const wrong = right === '000000' ? '000001' : '000000';
  for (let tries = 0; tries < 3; tries++) assert.equal((await post('otp/verify', { ...number, otp: wrong })).success, false);
  assert.equal((await post('otp/verify', { ...number, otp: right })).success, false, 'spent by three wrong tries');

  // One second more than the pause of 90 seconds.
  await later(91_000);
  assert.equal((await post('otp', number)).success, true);
  const late = await lastCode();
  assert.notEqual(late, code);
  // Well past the five minutes, and the code has had no wrong try, so age is the one reason left
  // to refuse it.
  await later(91_000 + 5 * MINUTE);
  assert.match((await post('otp/verify', { ...number, otp: late })).message, /expired/);
  await post('otp', number);
  const last = { ...number, otp: await lastCode() };
  // The first call deletes the code, so the second finds none.
  assert.deepEqual([(await post('otp/verify', last)).success, (await post('otp/verify', last)).success], [true, false]);
});

test('three wrong MPINs lock the account for 15 minutes, and a new MPIN replaces the old', async () => {
  const number = '9175550101';
  // The array awaits its calls in order, so the tries count up. The fourth MPIN is right and still
  // refused, because the lock is checked first.
  const answers = [await login(number, '0000'), await login(number, '0000'), await login(number, '0000'), await login(number, '1234')];
  assert.deepEqual(
    answers.map(({ loginErrorCode, retries }) => [loginErrorCode, retries]),
    [['INCORRECT', 2], ['INCORRECT', 1], ['TEMPORARY_LOCKED', 0], ['TEMPORARY_LOCKED', 0]],
  );
  const minutes = (Date.parse(answers[2].data.unBlockAt) - Date.now()) / MINUTE;
  // A tenth of a minute, six seconds, is allowed for the time between the answer and this check.
  assert.ok(minutes > 14.9 && minutes <= 15);
  // One second past the lock, the right MPIN works again.
  await later(15 * MINUTE + 1000);
  assert.equal((await login(number, '1234')).success, true);

  const { access_token } = await signIn(number);
  const change = { ...mobile(number), pin: '9876' };
  assert.equal((await call<Reply>('PUT /auth/mpin', change)).body.success, false, 'without a token');
  assert.equal((await call<Reply>('PUT /auth/mpin', change, { authorization: `Bearer ${access_token}` })).body.success, true);
  // The new MPIN has its own hash, so the old one no longer matches.
  assert.deepEqual([(await login(number, '1234')).success, (await login(number, '9876')).success], [false, true]);
});

test('renewal hands out a new pair, forgives a lost reply, and ends with the session', async () => {
  const first = await signIn('9175550101');
  const renew = async (refreshToken: string) => (await post('refresh', { refreshToken })).data?.token;

  // The access token has run out by now, while the refresh token issued with it still renews.
  await later(16 * MINUTE);
  assert.equal((await ask(PROFILE, {}, first.access_token)).errors?.[0].extensions?.code, 'UNAUTHENTICATED');
  const second = await renew(first.refresh_token);
  assert.equal((await ask(PROFILE, {}, second.access_token)).errors, undefined);
  // Using the old refresh token again soon gives the same new one, so an app that missed the
  // answer isn't signed out.
  assert.equal((await renew(first.refresh_token)).refresh_token, second.refresh_token, 'the reply was lost');
  // After 18 more minutes the used token is refused, while its successor still renews.
  await later(18 * MINUTE);
  assert.equal(await renew(first.refresh_token), undefined);
  assert.equal(await renew(second.access_token), undefined, 'an access token renews nothing');
  assert.ok(await renew(second.refresh_token));
  // Now the session itself is over: the refresh token fails, and so does the MPIN, whose age
  // `checkMpin` counts from `verifiedAt`.
  await later(91 * DAY);
  assert.equal(await renew(second.refresh_token), undefined);
  assert.equal((await login('9175550101', '1234')).loginErrorCode, 'PIN_EXPIRED');
});

test('a verified e-mail address is the caller\'s own, and nobody changes another one\'s profile', async () => {
  const number = '9175550102';
  const { access_token } = await signIn(number);
  // Jose's address isn't verified yet; for a verified one this query would refuse.
  await ask('query ResendVerificationEmailV2 { resendVerificationEmailV2 { _id } }', {}, access_token);
  const otp = await lastCode();
  // Jose's token with Maria's number is refused, and that costs nothing: the same code works in
  // the next call.
  assert.equal((await post('email/verify', { ...mobile('9175550101'), otp }, access_token)).success, false);
  assert.equal((await post('email/verify', { ...mobile(number), otp }, access_token)).success, true);

  const change = 'mutation UpdateUserProfile($userId: String!, $emailAddress: String) { updateUserProfile(userId: $userId, emailAddress: $emailAddress) { emailAddress } }';
  const to = (userId: string, emailAddress = 'joey@example.com') => ask(change, { userId, emailAddress }, access_token);
  // Maria's client id isn't Jose's, so `ownProfile` refuses. Both of his own ids are accepted:
  // user-jose gets as far as the duplicate check, and client-jose makes the change.
  assert.equal((await to('client-maria')).errors?.[0].extensions?.code, 'FORBIDDEN');
  assert.equal((await to('user-jose', 'maria.santos@example.com')).errors?.[0].message, 'Email already exists');
  assert.equal((await to('client-jose')).errors, undefined);
  // Reads the stored world, which shows what was kept and not just what the mutation returned.
  const { accounts } = await turn<{ accounts: Record<string, { profile: Record<string, unknown> }> }>('GET world');
  const { emailAddress, verifiedEmail } = accounts[number].profile;
  assert.deepEqual([emailAddress, verifiedEmail], ['joey@example.com', false], 'a new address must be verified again');
});
