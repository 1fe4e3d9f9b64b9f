/*
 * Names the pharmacy's screens, the params each one takes, and how its component is found.
 * `PharmacyParams` is the contract for whoever navigates, and its keys are also the keys of
 * `pharmacyRoutes`, so a screen added to one and not to the other fails the type check. Components
 * are required inside functions: a screen's module is loaded when its component is first asked
 * for, not when this table is.
 */
import type { CatalogueProduct } from '../../graphql/CatalogueQueries';
import type { StackScreen } from '../../navigation/createStack';

export type PharmacyParams = {
  /** `hasDefaultLocation`: the pop-up about the delivery address shows, headed by `modalHeaderText`. */
  Pharmacy: { hasDefaultLocation?: boolean; modalHeaderText?: string } | undefined;
  CategoryList: undefined;
  Category: { _id: string; category: string };
  PharmaSearch: undefined;
  /** What is known of the product already shows while its page loads. */
  ProductDetails: { _id: string } & Partial<CatalogueProduct>;
  RelatedProducts: { data: CatalogueProduct[]; title: string };
  /** `enabledBack`: back leads one screen back, not to the beginning. */
  Cart: { enabledBack?: boolean } | undefined;
  // Nothing leads to these yet.
  FeaturedPage: { title: string; bannerImage: number | string };
  LimitedProducts: undefined;
  NewProducts: undefined;
  Promos: undefined;
};

/**
 * Four routes share this module. `require` gives no type of its own, so the cast supplies it;
 * `typeof import` is gone at run time and loads nothing.
 */
const featured = () => require('./category/FeaturedPage') as typeof import('./category/FeaturedPage');

/**
 * A path stands twice in most entries, once for loading and once for the type. Change both
 * together, or the type describes another module than the one that is loaded.
 */
export const pharmacyRoutes: Record<keyof PharmacyParams, StackScreen> = {
  Pharmacy: { getComponent: () => (require('./home/Pharmacy') as typeof import('./home/Pharmacy')).Pharmacy },
  CategoryList: { getComponent: () => (require('./categories/CategoryList') as typeof import('./categories/CategoryList')).CategoryList },
  Category: { getComponent: () => (require('./category/Category') as typeof import('./category/Category')).Category },
  PharmaSearch: { getComponent: () => (require('./search/PharmaSearch') as typeof import('./search/PharmaSearch')).PharmaSearch },
  ProductDetails: { getComponent: () => (require('./product/ProductDetails') as typeof import('./product/ProductDetails')).ProductDetails },
  RelatedProducts: { getComponent: () => (require('./product/RelatedProducts') as typeof import('./product/RelatedProducts')).RelatedProducts },
  Cart: { getComponent: () => (require('./cart/Cart') as typeof import('./cart/Cart')).Cart },
  FeaturedPage: { getComponent: () => featured().FeaturedPage },
  LimitedProducts: { getComponent: () => featured().LimitedProducts },
  NewProducts: { getComponent: () => featured().NewProducts },
  Promos: { getComponent: () => featured().Promos },
};
