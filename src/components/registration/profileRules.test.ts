/*
 * Covers two parts of the registration without a backend: the request that needs tokens of its
 * own, and the rules of the profile form. The first test stores the tokens of a signed-in person
 * and expects a refusal all the same. The table lays the changes of each row over one valid
 * profile, runs the resolver and compares the messages field by field, so a message too many fails
 * a row just as a missing one does.
 */
import { AuthService } from '../../services/AuthService';
import { profileResolver, type ProfileInput } from './profileRules';
import { registrationRequest } from '../../services/auth/registrationRequest';

/**
 * An unsigned token with `exp` an hour ahead, in seconds as JWTs count, so that it can't be
 * refused as expired.
 */
const jwt = `${btoa('{}')}.${btoa(JSON.stringify({ exp: Date.now() / 1000 + 3600 }))}.`;

test('without tokens of its own a registration sends nothing, whoever is signed in on the phone', async () => {
  await AuthService.saveAccessToken(jwt);
  await AuthService.saveRefreshToken(jwt);
  const fetched = jest.spyOn(globalThis, 'fetch');
  const send = jest.fn();
  await expect(registrationRequest(send)).rejects.toThrow('verify your mobile number again');
  // Both lists must be empty: the refusal has to come before `send` is called and before any
  // fetch.
  expect([send.mock.calls, fetched.mock.calls]).toEqual([[], []]);
});

const good = { firstName: 'Liza', middleName: '', lastName: 'Navarro', nickName: 'Liz', suffix: '', birthdate: new Date('1996-03-07'), sex: 'F', email: 'liza@example.com', emailConfirm: 'liza@example.com' } as const;

/**
 * 5 + 45 + 4 = 54 characters, over the limit of 50 but well formed, so only the rule about the
 * length answers.
 */
const LONG = `liza@${'a'.repeat(45)}.com`;

// A change to `email` alone also breaks the comparison with `emailConfirm`, hence two messages for
// 'liza@example'. Spaces around the address break nothing, but a capital letter does.
test.each<[Partial<ProfileInput>, Record<string, string>]>([
  [{}, {}],
  [{ email: ' liza@example.com ' }, {}],
  [{ firstName: '  ', nickName: 'Elizabethan' }, { firstName: 'First Name is required', nickName: 'Nickname must be at most 10 characters' }],
  [{ email: '', emailConfirm: '' }, { email: 'Email is required', emailConfirm: 'Confirm email address is required' }],
  [{ email: LONG, emailConfirm: LONG }, { email: 'Email must be at most 50 characters', emailConfirm: 'Confirm email must be at most 50 characters' }],
  [{ email: 'liza@example' }, { email: 'Invalid format. Please enter valid email address.', emailConfirm: 'Email address does not match. Please re-enter email.' }],
  [{ lastName: '', emailConfirm: 'lisa@example.com' }, { lastName: 'Last Name is required', emailConfirm: 'Email address does not match. Please re-enter email.' }],
  [{ emailConfirm: 'Liza@example.com' }, { emailConfirm: 'Email address does not match. Please re-enter email.' }],
  [{ sex: '', birthdate: undefined }, { sex: 'Sex is required', birthdate: 'Birthday is required' }],
])('%j breaks %j', async (changes, messages) => {
  // Without `names` in the options the resolver stops after its rules and doesn't ask whether the
  // address is taken.
  const { errors } = await profileResolver()({ ...good, ...changes }, undefined, { fields: {}, shouldUseNativeValidation: false });
  expect(Object.fromEntries(Object.entries(errors).map(([field, error]) => [field, error?.message]))).toEqual(messages);
});
