/*
 * Checks where each kind of account is led after its login code. Every case has
 * AuthService.verifyLoginOTP answer with tokens and the account's own fields, runs the function
 * that verifyCode returns, and compares the last call of resetTo.
 */
import { resetTo } from '../../../navigation/navigationRef';
import { AuthService } from '../../../services/AuthService';
import { verifyCode } from './verifyCode';

// Only resetTo is replaced; the module's other exports stay real.
jest.mock('../../../navigation/navigationRef', () => ({ ...jest.requireActual('../../../navigation/navigationRef'), resetTo: jest.fn() }));

const mobileNumber = { countryCode: '63', number: '9175550101' };
/**
 * Both fields are needed for a migration: the last case keeps isLegacyUser but has 'completed',
 * and signs in directly.
 */
const earlier = { isLegacyUser: true, isMigrated: { vlrLegacy: 'pending' } };
const signIn = ['LoginQuick'];
const migration = ['LoginMain', { name: 'Legacy', params: { screen: 'Main', params: { mobileNumber } } }];
/**
 * Which function onSuccess is cannot be known here, so only its being one is compared.
 */
const newMpin = ['LoginQuick', { name: 'Legacy', params: { screen: 'UpdateUserMPIN', params: { onSuccess: expect.any(Function) } } }];
const registration = ['LoginMain', { name: 'Registration', params: { mobileNumber } }];

it.each([
  ['a complete account', { status: 'COMPLETED' }, signIn],
  ['an account without an MPIN', { status: 'MPIN_NOT_SET' }, newMpin],
  ['a number that was only verified', { status: 'VERIFIED_MOBILE' }, registration],
  ['an account of the earlier app', { status: 'VERIFIED_MOBILE', ...earlier }, migration],
  ['a complete account with an earlier one to move', { status: 'COMPLETED', ...earlier }, migration],
  ['a complete account whose earlier one has moved', { status: 'COMPLETED', isLegacyUser: true, isMigrated: { vlrLegacy: 'completed' } }, signIn],
])('the code of %s leads on', async (_, account, route) => {
  // The mock is shared by the cases. Without this, one that navigates nowhere could pass on the
  // call left by the case before.
  jest.mocked(resetTo).mockClear();
  const reply = { token: { access_token: 'a', refresh_token: 'r' }, ...account };
  jest.spyOn(AuthService, 'verifyLoginOTP').mockResolvedValue({ success: true, registration: reply } as never);
  const goOn = await verifyCode('login', mobileNumber, '123456', jest.fn());
  // The reset of the navigation belongs to the returned function, so checking the code alone would
  // leave resetTo uncalled.
  await goOn?.();
  expect(resetTo).toHaveBeenLastCalledWith(...route);
});
