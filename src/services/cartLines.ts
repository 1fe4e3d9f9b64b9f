import { type CartLine, GET_CART_V2, REMOVE_TO_CART, UPDATE_CART_ITEM } from '../graphql/CartQueries';
import type { CatalogueProduct, Offer } from '../graphql/CatalogueQueries';
import { showAlert } from '../platform/alert';
import { connection } from '../platform/connection';
import { LocationStore } from '../stores/LocationStore';
import { CartRemark, type ItemConsent } from '../utils/enumerations';
import { errorText } from '../utils/errorText';
import { insist } from '../utils/flow';
import { client } from './client';
import { actChecked, failureKind, NotKnown, NotSent, Refused, Unanswered } from './failure';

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

export function needed<Part>(part: Part | null | undefined): Part {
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

/** A new line of the cart. */
export type ItemToAdd = ReturnType<typeof itemOf> | ReturnType<typeof oldItemOf>;

export function itemOf({ quantity, consentName, ...product }: ProductToAdd) {
  return {
    ...offerInput(product._id, needed(product.skus?.[0]), 'alias'),
    product: { ...productInput(product), category: needed(product.categories?.[0])._id },
    consent: consentName || null,
    quantity: parseInt(String(quantity || 1), 10),
  };
}

export function oldItemOf({ sku }: { sku: OfferToReorder | null }) {
  const { product, ...offer } = needed(sku);
  return {
    ...offerInput(needed(product)._id, offer, 'name'),
    product: productInput(needed(product)),
    consent: 'remove-item',
    quantity: 1,
  };
}

async function askForCart(limit: number) {
  const { longitude, latitude } = LocationStore.store.DefaultLocation;
  if (longitude === null || latitude === null) throw new NotSent('Please choose a delivery address first.');
  const { data } = await client.query({ query: GET_CART_V2, variables: { limit, longitude, latitude }, fetchPolicy: 'no-cache' });
  return data;
}

/** As much of the cart as tells how many pharmacies it holds lines of. */
export const askForCount = () => askForCart(1);

/** Every line of the cart, as the backend holds it now. */
export async function heldLines(): Promise<CartLine[]> {
  const groups = (await askForCart(100))?.getCartV2?.docs;
  if (!groups) throw new Unanswered();
  return groups.flatMap(({ items }) => items ?? []);
}

/** Only the first remark says it. */
export const isOutOfStock = ({ remarks }: Pick<CartLine, 'remarks'>) => remarks?.[0] === CartRemark.OOS;

/** Whether the backend holds a change now; nothing while nobody knows. Of a failure the person has been told. */
async function isDone(change: Promise<unknown>, isHeld: (lines: readonly CartLine[]) => boolean): Promise<boolean | undefined> {
  try {
    return await actChecked(() => change.then(() => true), async () => isHeld(await insist(heldLines)) || undefined);
  } catch (failure) {
    // A lost connection tells of itself.
    if (connection.isOnline()) showAlert({ title: errorText(failure) });
    return failure instanceof NotKnown || failureKind(failure) === 'not sent' ? undefined : false;
  }
}

export const changeLine = (itemId: string, item: { quantity: number; consent?: ItemConsent }) =>
  isDone(client.mutate({ mutation: UPDATE_CART_ITEM, variables: { itemId, item } }), (lines) =>
    lines.some(({ _id, quantity, consent }) => _id === itemId && quantity === item.quantity && consent === (item.consent ?? consent)),
  );

export const removeLines = (itemIds: string[]) =>
  isDone(client.mutate({ mutation: REMOVE_TO_CART, variables: { itemIds } }), (lines) => !lines.some(({ _id }) => itemIds.includes(_id)));
