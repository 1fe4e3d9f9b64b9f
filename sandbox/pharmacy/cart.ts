/*
 * Keeps a cart per mobile number in the world and turns its lines into records for the caller. A
 * line stores ids and the price it was put in with; offer, product and branch are looked up afresh
 * for each answer, so the remarks can tell what has changed since. Adding and updating check their
 * input before they touch a line. Reading groups the lines by the branch that would deliver them,
 * then pages the groups.
 */
import { randomUUID } from 'node:crypto';

import { type Context, Refusal } from '../area';
import type { Place } from '../distance';
import { paged, type Paging } from '../paging';
import { isoNow, world } from '../world';
import { branches, branchesNear, type BranchEntry } from './branches';
import { type PartnerId, partners } from './catalogue';
import { type Asked, currentOffer, partnerLogo, pesos, productBy, productPicture } from './stock';

export type CartLine = {
  id: string;
  offerId: string;
  quantity: number;
  consent: string | null;
  branchId: string;
  /** The price that the line was put in, or last changed, with. */
  centavos: number;
  userId: string;
  prescriptionId?: string;
  createdAt: string;
  updatedAt: string;
};

export type CartInput = {
  product?: { _id?: string };
  sku?: { _id?: string };
  store?: { _id?: string };
  quantity?: number;
  consent?: string | null;
  prescriptionId?: string;
};

const instructions = ['replace-with-alternative', 'cancel-order', 'remove-item', 'replace-item-with-recommended'];

const MOST = 999;

/**
 * The range test is negated as a whole so that NaN, which fails both comparisons, is refused too.
 * An empty or null consent passes, as it names no instruction.
 */
function check({ quantity, consent }: CartInput): void {
  if (quantity != null && !(quantity >= 1 && quantity <= MOST)) throw new Refusal(`The quantity must be between 1 and ${MOST}.`);
  if (consent && !instructions.includes(consent)) throw new Refusal(`There is no instruction "${consent}".`);
}

/**
 * Stores the empty list on first use, so that a line pushed onto the result lands in the world and
 * not in a throwaway array.
 */
const cartOf = (number: string): CartLine[] => (world.carts[number] ??= []);

const companyOf = (id: PartnerId, origin: string) => ({
  _id: id,
  name: partners[id].alias,
  logo: { key: partnerLogo(id), signedUrl: `${origin}/${partnerLogo(id)}` },
});

const branchRecord = ({ id, alias, partner }: BranchEntry, origin: string) => ({ _id: id, name: alias, company: companyOf(partner, origin) });

/** Where a line comes from when it is delivered to a place: its own branch, or another of the same pharmacy. */
function branchFor(line: CartLine, place: Place): BranchEntry {
  const near = branchesNear(currentOffer(line.offerId).partner, place);
  // The stored branch wins as long as it reaches the place, even if another is nearer. With none
  // in reach it is kept as well, so that the line still has a group. The ! rests on addToCart,
  // which stores only ids found in branches.
  return near.find(({ id }) => id === line.branchId) ?? near[0] ?? branches.find(({ id }) => id === line.branchId)!;
}

function lineRecord(line: CartLine, { place, origin }: Pick<Asked, 'place' | 'origin'>) {
  const offer = currentOffer(line.offerId);
  const product = productBy(offer.productId);
  const partner = offer.partner;
  const near = branchesNear(partner, place);
  const key = productPicture(product.id);
  // Each entry is a text or false, and the false ones are filtered out below. With no branch in
  // reach a line counts as out of stock, and 'store updated' stays away because branchFor falls
  // back to the line's own branch.
  const remarks = [
    (offer.isOutOfStock || !near.length) && 'out of stock',
    offer.centavos !== line.centavos && 'price updated',
    branchFor(line, place).id !== line.branchId && 'store updated',
  ];
  return {
    _id: line.id,
    prescriptionId: line.prescriptionId ?? null,
    userId: line.userId,
    product: {
      _id: product.id,
      name: product.name,
      category: product.category,
      productCode: product.code,
      packStrength: product.strength,
      medicineType: product.isPrescription ? 'RX' : 'OTC',
      image: { key, signedUrl: `${origin}/${key}` },
    },
    sku: { _id: offer.id, skuCode: offer.id.toUpperCase(), skuPrice: pesos(offer.centavos), productId: product.id, partnerId: partner, company: companyOf(partner, origin) },
    quantity: line.quantity,
    remarks: remarks.filter(Boolean),
    totalPrice: pesos(offer.centavos * line.quantity),
    consent: line.consent,
    storesWhereAvailable: near.map((branch) => branchRecord(branch, origin)),
    updatedAt: line.updatedAt,
    createdAt: line.createdAt,
  };
}

