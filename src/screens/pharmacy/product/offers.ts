import type { Offer } from '../../../graphql/CatalogueQueries';
import { lineInCart } from '../../../utils/lineInCart';
import type { Product } from '../../../graphql/ProductQueries';

export const canBeChosen = ({ isOutOfStock, isAvailableInYourArea }: Offer) => !isOutOfStock && isAvailableInYourArea !== false;

/** The pharmacy whose offer is chosen before the person has a say: the one in the cart, or our own. */
export function presetOffer(product: Pick<Product, 'isInCart' | 'skus'>): Offer | undefined {
  const line = lineInCart(product);
  const offer = product.skus?.find(({ partner }) => (line ? partner?._id === line.sku?.company?._id : partner?.alias === 'VLR Pharmacy'));
  return offer && canBeChosen(offer) ? offer : undefined;
}
