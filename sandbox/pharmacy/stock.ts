import { Refusal } from '../area';
import type { Place } from '../distance';
import { world } from '../world';
import { type CatalogueEntry, offersById, type OfferEntry, type PartnerId, productsById } from './catalogue';

/** Who asks, and for where. */
export type Asked = { place: Place; origin: string; number: string };

export const pesos = (centavos: number) => centavos / 100;

/** An offer as it stands now: the world may have changed its price or its stock. */
export function currentOffer(id: string, changes = world.offers): OfferEntry {
  const offer = offersById.get(id);
  if (!offer) throw new Refusal('This offer is not there any more.', 404);
  return { ...offer, ...changes[id] };
}

export function productBy(id: string): CatalogueEntry {
  const product = productsById.get(id);
  if (!product) throw new Refusal('This product is not sold any more.', 404);
  return product;
}

export const productPicture = (id: string) => `pictures/products/${id}`;
export const partnerLogo = (id: PartnerId) => `pictures/pharmacies/${id}`;
