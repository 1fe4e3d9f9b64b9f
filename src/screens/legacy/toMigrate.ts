import { toastFailure } from '../../components/overlays/toast';
import { resetTo } from '../../navigation/navigationRef';
import { showAlert } from '../../platform/alert';
import { isEmailTaken } from '../../services/auth/emailCheck';
import { NotVerified, registrationRequest } from '../../services/auth/registrationRequest';
import { client } from '../../services/client';
import { LegacyMigrationStore } from '../../stores/LegacyMigrationStore';
import { errorText } from '../../utils/errorText';
import { USER_ID } from './graphql/MigrationQueries';

/** Whether the number has an account here already, which takes in the earlier one. */
export const hasAccount = () => LegacyMigrationStore.store.resultResponse?.type === 'login';

/** That account. It stays out of the cache: nobody is signed in yet. */
export async function readAccount() {
  const { data } = await registrationRequest((context) => client.query({ query: USER_ID, fetchPolicy: 'no-cache', context }));
  return data?.fetchUserDataV2 ?? undefined;
}

/** Whether somebody else has the e-mail address. Whoever has an account here keeps its own. */
export async function isTaken(address: string): Promise<boolean> {
  const known = LegacyMigrationStore.store.ownEmail;
  const own = hasAccount() ? (known ?? (await readAccount().catch(() => undefined))?.emailAddress) : undefined;
  return own?.toLowerCase() !== address.toLowerCase() && isEmailTaken(address);
}

/** Says why a step failed. Where the number must be verified again, it offers the way there. */
export function tellFailure(failure: unknown): void {
  if (!(failure instanceof NotVerified)) return toastFailure(errorText(failure));
  showAlert({ title: failure.message, buttons: [{ text: 'Go back to login page', onPress: () => resetTo('LoginMain') }] });
}
