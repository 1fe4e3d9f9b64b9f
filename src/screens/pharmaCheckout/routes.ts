import type { CreatedOrders, PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import type { StackScreen } from '../../navigation/createStack';

export type PharmaCheckoutParams = {
  /** Given by the address pages: whether nobody delivers to the chosen place, and the words for it. */
  PharmaCheckout: { hasDefaultLocation?: boolean; modalHeaderText?: string } | undefined;
  /** What became of an order whose payment went through. */
  TransactionOrderPayment: { priced: PricedOrder; created: CreatedOrders; transactionId: string };
};

export const pharmaCheckoutRoutes: Record<keyof PharmaCheckoutParams, StackScreen> = {
  PharmaCheckout: { getComponent: () => (require('./PharmaCheckout') as typeof import('./PharmaCheckout')).PharmaCheckout },
  TransactionOrderPayment: {
    getComponent: () => (require('./result/TransactionOrderPayment') as typeof import('./result/TransactionOrderPayment')).TransactionOrderPayment,
  },
};
