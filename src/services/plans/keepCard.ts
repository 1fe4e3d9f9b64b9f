import { SavingCardGql } from '../../graphql/PlanCardMutation';
import { PaymentStore } from '../../stores/PaymentStore';
import { client } from '../client';

/** Has the backend note the card that has just paid. Its failure changes nothing. */
export function keepCard(): void {
  const { tokenId, xenditBrand: paymentProcessor, masked_card_number: maskedCardNumber } = PaymentStore.store;
  if (tokenId) client.mutate({ mutation: SavingCardGql, variables: { tokenId, paymentProcessor, maskedCardNumber } }).catch(console.warn);
}