/** The caller's line of a product, if there is one. */
export function cartLineOf(productId: string, asked: Asked) {
  const line = cartOf(asked.number).find(({ offerId }) => currentOffer(offerId).productId === productId);
  return line && lineRecord(line, asked);
}

/** Lines by the branches that deliver them to a place. */
export function groupsOf(lines: readonly CartLine[], { place, origin }: Pick<Asked, 'place' | 'origin'>) {
  // Branch objects can serve as keys because branchFor hands out the very objects of the branches
  // list, not copies, so lines of one branch meet in one group.
  const groups = new Map<BranchEntry, CartLine[]>();
  for (const line of lines) {
    const branch = branchFor(line, place);
    groups.set(branch, [...(groups.get(branch) ?? []), line]);
  }
  return [...groups].map(([branch, own]) => {
    const store = branchRecord(branch, origin);
    const centavos = own.reduce((sum, { offerId, quantity }) => sum + currentOffer(offerId).centavos * quantity, 0);
    return { store, centavos, totalAmount: pesos(centavos), items: own.map((line) => ({ ...lineRecord(line, { place, origin }), store })) };
  });
}

export const cartPage = ({ longitude, latitude, ...paging }: Place & Paging, { caller, origin }: Context) =>
  paged(groupsOf(cartOf(caller.number), { place: { longitude, latitude }, origin }), paging, (group) => group);

/** A line that is there already grows. */
export function addToCart(input: CartInput, { caller }: Context) {
  check(input);
  const offer = currentOffer(input.sku?._id ?? '');
  const branch = branches.find(({ id, partner }) => id === input.store?._id && partner === offer.partner);
  if (offer.productId !== input.product?._id || !branch) throw new Refusal('This offer does not belong to the product.');
  if (offer.isOutOfStock) throw new Refusal('This item is out of stock.');

  const cart = cartOf(caller.number);
  const { quantity = 1, consent = null, prescriptionId } = input;
  // The same offer under another prescription gets a line of its own; two missing prescriptions
  // count as equal.
  let line = cart.find(({ offerId, prescriptionId: from }) => offerId === offer.id && from === prescriptionId);
  if (!line) {
    const created = isoNow();
    line = {
      id: randomUUID(), offerId: offer.id, quantity: 0, consent, branchId: branch.id, centavos: offer.centavos,
      userId: caller.user.externalClientId, prescriptionId, createdAt: created, updatedAt: created,
    };
    cart.push(line);
  }
  // A new line starts at 0, so this one step serves new and old lines alike. The sum needs its own
  // cap, as check has seen just the added part: 990 and 20 more give 999.
  Object.assign(line, { quantity: Math.min(MOST, line.quantity + quantity), consent: consent ?? line.consent, updatedAt: isoNow() });
  return { _id: line.id, quantity: line.quantity };
}

export function updateItem(itemId: string, input: CartInput, { caller }: Context) {
  check(input);
  const line = cartOf(caller.number).find(({ id }) => id === itemId);
  if (!line) throw new Refusal('This item is not in your cart any more.', 404);
  if (input.quantity != null) line.quantity = input.quantity;
  // Here null clears the instruction and only a missing field leaves it alone, whereas in
  // addToCart null keeps the old one.
  if (input.consent !== undefined) line.consent = input.consent;
  // Any update takes over the current price, which makes the 'price updated' remark go away.
  Object.assign(line, { centavos: currentOffer(line.offerId).centavos, updatedAt: isoNow() });
  return { _id: line.id, quantity: line.quantity };
}

/** What is gone already needs no removing. */
export function removeItems(itemIds: string[], { caller }: Context): boolean {
  // Puts a new list in place of the old one, so an array got from cartOf earlier no longer belongs
  // to the world.
  world.carts[caller.number] = cartOf(caller.number).filter(({ id }) => !itemIds.includes(id));
  return true;
}
