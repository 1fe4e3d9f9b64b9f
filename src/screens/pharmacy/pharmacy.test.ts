/*
 * Checks three pure helpers with tables of cases: the names events use, the words a search comes
 * down to, and the offer chosen beforehand.
 */
import type { Offer } from '../../graphql/CatalogueQueries';
import { categoryLabel, categorySlug } from './categories/categorySlug';
import { presetOffer } from './product/offers';
import { searchWords } from './search/searchWords';

// Only the first "& " is removed, so a second one stays in the slug. Each space becomes an
// underscore of its own, hence two in "first__aid".
it.each([
  ['Eye & Ear Care', 'eye_ear_care'],
  [categoryLabel('Eye & Ear Care'), 'eye_ear'],
  ['Hypertension & High Cholesterol', 'hypertension'],
  ['Mother & Baby & More', 'mother_baby_&_more'],
  ['First  Aid', 'first__aid'],
])('events know "%s" as %s', (name, slug) => expect(categorySlug(name)).toBe(slug));

it.each([
  ['Paracetamol 500mg', 'paracetamol 500 mg'],
  ['PIÑA-colada, baby’s', 'pina colada babys'],
  ['vitaminC', 'vitamin C'],
  ['ORSPowder 20s', 'ors powder 20 s'],
])('"%s" is the same search as "%s"', (one, other) => expect(searchWords(one)).toBe(searchWords(other)));

/**
 * An offer is available unless `facts`, spread last, says otherwise. Only the id "own" gets our
 * pharmacy's alias.
 */
const offer = (id: string, facts: Partial<Offer> = {}) =>
  ({ _id: id, partner: { _id: id, alias: id === 'own' ? 'VLR Pharmacy' : id }, isOutOfStock: false, isAvailableInYourArea: true, ...facts }) as Offer;
/**
 * The company's id matches the partner's id in `offer`, which ties the cart's line to an offer.
 */
const inCart = (id: string) => ({ value: true, data: { quantity: 2, sku: { company: { _id: id } } } });

// An offer in the cart goes before our own, and when it is sold out ours doesn't step in.
it.each([
  ['our own pharmacy’s', [offer('tala'), offer('own')], undefined, 'own'],
  ['none when ours is sold out', [offer('tala'), offer('own', { isOutOfStock: true })], undefined, undefined],
  ['none when ours doesn’t deliver here', [offer('own', { isAvailableInYourArea: false })], undefined, undefined],
  ['the one in the cart', [offer('tala'), offer('own')], inCart('tala'), 'tala'],
  ['none when the one in the cart is sold out', [offer('tala', { isOutOfStock: true }), offer('own')], inCart('tala'), undefined],
])('the preset offer is %s', (_, skus, isInCart, preset) => expect(presetOffer({ skus, isInCart })?._id).toBe(preset));
