import { ADD_TO_CART, GET_CART_V2, REMOVE_TO_CART, UPDATE_CART_ITEM } from '../graphql/CartQueries';
import type { CatalogueProduct, Offer } from '../graphql/CatalogueQueries';
import { showAlert } from '../platform/alert';
import { connection } from '../platform/connection';
import { client } from '../services/client';
import { failureKind, Refused } from '../services/failure';
import type { ItemConsent } from '../utils/enumerations';
import { errorText } from '../utils/errorText';
import { LocationStore } from './LocationStore';
import { userStore } from './userStore';

type Pictured = { images: { key: string | null; signedUrl: string | null }[] | null };
type Product = Pick<CatalogueProduct, '_id' | 'productName' | 'productCode' | 'packStrength' | 'medicineType'> & Pictured;

/** A product of the catalogue; its first offer is the one that is bought. */
export type ProductToAdd = Product & {
  categories: { _id: string }[] | null;
  skus: Offer[] | null;
  /** One when absent or empty. */
  quantity?: number | string;
  consentName?: ItemConsent;
};

/** An offer of an old order as it stands now. */
type OfferToReorder = Pick<Offer, '_id' | 'skuCode' | 'skuPrice' | 'partner' | 'storesWhereAvailable'> & { product: Product | null };

const store = userStore(() => ({
  /** How many pharmacies the cart holds lines of. */
  cartItemsCount: 0,
  failedErrorMessage: '',
  /** The line that the next chosen product replaces; no id: none. */
  cartReplaceItem: { id: '', isOos: false },
}));

function needed<Part>(part: Part | null | undefined): Part {
  if (part == null) throw new Refused('This product can’t be ordered right now.');
  return part;
}

function productInput({ _id, productName, packStrength, medicineType, images, productCode }: Product) {
  return { _id, name: productName, packStrength, medicineType, image: { key: needed(images?.[0]).key }, productCode };
}

/** What a line says of its offer. Stores go by their `name` or by their `alias`. */
function offerInput(productId: string, offer: Omit<Offer, 'product' | 'tags' | 'context' | 'isOutOfStock' | 'isAvailableInYourArea'>, storeName: 'name' | 'alias') {
  const partner = needed(offer.partner);
  const company = { _id: partner._id, name: partner.alias, logo: { key: needed(partner.logo).key } };
  const stores = needed(offer.storesWhereAvailable);
  const first = needed(stores[0]);
  return {
    sku: { _id: offer._id, skuCode: offer.skuCode, skuPrice: offer.skuPrice, productId, partnerId: partner._id, company },
    store: { _id: first._id, name: first.alias, company },
    storesWhereAvailable: stores.map((one) => ({ _id: one._id, name: one[storeName], company: { _id: partner._id, name: partner.alias } })),
  };
}

let counted = 0;

/** Only the answer to the latest question counts. Before the delivery place is known there is nothing to ask. */
async function updateCartItemsCount() {
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  if (longitude === null || latitude === null) return undefined;
  const mine = (counted += 1);
  const { data } = await client.query({ query: GET_CART_V2, variables: { limit: 1, longitude, latitude }, fetchPolicy: 'no-cache' });
  if (mine === counted) store.cartItemsCount = data?.getCartV2?.totalDocs ?? 0;
  return data;
}

/** The change is made: a count that can't be asked leaves the old number. */
const countAgain = () => updateCartItemsCount().catch(() => undefined);

/** The failure itself comes back, and its words wait in the store. */
async function addProduct({ quantity, consentName, ...product }: ProductToAdd) {
  store.failedErrorMessage = '';
  try {
    const item = {
      ...offerInput(product._id, needed(product.skus?.[0]), 'alias'),
      product: { ...productInput(product), category: needed(product.categories?.[0])._id },
      consent: consentName || null,
      quantity: parseInt(String(quantity || 1), 10),
    };
    const { data } = await client.mutate({ mutation: ADD_TO_CART, variables: { item } });
    await countAgain();
    return needed(data);
  } catch (failure) {
    store.failedErrorMessage = errorText(failure);
    return failure as Error;
  }
}

async function addProductReorder({ sku }: { sku: OfferToReorder | null }) {
  const { product, ...offer } = needed(sku);
  const item = {
    ...offerInput(needed(product)._id, offer, 'name'),
    product: productInput(needed(product)),
    consent: 'remove-item',
    quantity: 1,
  };
  const { data } = await client.mutate({ mutation: ADD_TO_CART, variables: { item } });
  await countAgain();
  return data;
}

/** Finds out whether a change was made whose answer got lost. */
type Find = () => Promise<boolean>;

/** Whether a change was made. If not, the person has been told why. */
async function isDone(change: Promise<unknown>, find: Find = async () => false): Promise<boolean> {
  try {
    await change;
    return true;
  } catch (failure) {
    if (failureKind(failure) === 'unanswered' && (await find())) return true;
    // A lost connection tells of itself.
    if (connection.isOnline()) showAlert({ title: errorText(failure) });
    return false;
  }
}

const update = (itemId: string, item: { quantity: number; consent?: ItemConsent }, find?: Find) =>
  isDone(client.mutate({ mutation: UPDATE_CART_ITEM, variables: { itemId, item } }), find);

async function removeProduct(itemIds: string[], find?: Find) {
  const isRemoved = await isDone(client.mutate({ mutation: REMOVE_TO_CART, variables: { itemIds } }), find);
  if (isRemoved) await countAgain();
  return isRemoved;
}

export const CartStore = {
  store,
  updateCartItemsCount,
  addProduct,
  addProductReorder,
  updateQuantity: (itemId: string, quantity: number, find?: Find) => update(itemId, { quantity }, find),
  updateConsent: (itemId: string, { consent, quantity }: { consent: ItemConsent; quantity: number }, find?: Find) =>
    update(itemId, { consent, quantity }, find),
  removeProduct,
  setFailedErrorMessage: (message: string) => void (store.failedErrorMessage = message),
  setCartReplaceItem: ({ id, isOos }: { id: string; isOos: boolean }) => void (store.cartReplaceItem = { id, isOos }),
};
