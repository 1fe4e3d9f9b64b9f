import { RegistrationStore } from '../../stores/RegistrationStore';
import { actOnce } from '../failure';
import { findRegistration } from './findRegistration';

/**
 * Makes the account of a registration or migration, once. Gives whether it holds what `send` brings: it may be there
 * since an earlier press whose answer got lost, and with that one's entries.
 */
export async function makeAccount(send: () => Promise<unknown>): Promise<boolean> {
  const { doubt, profile } = RegistrationStore.store;
  if (doubt.settled) return false;
  doubt.emails.push(profile.email);
  const mayBeThere = doubt.open;
  const isExact = await actOnce(
    doubt,
    () => send().then(() => true),
    async () => (await findRegistration()) && !mayBeThere,
  );
  doubt.settled = true;
  return isExact;
}
