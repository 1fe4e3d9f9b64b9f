/*
 * Ties the pharmacy's parts into one area: GraphQL resolvers for products, cart, searches and
 * uploads, routes that serve pictures, and the state to start with. The resolvers stay thin and
 * pass their arguments on; those that answer with products first fold place, origin and caller
 * into one Asked for the record builders. What changes at run time lives in the world, under the
 * keys declared here.
 */
import { type Area, type Context, Reply, route } from '../area';
import type { Place } from '../distance';
import { paged, type Paging } from '../paging';
import { signOnColour, signPicture } from '../signs';
import { world } from '../world';
import { addToCart, type CartInput, type CartLine, cartPage, removeItems, updateItem } from './cart';
import { type OfferEntry, type PartnerId, partners, productsById } from './catalogue';
import { findProducts, type ProductFilter, relatedTo, suggestions } from './find';
import { productPack } from './picture';
import { categoryRecord, offerRecord, productRecord } from './products';
import { categories, type CategoryId } from './range';
import { deleteSearch, saveSearch, type Search, searchHistory } from './searches';
import { type Asked, currentOffer, productBy } from './stock';
import { pharmaUpload } from './uploads';

declare module '../world' {
  interface World {
    /** What has changed about an offer, by its id: `{ "<product>.<pharmacy>": { centavos, isOutOfStock } }`. */
    offers: Record<string, Partial<Pick<OfferEntry, 'centavos' | 'isOutOfStock'>>>;
    /** By mobile number, as are the searches. */
    carts: Record<string, CartLine[]>;
    searches: Record<string, Search[]>;
    popularSearches: string[];
  }
}

type Sorting = { sortBy?: 'productName' | 'lowestPrice'; sortOrder?: 'asc' | 'desc' };

/**
 * Copies just the two coordinates, so paging and filter arguments that come along with the place
 * don't travel on into the records.
 */
const askedBy = ({ longitude, latitude }: Place, { caller, origin }: Context): Asked => ({ place: { longitude, latitude }, origin, number: caller.number });

function products({ sortBy, sortOrder, ...args }: Place & Paging & ProductFilter & Sorting, context: Context) {
  // This is a fresh array made by filter, so sorting and reversing it in place leave the shared
  // catalogue alone.
  const found = findProducts(args);
  // The catalogue lies sorted by name.
  if (sortBy === 'productName') found.sort((one, other) => (one.name < other.name ? -1 : Number(one.name > other.name)));
  if (sortBy === 'lowestPrice') found.sort((one, other) => one.offers[0].centavos - other.offers[0].centavos);
  // Reverses whatever order there is; without sortBy that is the order of the search itself.
  if (sortOrder === 'desc') found.reverse();
  return paged(found, args, (product) => productRecord(product, askedBy(args, context)));
}

/**
 * Hands skuId and data back untouched, so the caller can match answers to questions. An item out
 * of stock is reported in errorMessage and not thrown, so the other SKUs still get their answers.
 * The store is undefined when no branch is listed.
 */
function validated({ skuId, data }: { skuId: string; data: unknown }, asked: Asked) {
  const offer = currentOffer(skuId);
  const sku = { ...offerRecord(skuId, asked), product: productRecord(productBy(offer.productId), asked) };
  return { skuId, data, sku, store: sku.storesWhereAvailable[0], errorMessage: offer.isOutOfStock ? 'This item is out of stock.' : null };
}

/**
 * Lets the routes pass the outcome of an && chain straight in: whatever is falsy becomes a 404.
 */
const picture = (drawing: string | false | undefined) =>
  drawing ? new Reply(drawing, 'image/svg+xml') : new Reply('No such picture', 'text/plain', 404);

export const pharmacy: Area = {
  folder: __dirname,
  resolvers: {
    Query: {
      pharmacyCategories: (_, paging: Paging, { origin }) => paged(Object.keys(categories) as CategoryId[], paging, (id) => categoryRecord(id, origin)),
      pharmacyProducts: (_, args, context) => products(args, context),
      pharmacyProduct: (_, { productId, ...place }: Place & { productId: string }, context) =>
        productRecord(productBy(productId), askedBy(place, context)),
      // The category comes from the caller and needn't be the product's own; relatedTo leaves out
      // the product itself.
      pharmacyRelatedItems: (_, { productId, category, ...args }: Place & Paging & { productId: string; category: string }, context) =>
        paged(relatedTo(productBy(productId), category), args, (product) => productRecord(product, askedBy(args, context))),
      // With no text every name matches, and the first eight different names of the catalogue come
      // back.
      mostViewedProduct: (_, { searchString }: { searchString?: string }) => suggestions(searchString ?? ''),
      getTopSearchHistory: () => world.popularSearches,
      getSearchHistory: (_, args, context) => searchHistory(args, context),
      getCartV2: (_, args, context) => cartPage(args, context),
      pharmacyValidateSKUs: (_, { skus, ...place }: Place & { skus: { skuId: string; data: unknown }[] }, context) =>
        skus.map((sku) => validated(sku, askedBy(place, context))),
    },
    Mutation: {
      addToCart: (_, { item }: { item: CartInput }, context) => addToCart(item, context),
      updateItem: (_, { itemId, item }: { itemId: string; item: CartInput }, context) => updateItem(itemId, item, context),
      removeItemsFromCart: (_, { itemIds }: { itemIds: string[] }, context) => removeItems(itemIds, context),
      pharmaUpload: (_, args, context) => pharmaUpload(args, context),
      saveSearchHistory: (_, search, context) => saveSearch(search, context),
      deleteSearchHistory: (_, { id }: { id: string }, context) => deleteSearch(id, context),
    },
  },
  routes: [
    route('GET /pictures/medicine-categories/:id', undefined, ({ params: { id } }) => {
      // An unknown id falls back to an empty list, which leaves sign undefined and ends in a 404.
      // The skipped first element is the text that find.ts indexes for the search.
      const [, sign, color] = categories[id as CategoryId] ?? [];
      return picture(sign && color && signPicture({ sign, color }));
    }),
    route('GET /pictures/pharmacies/:id', undefined, ({ params: { id } }) => picture(id in partners && signOnColour(partners[id as PartnerId]))),
    route('GET /pictures/products/:id', undefined, ({ params: { id } }) => {
      const product = productsById.get(id);
      return picture(product && productPack(product));
    }),
  ],
  // Each call makes new objects, so two worlds never share a cart. The carts can start empty
  // because cartOf adds a caller's list on first use.
  seed: () => ({ offers: {}, carts: {}, searches: {}, popularSearches: ['paracetamol', 'vitamin c', 'cetirizine', 'losartan', 'face masks', 'thermometer'] }),
};
