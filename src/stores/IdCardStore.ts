import type { UserDocument } from '../graphql/SelectIdQuery';
import { userStore } from './userStore';

export type CheckoutKind = 'consult' | 'pharma';

const store = userStore<{ selectedIdCard: UserDocument | null; activeCheckout: CheckoutKind | '' }>(() => ({ selectedIdCard: null, activeCheckout: '' }));

/** The ID card that a checkout takes for a discount. */
export const IdCardStore = {
  store,
  setSelectedIdCard: (card: UserDocument | null): void => void (store.selectedIdCard = card),
  /** A card was chosen for one checkout: the other kind starts without it. */
  activeCheckout(kind: CheckoutKind): void {
    if (store.activeCheckout !== kind) Object.assign(store, { activeCheckout: kind, selectedIdCard: null });
  },
};
