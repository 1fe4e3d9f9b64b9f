import { CheckoutStore } from '../../stores/CheckoutStore';
import { PaymentStore } from '../../stores/PaymentStore';

/** Once an order is paid or given up, nothing of it may get into the next one. */
export function endOrder(): void {
  CheckoutStore.resetStore();
  PaymentStore.resetPayment();
}
