import { GET_TOKENIZED_PAYMENT_CARDS } from '../../graphql/PaymentQueries';
import { PaymentStore } from '../../stores/PaymentStore';
import { client } from '../client';

/** Chooses a saved card no longer that the account doesn't hold any more. */
export async function forgetDeletedCard(): Promise<void> {
  const { paymentMethod, tokenId, masked_card_number: number, isForOnce } = PaymentStore.store;
  if (paymentMethod !== 'CARD' || !tokenId || isForOnce) return;
  const { data } = await client.query({ query: GET_TOKENIZED_PAYMENT_CARDS, fetchPolicy: 'network-only' });
  const cards = data?.tokenizedPaymentCards;
  // One that was entered again has another token.
  if (cards && !cards.some((card) => card.tokenId === tokenId || card.maskedCardNumber === number)) PaymentStore.forgetCard(tokenId);
}
