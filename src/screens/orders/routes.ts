import type { StackScreen } from '../../navigation/createStack';

export type OrdersParams = {
  /** A link to an order fills it from its path. */
  OrderStatusContent: { orderId: string; isTransactionHistory?: boolean };
};

export const ordersRoutes: Record<keyof OrdersParams, StackScreen> = {
  OrderStatusContent: { getComponent: () => (require('./OrderStatusContent') as typeof import('./OrderStatusContent')).OrderStatusContent },
};
