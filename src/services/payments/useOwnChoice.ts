import { useLayoutEffect } from 'react';

import { PaymentStore } from '../../stores/PaymentStore';

/** Gives a page its own way to pay, and a checkout below it the former one back afterwards. Before any part of it chooses. */
export function useOwnChoice(): void {
  useLayoutEffect(() => PaymentStore.openCheckout(), []);
}
