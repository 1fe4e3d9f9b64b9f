/*
 * Builds the records that describe products, their offers, categories and pharmacies from
 * catalogue entries and the state of the moment. productRecord makes one offerRecord per offer and
 * sums them up as availability, stock and lowest price, while offerRecord joins the current offer
 * with the branches near the asked place. Nothing is stored here; the origin in Asked turns
 * picture keys into full links.
 */
import { branchesNear } from './branches';
import { cartLineOf } from './cart';
import { type CatalogueEntry, type PartnerId, partners } from './catalogue';
import { categories, type CategoryId } from './range';
import { type Asked, currentOffer, partnerLogo, pesos, productPicture } from './stock';

export const categoryRecord = (id: CategoryId, origin: string) => ({
  _id: id,
  category: categories[id][0],
  icon: `${origin}/pictures/medicine-categories/${id}`,
});

const partnerRecord = (id: PartnerId, origin: string) => ({
  _id: id,
  alias: partners[id].alias,
  name: partners[id].name,
  logo: { key: partnerLogo(id), logoSignedUrl: `${origin}/${partnerLogo(id)}` },
});

/**
 * An unknown id is refused with 404 by currentOffer. Availability means that a branch is near and
 * says nothing of stock, which isOutOfStock tells separately. The discount is worked out after the
 * world's changes: 1200 centavos before and 900 now give a discount of 3 and a previous price of
 * 12.
 */
export function offerRecord(id: string, { place, origin }: Asked) {
  const offer = currentOffer(id);
  const near = branchesNear(offer.partner, place);
  return {
    _id: id,
    skuCode: id.toUpperCase(),
    skuPrice: pesos(offer.centavos),
    product: offer.productId,
    isAvailableInYourArea: near.length > 0,
    isOutOfStock: offer.isOutOfStock,
    partner: partnerRecord(offer.partner, origin),
    storesWhereAvailable: near.map(({ id: _id, alias }) => ({ _id, alias, name: _id })),
    tags: [],
    context: offer.previousCentavos && {
      discount: pesos(offer.previousCentavos - offer.centavos),
      previousPrice: pesos(offer.previousCentavos),
    },
  };
}

export function productRecord(product: CatalogueEntry, asked: Asked) {
  // A product needs at least one offer: with none, isAvailable would be false, isOutOfStock true
  // and lowestPrice Infinity.
  const skus = product.offers.map(({ id }) => offerRecord(id, asked));
  const key = productPicture(product.id);
  const line = cartLineOf(product.id, asked);
  return {
    _id: product.id,
    productName: product.name,
    productCode: product.code,
    brandName: product.brand,
    pack: product.pack,
    packForm: product.formLabel,
    packMoleculeString: product.molecule,
    packStrength: product.strength,
    medicineType: product.isPrescription ? 'RX' : 'OTC',
    categories: [categoryRecord(product.category, asked.origin)],
    images: [{ key, mimeType: 'image/svg+xml', signedUrl: `${asked.origin}/${key}` }],
    isAvailable: skus.some(({ isAvailableInYourArea }) => isAvailableInYourArea),
    isOutOfStock: skus.every(({ isOutOfStock }) => isOutOfStock),
    skus,
    context: {
      description: `${product.molecule} ${product.strength}.`,
      ingredients: product.molecule,
      howToUse: 'Follow the advice of your doctor or pharmacist.',
      warning: 'Keep out of the reach of children.',
    },
    favorite: false,
    isInCart: { value: Boolean(line), data: line },
    lowestPrice: Math.min(...skus.map(({ skuPrice }) => skuPrice)),
    mimsClassification: product.classification,
    manufacturer: product.maker,
    distributor: product.distributor,
  };
}
