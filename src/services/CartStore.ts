import { userStore } from '../stores/userStore';
import type { ItemConsent } from '../utils/enumerations';
import { errorText } from '../utils/errorText';
import { addOnce, type Doubt } from './addOnce';
import { askForCount, changeLine, itemOf, oldItemOf, type ProductToAdd, removeLines } from './cartLines';
import { NotKnown } from './failure';

const UNKNOWN = 'We couldn’t find out whether the item is in your cart. Please look there before you add it again.';

const store = userStore(() => ({
  /** How many pharmacies the cart holds lines of. */
  cartItemsCount: 0,
  failedErrorMessage: '',
  /** The line that the next chosen product replaces; no id: none. */
  cartReplaceItem: { id: '', isOos: false },
}));

let counted = 0;

/** Only the answer to the latest question counts. */
async function updateCartItemsCount() {
  const mine = (counted += 1);
  const data = await askForCount();
  if (mine === counted) store.cartItemsCount = data?.getCartV2?.totalDocs ?? 0;
  return data;
}

/** The change is made, and waits for no count: one that can't be asked leaves the old number. */
const countAgain = () => void updateCartItemsCount().catch(() => undefined);

/** The failure itself comes back, and its words wait in the store. */
async function addProduct(product: ProductToAdd) {
  store.failedErrorMessage = '';
  try {
    return await addOnce(itemOf(product)).finally(countAgain);
  } catch (failure) {
    store.failedErrorMessage = failure instanceof NotKnown ? UNKNOWN : errorText(failure);
    return failure as Error;
  }
}

/** `doubt`: for who may try again. */
const addProductReorder = async (offer: Parameters<typeof oldItemOf>[0], doubt?: Doubt) => addOnce(oldItemOf(offer), doubt).finally(countAgain);

export const CartStore = {
  store,
  updateCartItemsCount,
  addProduct,
  addProductReorder,
  updateQuantity: (itemId: string, quantity: number) => changeLine(itemId, { quantity }),
  updateConsent: (itemId: string, { consent, quantity }: { consent: ItemConsent; quantity: number }) => changeLine(itemId, { consent, quantity }),
  removeProduct: (itemIds: string[]) => removeLines(itemIds).finally(countAgain),
  setFailedErrorMessage: (message: string) => void (store.failedErrorMessage = message),
  setCartReplaceItem: ({ id, isOos }: { id: string; isOos: boolean }) => void (store.cartReplaceItem = { id, isOos }),
};
