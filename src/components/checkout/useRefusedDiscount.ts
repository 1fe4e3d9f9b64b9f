import { useEffect, useEffectEvent } from 'react';

import { failureKind } from '../../services/failure';
import { errorText } from '../../utils/errorText';
import { toastFailure } from '../overlays/toast';

/**
 * Takes an ID or a promo code off again that the backend refuses, and says why. `failure` is what the price question that
 * names it ended with: after a lost answer both stay, to be tried again.
 */
export function useRefusedDiscount(failure: unknown, takeOff: () => void): void {
  const check = useEffectEvent(() => {
    if (!failure || failureKind(failure) !== 'refused') return;
    toastFailure(errorText(failure), 6000);
    takeOff();
  });
  useEffect(() => check(), [failure]);
}
