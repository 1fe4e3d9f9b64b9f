import { ADD_TO_CART, GET_CART_V2, REMOVE_TO_CART, UPDATE_CART_ITEM } from '../graphql/CartQueries';
import type { CatalogueProduct, Offer } from '../graphql/CatalogueQueries';
import { showAlert } from '../platform/alert';
import { connection } from '../platform/connection';
import type { ItemConsent } from '../utils/enumerations';
import { errorText } from '../utils/errorText';
import { client } from './client';
import { failureKind, Refused } from './failure';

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

/** As much of the cart as tells how many pharmacies it holds lines of. */
export async function askForCount(place: { longitude: number; latitude: number }) {
  const { data } = await client.query({ query: GET_CART_V2, variables: { limit: 1, ...place }, fetchPolicy: 'no-cache' });
  return data;
}

export async function addLine({ quantity, consentName, ...product }: ProductToAdd) {
  const item = {
    ...offerInput(product._id, needed(product.skus?.[0]), 'alias'),
    product: { ...productInput(product), category: needed(product.categories?.[0])._id },
    consent: consentName || null,
    quantity: parseInt(String(quantity || 1), 10),
  };
  return needed((await client.mutate({ mutation: ADD_TO_CART, variables: { item } })).data);
}

export async function addOldLine({ sku }: { sku: OfferToReorder | null }) {
  const { product, ...offer } = needed(sku);
  const item = {
    ...offerInput(needed(product)._id, offer, 'name'),
    product: productInput(needed(product)),
    consent: 'remove-item',
    quantity: 1,
  };
  return (await client.mutate({ mutation: ADD_TO_CART, variables: { item } })).data;
}

/** Finds out whether a change was made whose answer got lost. */
export type Find = () => Promise<boolean>;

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

export const changeLine = (itemId: string, item: { quantity: number; consent?: ItemConsent }, find?: Find) =>
  isDone(client.mutate({ mutation: UPDATE_CART_ITEM, variables: { itemId, item } }), find);

export const removeLines = (itemIds: string[], find?: Find) => isDone(client.mutate({ mutation: REMOVE_TO_CART, variables: { itemIds } }), find);
