import { TOKENIZE_PAYMENT_CARD_TO_SAVE } from '../../../graphql/PaymentMutations';
import { GET_TOKENIZED_PAYMENT_CARDS, type SavedCard } from '../../../graphql/PaymentQueries';
import { cardGateway, type GatewayRecord, isRefusal, isUnanswered, type TokenRequest } from '../../../platform/cardGateway';
import { client } from '../../../services/client';
import { actOnce, failureKind, Refused, Unanswered } from '../../../services/failure';
import type { ChosenCard } from '../../../stores/PaymentStore';

export type CardEntry = Pick<TokenRequest, 'card_number' | 'card_exp_month' | 'card_exp_year' | 'card_cvn'>;

type Tokenized =
  | { outcome: 'ready' | 'in review'; record: GatewayRecord }
  /** The gateway takes no such card. */
  | { outcome: 'refused' };

/** Gives a typed card to the gateway, which answers with a token in its place. Raises that no answer came. */
export async function tokenizeCard(card: CardEntry, isMultipleUse: boolean): Promise<Tokenized> {
  const record = await cardGateway.createToken({ ...card, is_multiple_use: isMultipleUse, should_authenticate: true, amount: 0 });
  if (isUnanswered(record)) throw new Unanswered();
  if (isRefusal(record) || record.status === 'FAILED') return { outcome: 'refused' };
  return { outcome: record.status === 'IN_REVIEW' ? 'in review' : 'ready', record };
}

export const cardOf = ({ id, masked_card_number, card_info }: GatewayRecord): ChosenCard => ({
  tokenId: id,
  maskedCardNumber: masked_card_number,
  paymentProcessor: card_info?.brand ?? '',
});

type ToSave = ChosenCard & { expiryMonth: string; expiryYear: string; isDefault?: boolean };

/** By what the account shows of it: a card that is entered again has another token. */
async function findCard({ maskedCardNumber, expiryMonth, expiryYear }: ToSave): Promise<true | undefined> {
  const { data } = await client.query({ query: GET_TOKENIZED_PAYMENT_CARDS, fetchPolicy: 'network-only' });
  const isIt = (card: SavedCard) =>
    card.maskedCardNumber === maskedCardNumber && card.expiryMonth === expiryMonth && card.expiryYear === expiryYear;
  return data?.tokenizedPaymentCards?.some(isIt) || undefined;
}

/**
 * Keeps a card for later payments. Some accounts hold it already. After an answer that got lost it looks whether the
 * card is there, and raises the failure if it can't tell; `doubt` is kept for as long as the person may try again.
 */
export async function saveCard(doubt: { open: boolean }, input: ToSave): Promise<'saved' | 'exists' | 'not saved'> {
  async function save() {
    const { data } = await client.mutate({ mutation: TOKENIZE_PAYMENT_CARD_TO_SAVE, variables: { input } });
    if (!data?.tokenizedPaymentCardToSave) throw new Refused();
    return true as const;
  }
  try {
    await actOnce(doubt, save, () => findCard(input));
    return 'saved';
  } catch (failure) {
    if (failureKind(failure) !== 'refused') throw failure;
    return (failure as Error).message.includes('RESOURCE_ALREADY_EXISTS') ? 'exists' : 'not saved';
  }
}
