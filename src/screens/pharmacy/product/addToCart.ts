import { failureKind } from '../../../services/failure';
import { CartStore, type ProductToAdd } from '../../../stores/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import type { ItemConsent } from '../../../utils/enumerations';
import { wait } from '../../../utils/wait';
import { lineInCart } from '../../../utils/lineInCart';
import type { Product } from '../../../graphql/ProductQueries';

const UNKNOWN = 'We couldn’t find out whether the item is in your cart. Please look there before you add it again.';

/** A connection that has just failed often fails once more. */
async function patiently<Answer>(read: () => Promise<Answer | undefined>): Promise<Answer | undefined> {
  for (const pause of [0, 1000, 3000]) {
    await wait(pause);
    const answer = await read().catch(() => undefined);
    if (answer) return answer;
  }
  return undefined;
}

/**
 * Puts the selected product into the cart and says how it went. When the answer got lost, the product itself tells
 * whether it arrived: adding it again would buy it twice.
 */
export async function addToCart(shown: Product, consentName: ItemConsent, readAgain: () => Promise<Product | undefined>): Promise<void> {
  const selected = ProductReplacementStore.store.selectedProduct as ProductToAdd;
  const before = lineInCart(shown);
  const added = await CartStore.addProduct({ ...selected, consentName });
  const now = patiently(readAgain);
  if (!(added instanceof Error)) return ProductReplacementStore.setShowSuccessAddToCart(true);

  if (failureKind(added) === 'unanswered') {
    const product = await now;
    if (product && (lineInCart(product)?.quantity ?? 0) > (before?.quantity ?? 0)) return ProductReplacementStore.setShowSuccessAddToCart(true);
    // The product tells of one line only: of another pharmacy's it may say nothing.
    const isOther = before && before.sku?.company?._id !== selected.skus?.[0]?.partner?._id;
    if (!product || isOther) CartStore.setFailedErrorMessage(UNKNOWN);
  }
  ProductReplacementStore.setShowFailedAddToCart(true);
}
