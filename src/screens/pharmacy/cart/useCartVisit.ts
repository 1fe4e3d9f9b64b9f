import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { breaks } from '../../../services/live/breaks';
import { CartStore } from '../../../stores/CartStore';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import { createCart } from './createCart';

/** Whoever comes to the cart begins a new order: nothing of an earlier one may stick to it. */
function beginOrder() {
  CartStore.setCartReplaceItem({ id: '', isOos: false });
  CheckoutStore.setIsAddressCheckout(false);
  CheckoutStore.detachPrescriptions();
}

/** The cart while its screen is open. Each time it comes to the front it is read anew; what waits is sent when it goes. */
export function useCartVisit() {
  const isFocused = useIsFocused();
  const [cart] = useState(createCart);

  useEffect(() => {
    ProductReplacementStore.clearSelectedProduct();
    if (!isFocused) return undefined;
    beginOrder();
    void cart.reload();
    const stop = breaks.onOver(() => {
      void cart.settle();
      void cart.readAgain();
    });
    return () => {
      stop();
      void cart.settle();
    };
  }, [cart, isFocused]);

  return cart;
}
