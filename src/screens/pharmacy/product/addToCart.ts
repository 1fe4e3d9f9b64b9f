import { failureKind } from '../../../services/failure';
import { CartStore, type ProductToAdd } from '../../../stores/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import type { ItemConsent } from '../../../utils/enumerations';
import type { Product } from '../graphql/ProductQueries';
import { lineInCart } from './offers';

const UNKNOWN = 'We couldn’t find out whether the item is in your cart. Please look there before you add it again.';

/**
 * Puts the selected product into the cart and says how it went. When the answer got lost, the product itself tells
 * whether it arrived: adding it again would buy it twice.
 */
export async function addToCart(shown: Product, consentName: ItemConsent, readAgain: () => Promise<Product | undefined>): Promise<void> {
  const before = lineInCart(shown)?.quantity ?? 0;
  const added = await CartStore.addProduct({ ...(ProductReplacementStore.store.selectedProduct as ProductToAdd), consentName });
  const now = readAgain().catch(() => undefined);
  if (!(added instanceof Error)) return ProductReplacementStore.setShowSuccessAddToCart(true);

  if (failureKind(added) === 'unanswered') {
    const product = await now;
    if (product && (lineInCart(product)?.quantity ?? 0) > before) return ProductReplacementStore.setShowSuccessAddToCart(true);
    if (!product) CartStore.setFailedErrorMessage(UNKNOWN);
  }
  ProductReplacementStore.setShowFailedAddToCart(true);
}
