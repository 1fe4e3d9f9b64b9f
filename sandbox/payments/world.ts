export type Card = {
  id: string;
  tokenId: string;
  customerId: string;
  maskedCardNumber: string;
  clientId: string;
  paymentProcessor: string;
  isDefault: boolean;
  expiryMonth: string;
  expiryYear: string;
  createdAt: string;
  updatedAt: string;
};

/** A card as the gateway knows it: the backend only ever sees the token. */
export type Token = { id: string; number: string; expiryMonth: string; expiryYear: string; status: string; /** Such a card pays once. */ isForOnce?: boolean; isUsed?: boolean };

/** A proof that the card's owner pays. It holds for one payment. */
export type Authentication = { id: string; tokenId: string; amount: number; status: string; isUsed?: boolean };

export type Payment = {
  id: string;
  owner: string;
  orderId: string;
  transactionId: string;
  serviceType: string;
  amount: number;
  method: string;
  status: 'PENDING' | 'CAPTURED' | 'FAILED';
  startedAt: number;
  /** What a card's payment ends with once the card has taken its time: its bank has agreed, so nothing stops it any more. */
  cardEnd?: 'CAPTURED' | 'FAILED';
};

type Charge = { orderId: string; paymentId: string; amount: number; method: string; at: string };

declare module '../world' {
  interface World {
    /** Saved cards by mobile number. */
    cards: Record<string, Card[]>;
    cardTokens: Record<string, Token>;
    authentications: Record<string, Authentication>;
    payments: Record<string, Payment>;
    /** Every time that money moved. */
    charges: Charge[];
    /** Keeps outcomes back: payments stay under way for whoever asks, until this is false again. */
    paymentsHeld: boolean;
    /** How long a card's payment is on its way, in milliseconds. A change holds for those under way, too. */
    cardTakes: number;
  }
}
