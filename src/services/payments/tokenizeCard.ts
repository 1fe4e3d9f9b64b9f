/*
 * Turns a typed card into a gateway token, and has the backend keep such a token for later
 * payments. `cardOf` stands between the two steps: it takes the token and the masked number from
 * the gateway's record, so `saveCard` never needs the typed number. A failed call to the gateway
 * is thrown on to the caller, while `saveCard` turns each failure into an outcome.
 */
import { TOKENIZE_PAYMENT_CARD_TO_SAVE } from '../../graphql/PaymentMutations';
import { cardGateway, type GatewayRecord, isRefusal, type TokenRequest } from '../../platform/cardGateway';
import type { ChosenCard } from '../../stores/PaymentStore';
import { client } from '../client';
import { Refused } from '../failure';

export type CardEntry = Pick<TokenRequest, 'card_number' | 'card_exp_month' | 'card_exp_year' | 'card_cvn'>;

export type Tokenized =
  | { outcome: 'ready' | 'in review'; record: GatewayRecord }
  /** The gateway takes no such card. */
  | { outcome: 'refused' };

/** Gives a typed card to the gateway, which answers with a token in its place. */
export async function tokenizeCard(card: CardEntry, isMultipleUse: boolean): Promise<Tokenized> {
  const record = await cardGateway.createToken({ ...card, is_multiple_use: isMultipleUse, should_authenticate: true, amount: 0 });
  // Ruled out first: only what is no refusal has a status to read.
  if (isRefusal(record) || record.status === 'FAILED') return { outcome: 'refused' };
  return { outcome: record.status === 'IN_REVIEW' ? 'in review' : 'ready', record };
}

export const cardOf = ({ id, masked_card_number, card_info }: GatewayRecord): ChosenCard => ({
  tokenId: id,
  maskedCardNumber: masked_card_number,
  paymentProcessor: card_info?.brand ?? '',
});

type ToSave = ChosenCard & { expiryMonth: string; expiryYear: string; isDefault?: boolean };

/** Keeps a card for later payments. Some accounts hold it already. */
export async function saveCard(input: ToSave): Promise<'saved' | 'exists' | 'not saved'> {
  try {
    const { data } = await client.mutate({ mutation: TOKENIZE_PAYMENT_CARD_TO_SAVE, variables: { input } });
    // An answer that names no saved card counts as not saved, though nothing was thrown.
    return data?.tokenizedPaymentCardToSave ? 'saved' : 'not saved';
  } catch (failure) {
    // A duplicate is told apart by the message's text alone.
    const isKnown = (failure instanceof Refused || failure instanceof Error) && failure.message.includes('RESOURCE_ALREADY_EXISTS');
    return isKnown ? 'exists' : 'not saved';
  }
}
