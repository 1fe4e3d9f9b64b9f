import type { PaymentOptionsEnum } from '../utils/enumerations';
import { userStore } from './userStore';

export type PaymentMethod = (typeof PaymentOptionsEnum)[keyof typeof PaymentOptionsEnum];

/** Whether people pay on a page of its own. The start alone charges nothing then. */
export const hasPage = (method: string): boolean => method !== 'CARD' && method !== 'GRATIS';

/** A discount may hang on the bank: its card's first digits go along. */
export const paysByBank = (method: string | null | undefined) => method === 'CARD' || method === 'DIRECT_DEBIT';

export type ChosenCard = { tokenId?: string | null; maskedCardNumber?: string | null; paymentProcessor?: string | null };

type Payment = {
  /** What the person pays with next. */
  paymentMethod: PaymentMethod | null;
  /** The gateway's name for the chosen card. */
  tokenId: string | null;
  masked_card_number: string;
  /** The card's first six digits: some promo codes belong to a bank. */
  cardBin: string | null;
  xenditBrand: string;
  /** Whether the card was given for one payment only. */
  isForOnce: boolean;
  /** The proof that the card's owner pays; it holds for one payment. */
  authenticationId: string | null;
  /** Whether the payment's page is the one of the card's bank. */
  isRenderWebview: boolean;
  webviewUrl: string;
  /** The payment on a wallet's page. */
  paymentId: string | null;
  checkoutUrl: string | null;
};

/** "CARD" is the backend's first choice also for somebody without any card. */
export const isMethodChosen = ({ paymentMethod, tokenId }: Pick<Payment, 'paymentMethod' | 'tokenId'>): boolean =>
  paymentMethod !== null && (paymentMethod !== 'CARD' || Boolean(tokenId));

/** A card for one payment that has been charged, and that the person would have to enter anew. */
export const isCardSpent = ({ paymentMethod, tokenId, isForOnce }: Pick<Payment, 'paymentMethod' | 'tokenId' | 'isForOnce'>): boolean =>
  paymentMethod === 'CARD' && isForOnce && !tokenId;

const noCard = { tokenId: null, masked_card_number: '', cardBin: null, xenditBrand: '', isForOnce: false } as const;
const noPayment = { authenticationId: null, isRenderWebview: false, webviewUrl: '', paymentId: null, checkoutUrl: null } as const;

const nothing = (): Payment => ({ paymentMethod: null, ...noCard, ...noPayment });
const store = userStore(nothing);
/** The checkouts that lie above one another, and what the one below each had chosen. */
const pile = userStore(() => ({ open: [] as { id: number; below: Payment }[] }));
let opened = 0;

/** The payment under way in a checkout: how the person pays, and where the payment's page is. */
export const PaymentStore = {
  store,
  /** Each checkout has its own choice: the store holds that of the uppermost. Gives the way to close it. */
  openCheckout(): () => void {
    const id = (opened += 1);
    pile.open.push({ id, below: { ...store } });
    if (pile.open.length > 1 || isCardSpent(store)) Object.assign(store, nothing());
    return () => {
      const at = pile.open.findIndex((one) => one.id === id);
      if (at < 0) return;
      const [{ below }] = pile.open.splice(at, 1);
      const above = pile.open.at(at);
      if (above) above.below = below;
      else if (at > 0) Object.assign(store, below);
    };
  },
  /** Any method but a card forgets the chosen card. */
  setPaymentMethod(method: PaymentMethod): void {
    store.paymentMethod = method;
    if (method !== 'CARD') Object.assign(store, noCard, { authenticationId: null });
  },
  /** Chooses a card. It is authenticated anew when it pays. */
  setTokenizedCard({ tokenId, maskedCardNumber, paymentProcessor }: ChosenCard, isForOnce = false): void {
    Object.assign(store, {
      paymentMethod: 'CARD',
      tokenId: tokenId ?? null,
      masked_card_number: maskedCardNumber ?? '',
      cardBin: maskedCardNumber?.slice(0, 6) ?? null,
      xenditBrand: paymentProcessor ?? '',
      isForOnce,
      authenticationId: null,
    });
  },
  /** Each attempt starts without what the last one left. */
  setWebView: (isCard: boolean): void => void Object.assign(store, noPayment, { isRenderWebview: isCard }),
  setWebviewUrl: (address: string): void => void (store.webviewUrl = address),
  setAuthenticationId: (id: string): void => void (store.authenticationId = id),
  getAuthenticationId: () => store.authenticationId,
  setPaymentId: (id: string | null): void => void (store.paymentId = id),
  setCheckoutUrl: (address: string | null): void => void (store.checkoutUrl = address),
  /** Its charge was sent: a card that was given for one payment pays no other. The price that hangs on its bank stays. */
  spendCard(tokenId: string | null): void {
    if (store.isForOnce && store.tokenId === tokenId) Object.assign(store, { tokenId: null, authenticationId: null });
  },
  /** For a card that is not there any more, or was given for the payment that is over. */
  forgetCard(tokenId = store.tokenId): void {
    if (store.tokenId !== tokenId) return;
    Object.assign(store, noCard, { authenticationId: null });
    if (store.paymentMethod === 'CARD') store.paymentMethod = null;
  },
  /** Ends the payment under way. The chosen card stays known, but isn't the method until it is chosen again. */
  resetPayment: (): void => void Object.assign(store, noPayment, { paymentMethod: null }),
};
