/*
 * Checks when isTaken answers by itself and when it asks the backend, with the account kept in
 * LegacyMigrationStore and both services mocked.
 */
import { isEmailTaken } from '../../services/auth/emailCheck';
import { registrationRequest } from '../../services/auth/registrationRequest';
import { LegacyMigrationStore, type VerifiedAccount } from '../../stores/LegacyMigrationStore';
import { isTaken } from './toMigrate';

// Always "taken", so a false result can only come from recognising the person's own address.
jest.mock('../../services/auth/emailCheck', () => ({ isEmailTaken: jest.fn(async () => true) }));
jest.mock('../../services/auth/registrationRequest', () => ({ registrationRequest: jest.fn() }));

test.each<[string, VerifiedAccount['type'], string | null, string | null, string, boolean]>([
  ['the address that the account has here', 'login', 'tess@example.com', null, 'Tess@example.com', false],
  ['the same, read only now', 'login', null, 'tess@example.com', 'tess@example.com', false],
  ['the earlier app’s, where the account here has none', 'login', null, null, 'old@example.com', true],
  ['any of a new account', 'register', 'left@example.com', null, 'left@example.com', true],
])('%s', async (_, type, known, read, address, asksBackend) => {
  LegacyMigrationStore.setResultResponse({ type } as VerifiedAccount);
  LegacyMigrationStore.setOwnEmail(known);
  jest.mocked(registrationRequest).mockResolvedValue({ data: { fetchUserDataV2: { _id: 'tess', emailAddress: read } } });
  // Calls add up over the rows, so the count is cleared before each one.
  jest.mocked(isEmailTaken).mockClear();
  expect(await isTaken(address)).toBe(asksBackend);
  expect(isEmailTaken).toHaveBeenCalledTimes(asksBackend ? 1 : 0);
});
