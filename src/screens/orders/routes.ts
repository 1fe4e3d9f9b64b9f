import type { StackScreen } from '../../navigation/createStack';

export type OrdersParams = {
  /**
   * A link to an order fills it from its path. `isTransactionHistory`: as an entry of the history, which can be ordered
   * again; a link says it in text. `back`: where the way back leads, if not to the page before.
   */
  OrderStatusContent: { orderId: string; isTransactionHistory?: boolean | string; back?: string };
};

export const ordersRoutes: Record<keyof OrdersParams, StackScreen> = {
  OrderStatusContent: { getComponent: () => (require('./OrderStatusContent') as typeof import('./OrderStatusContent')).OrderStatusContent },
};
