import type { ServiceKind } from '../../services/consultations/services';
import { isMethodChosen, type PaymentMethod } from '../../stores/PaymentStore';

/** What is known of a checkout at a moment. */
export type CheckoutFacts = {
  kind: ServiceKind;
  /** The latest question for the price: no amount counts that it hasn't answered. */
  price: 'asking' | 'failed' | 'known';
  /** In pesos, by the last answer; absent until there was one. */
  total: number | undefined;
  /** Absent until the profile was read. */
  verifiedEmail: boolean | null | undefined;
  method: PaymentMethod | null;
  /** The gateway's name for the chosen card. */
  tokenId: string | null;
};

export type PayButton = { label: string; /** What is missing; nothing when the person can pay. */ missing?: 'price' | 'email' | 'method' };

/** What the pay button reads, and what keeps it from being pressed. */
export function payButton({ kind, price, total, verifiedEmail, method, tokenId }: CheckoutFacts): PayButton {
  if (price === 'asking') return { label: 'Please wait...', missing: 'price' };
  const label = kind === 'general' ? 'Confirm' : 'Pay & Confirm';
  if (price === 'failed' || total === undefined) return { label, missing: 'price' };
  if (!verifiedEmail) return { label, missing: 'email' };
  if (total > 0 && !isMethodChosen({ paymentMethod: method, tokenId })) return { label, missing: 'method' };
  return { label };
}
