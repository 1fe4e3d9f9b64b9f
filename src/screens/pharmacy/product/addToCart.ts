/*
 * Sends the product saved in the replacement store to the cart and raises a flag there for success
 * or failure.
 */
import { session } from '../../../services/auth/session';
import type { ProductToAdd } from '../../../services/cartLines';
import { CartStore } from '../../../services/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import type { ItemConsent } from '../../../utils/enumerations';

/** Puts the selected product into the cart and says how it went. */
export async function addToCart(consentName: ItemConsent): Promise<void> {
  const selected = ProductReplacementStore.store.selectedProduct as ProductToAdd;
  const owner = session.id;
  const added = await CartStore.addProduct({ ...selected, consentName });
  // The account may have changed during the wait; the outcome then belongs to somebody else's cart
  // and isn't shown.
  if (owner !== session.id) return;
  if (added instanceof Error) ProductReplacementStore.setShowFailedAddToCart(true);
  else ProductReplacementStore.setShowSuccessAddToCart(true);
}
