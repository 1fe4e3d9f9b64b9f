/*
 * Turns a saved card from the query into the params of its page, with the pictures chosen by
 * processor and texts ready to show. Missing values become empty strings or false, so the page
 * needs no checks of its own for them.
 */
import { mastercardAtmLogo, mastercardLogo, visaAtmLogo, visaLogo } from '../../../assets/images/images';
import type { SavedCard } from '../../../graphql/PaymentQueries';
import { formatCardNumber } from '../../../services/payments/methods';

const looks = {
  visa: { logo: visaLogo, atmImage: visaAtmLogo, atmCardLogoStyle: { width: 73, height: 32 } },
  other: { logo: mastercardLogo, atmImage: mastercardAtmLogo, atmCardLogoStyle: { width: 46, height: 30 } },
};

/**
 * Case doesn't matter: 'VISA' and 'Visa' both find the first look. Any other name, and none at
 * all, gets the second.
 */
export const findImages = (processor?: string | null) => looks[processor?.toLowerCase() === 'visa' ? 'visa' : 'other'];

/** What the page of one card shows. */
export type CardDetails = {
  cardId: string;
  /**
   * Can be null, unlike `cardId`, which is the one the server is asked with.
   */
  tokenId: string | null;
  typeValue: string;
  typeDisplay: string;
  buttonDisplay: string;
  maskedCardNumber: string;
  isDefault: boolean;
  atmImage: number;
  atmCardLogoStyle: { width: number; height: number };
  cardMonth: string;
  /**
   * The last two digits of a four-digit year, so '2027' becomes '27'.
   */
  cardYear: string;
  onDelete?: () => void;
};

export function cardDetails(card: SavedCard, onDelete: () => void): CardDetails {
  const { atmImage, atmCardLogoStyle } = findImages(card.paymentProcessor);
  return {
    cardId: card.id,
    tokenId: card.tokenId,
    typeValue: card.paymentProcessor ?? '',
    typeDisplay: 'Card type',
    buttonDisplay: 'Delete Card',
    maskedCardNumber: formatCardNumber(card.maskedCardNumber),
    isDefault: card.isDefault ?? false,
    atmImage,
    atmCardLogoStyle,
    cardMonth: card.expiryMonth ?? '',
    cardYear: card.expiryYear?.slice(2, 4) ?? '',
    onDelete,
  };
}
