import { ref } from 'valtio';

import type { ProductToAdd } from '../services/cartLines';
import { userStore } from './userStore';

type ProductReplacement = {
  /** The product on its way into the cart: only the chosen pharmacy's offers, and how many. */
  selectedProduct: Partial<ProductToAdd>;
  /** Opens the sheet "If the product is unavailable" of the screen that has the focus. */
  showReplacementConsent: boolean;
  showSuccessAddToCart: boolean;
  showFailedAddToCart: boolean;
};

const store = userStore<ProductReplacement>(() => ({
  selectedProduct: {},
  showReplacementConsent: false,
  showSuccessAddToCart: false,
  showFailedAddToCart: false,
}));

export const ProductReplacementStore = {
  store,
  saveSelectedProduct: (product: Partial<ProductToAdd>) => void (store.selectedProduct = ref({ ...store.selectedProduct, ...product })),
  clearSelectedProduct: () => void (store.selectedProduct = {}),
  showReplacementConsent: (shows: boolean) => void (store.showReplacementConsent = shows),
  setShowSuccessAddToCart: (shows: boolean) => void (store.showSuccessAddToCart = shows),
  setShowFailedAddToCart: (shows: boolean) => void (store.showFailedAddToCart = shows),
};
