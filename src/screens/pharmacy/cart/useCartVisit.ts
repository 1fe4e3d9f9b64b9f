import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';

import { CartStore } from '../../../services/CartStore';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import { cart } from './cart';

/** Whoever comes to the cart begins a new order: nothing of an earlier one may stick to it. */
function beginOrder() {
  CartStore.setCartReplaceItem({ id: '', isOos: false });
  CheckoutStore.setIsAddressCheckout(false);
  CheckoutStore.detachPrescriptions();
}

/** The cart while its screen is open. Each time it comes to the front it is read anew; what waits is sent when it goes. */
export function useCartVisit(): void {
  const isFocused = useIsFocused();
  // Before it is drawn: what was known is older.
  useLayoutEffect(() => cart.begin(), []);

  useEffect(() => {
    ProductReplacementStore.clearSelectedProduct();
    if (!isFocused) return undefined;
    beginOrder();
    return cart.enter();
  }, [isFocused]);
}
