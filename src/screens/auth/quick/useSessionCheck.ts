import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { AuthService } from '../../../services/AuthService';
import { RefreshTokenExpiredError } from '../../../services/auth/types';
import { RefreshTokenExpiredStore, ReloginStore } from '../../../stores/openStores';
import { withLoading } from '../../../utils/flow';

async function check() {
  try {
    if (!(await withLoading(AuthService.refreshTokens))) ReloginStore.open();
  } catch (failure) {
    // Without an answer the MPIN, or the next request, tries again.
    if (failure instanceof RefreshTokenExpiredError) RefreshTokenExpiredStore.open();
  }
}

/** Finds out before the MPIN is typed whether the stored session can still be renewed: once, when the pad first shows. */
export function useSessionCheck(): void {
  const checked = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (checked.current) return;
      checked.current = true;
      void check();
    }, []),
  );
}
