import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { AuthService } from '../../../services/AuthService';
import { RefreshTokenExpiredError } from '../../../services/auth/types';
import { RefreshTokenExpiredStore, ReloginStore } from '../../../stores/openStores';

/** Renews the session's tokens. Where there is no session any more, gives the dialog that says so. */
export async function renewSession(): Promise<(() => void) | undefined> {
  try {
    return (await AuthService.refreshTokens()) === null ? ReloginStore.open : undefined;
  } catch (failure) {
    // Without an answer the MPIN, or the next request, tries again.
    return failure instanceof RefreshTokenExpiredError ? RefreshTokenExpiredStore.open : undefined;
  }
}

/** Finds out while the MPIN is typed whether the stored session can still be renewed: once, when the pad first shows. */
export function useSessionCheck(): void {
  const checked = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (checked.current) return;
      checked.current = true;
      void renewSession().then((tellLost) => tellLost?.());
    }, []),
  );
}
