import type { CreatedOrders, PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import type { StackScreen } from '../../navigation/createStack';

export type PharmaCheckoutParams = {
  /** Given by the address pages: whether nobody delivers to the chosen place, and the words for it. */
  PharmaCheckout: { hasDefaultLocation?: boolean; modalHeaderText?: string } | undefined;
  /** What became of an order whose payment went through. `purchase`: see `Receipt`. `isEarlier`: the checkout had been changed since. */
  TransactionOrderPayment: { purchase?: string; priced?: PricedOrder; isEarlier?: boolean; created: CreatedOrders; transactionId: string };
  /** Whose e-prescriptions go with the order. */
  VLRProfile: undefined;
  /** Photographs a prescription for the order. */
  AppCamera: undefined;
};

export const pharmaCheckoutRoutes: Record<keyof PharmaCheckoutParams, StackScreen> = {
  PharmaCheckout: { getComponent: () => (require('./PharmaCheckout') as typeof import('./PharmaCheckout')).PharmaCheckout, options: { undisturbed: true } },
  TransactionOrderPayment: {
    getComponent: () => (require('./result/TransactionOrderPayment') as typeof import('./result/TransactionOrderPayment')).TransactionOrderPayment,
    options: { undisturbed: true },
  },
  VLRProfile: { getComponent: () => (require('./prescriptions/VLRProfile') as typeof import('./prescriptions/VLRProfile')).VLRProfile, options: { undisturbed: true } },
  AppCamera: { getComponent: () => (require('./prescriptions/AppCamera') as typeof import('./prescriptions/AppCamera')).AppCamera, options: { undisturbed: true } },
};
