import { RefreshTokenExpiredStore, ReloginStore } from '../../stores/openStores';
import { refreshTokens } from './renewal';
import { credentials } from './storage';
import { RefreshTokenExpiredError } from './types';

/**
 * The session's token after one that the backend refused: it judges by its own clock, and the phone's may be wrong.
 * Where the session can't be renewed either, the person is asked to sign in again, and there is none.
 */
export async function nextToken(refused: string): Promise<string | null> {
  const stored = await credentials.getAccessToken();
  // Another request has had it renewed meanwhile.
  if (stored && stored !== refused) return stored;
  const renewed = await refreshTokens().catch((failure) => {
    if (failure instanceof RefreshTokenExpiredError) RefreshTokenExpiredStore.open();
    throw failure;
  });
  if (!renewed) ReloginStore.open();
  return renewed;
}
