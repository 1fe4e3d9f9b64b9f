/** What becomes of a test card: when it is entered, when it is authenticated, and when it is charged. */
type CardOutcome = {
  number: string;
  text: string;
  token?: 'VERIFIED' | 'IN_REVIEW' | 'APPROVED' | 'FAILED';
  /** The gateway takes no such card. */
  refused?: { error_code: string; message: string };
  authentication?: 'VERIFIED' | 'IN_REVIEW' | 'APPROVED' | 'FAILED';
  /** The answer of the challenge page, whatever is pressed there. */
  challenge?: 'FAILED';
  declined?: boolean;
};

/** Any other number that a card can have behaves like the second one. */
export const testCards: CardOutcome[] = [
  { number: '4111111111111111', text: 'verified at once', authentication: 'VERIFIED' },
  { number: '4000000000001000', text: 'verified after a challenge' },
  { number: '5200000000001005', text: 'the same, of the other brand' },
  { number: '4000000000002008', text: 'verified after a challenge already when it is entered', token: 'IN_REVIEW' },
  { number: '4000000000003006', text: 'approved without a word', token: 'APPROVED', authentication: 'APPROVED' },
  { number: '4000000000004004', text: 'fails when it is entered', token: 'FAILED' },
  { number: '4000000000005001', text: 'refused', refused: { error_code: 'INVALID_CARD', message: 'The card was refused.' } },
  { number: '4000000000006009', text: 'expired', refused: { error_code: 'EXPIRED_CARD', message: 'The card has expired.' } },
  { number: '5200000000007002', text: 'its authentication fails', challenge: 'FAILED' },
  { number: '5200000000008000', text: 'authenticated, but declined when it is charged', declined: true },
];

export const outcomeOf = (number: string): CardOutcome => testCards.find((card) => card.number === number) ?? testCards[1];

/** Six digits and four; the rest is nobody's business. */
export const mask = (number: string) => `${number.slice(0, 6)}XXXXXX${number.slice(-4)}`;

export const brandOf = (number: string) => ({ '4': 'VISA', '5': 'MASTERCARD' })[number[0]] ?? 'OTHER';

export const isCardNumber = (number: string): boolean => {
  const digits = [...number].reverse().map(Number);
  const sum = digits.reduce((total, digit, i) => total + (i % 2 === 0 ? digit : digit * 2 - (digit > 4 ? 9 : 0)), 0);
  return /^\d{13,19}$/.test(number) && sum % 10 === 0;
};
