import { CheckoutStore } from '../../stores/CheckoutStore';
import { IdCardStore } from '../../stores/IdCardStore';
import { PaymentStore } from '../../stores/PaymentStore';

/** Once an order is paid, nothing of it may get into the next one. */
export function endOrder(): void {
  IdCardStore.setSelectedIdCard(null);
  CheckoutStore.resetStore();
  PaymentStore.resetPayment();
}
