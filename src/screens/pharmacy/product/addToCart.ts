import type { ProductToAdd } from '../../../services/cartLines';
import { CartStore } from '../../../stores/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import type { ItemConsent } from '../../../utils/enumerations';
import { errorText } from '../../../utils/errorText';
import { addOnce } from '../parts/addOnce';

/** Puts the selected product into the cart and says how it went. */
export async function addToCart(consentName: ItemConsent): Promise<void> {
  const selected = ProductReplacementStore.store.selectedProduct as ProductToAdd;
  const added = await addOnce({ ...selected, consentName });
  if (!(added instanceof Error)) return ProductReplacementStore.setShowSuccessAddToCart(true);
  CartStore.setFailedErrorMessage(errorText(added));
  return ProductReplacementStore.setShowFailedAddToCart(true);
}
