import { addLine, addOldLine, askForCount, changeLine, type Find, type ProductToAdd, removeLines } from '../services/cartLines';
import type { ItemConsent } from '../utils/enumerations';
import { errorText } from '../utils/errorText';
import { LocationStore } from './LocationStore';
import { userStore } from './userStore';

const store = userStore(() => ({
  /** How many pharmacies the cart holds lines of. */
  cartItemsCount: 0,
  failedErrorMessage: '',
  /** The line that the next chosen product replaces; no id: none. */
  cartReplaceItem: { id: '', isOos: false },
}));

let counted = 0;

/** Only the answer to the latest question counts. Before the delivery place is known there is nothing to ask. */
async function updateCartItemsCount() {
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  if (longitude === null || latitude === null) return undefined;
  const mine = (counted += 1);
  const data = await askForCount({ longitude, latitude });
  if (mine === counted) store.cartItemsCount = data?.getCartV2?.totalDocs ?? 0;
  return data;
}

/** The change is made, and waits for no count: one that can't be asked leaves the old number. */
const countAgain = () => void updateCartItemsCount().catch(() => undefined);

/** The failure itself comes back, and its words wait in the store. */
async function addProduct(product: ProductToAdd) {
  store.failedErrorMessage = '';
  try {
    const added = await addLine(product);
    countAgain();
    return added;
  } catch (failure) {
    store.failedErrorMessage = errorText(failure);
    return failure as Error;
  }
}

async function addProductReorder(offer: Parameters<typeof addOldLine>[0]) {
  const added = await addOldLine(offer);
  countAgain();
  return added;
}

async function removeProduct(itemIds: string[], find?: Find) {
  const isRemoved = await removeLines(itemIds, find);
  if (isRemoved) countAgain();
  return isRemoved;
}

export const CartStore = {
  store,
  updateCartItemsCount,
  addProduct,
  addProductReorder,
  updateQuantity: (itemId: string, quantity: number, find?: Find) => changeLine(itemId, { quantity }, find),
  updateConsent: (itemId: string, { consent, quantity }: { consent: ItemConsent; quantity: number }, find?: Find) =>
    changeLine(itemId, { consent, quantity }, find),
  removeProduct,
  setFailedErrorMessage: (message: string) => void (store.failedErrorMessage = message),
  setCartReplaceItem: ({ id, isOos }: { id: string; isOos: boolean }) => void (store.cartReplaceItem = { id, isOos }),
};
