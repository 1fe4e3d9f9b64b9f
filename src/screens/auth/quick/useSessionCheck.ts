import { useEffect } from 'react';

import { toastError } from '../../../components/overlays/toast';
import { connection } from '../../../platform/connection';
import { AuthService } from '../../../services/AuthService';
import { RefreshTokenExpiredError } from '../../../services/auth/types';
import { RefreshTokenExpiredStore, ReloginStore } from '../../../stores/openStores';
import { withLoading } from '../../../utils/flow';

async function check() {
  try {
    const token = await withLoading(AuthService.refreshTokens);
    // Offline nobody can renew a session, and signing out wouldn't help.
    if (!token && (await connection.refresh())) ReloginStore.open();
  } catch (failure) {
    if (failure instanceof RefreshTokenExpiredError) RefreshTokenExpiredStore.open();
    else toastError(failure);
  }
}

/** Finds out before the MPIN is typed whether the stored session can still be renewed. */
export function useSessionCheck(): void {
  useEffect(() => void check(), []);
}
