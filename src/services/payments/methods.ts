import { defaultCardType, GcashLogoSmall, grabpayLogo, mastercardAtmLogo, mayaLogo, shopeeLogo, visaAtmLogo } from '../../assets/images/images';

type Method = {
  logo?: number;
  /** In lists, checkouts and on receipts; there a card is named by its brand. */
  title?: string;
  /** On a consultation's bill. */
  billed?: string;
  /** In an order of medicines. */
  ordered: string;
};

/** By the backend's names. Each place spells them its own way. */
const methods: Partial<Record<string, Method>> = {
  PH_PAYMAYA: { logo: mayaLogo, title: 'Maya', billed: 'PAYMAYA', ordered: 'Maya' },
  PH_SHOPEEPAY: { logo: shopeeLogo, title: 'ShopeePay', billed: 'SHOPEEPAY', ordered: 'ShopeePay' },
  PH_GCASH: { logo: GcashLogoSmall, title: 'GCash', billed: 'GCASH', ordered: 'Gcash' },
  PH_GRABPAY: { logo: grabpayLogo, title: 'GrabPay', billed: 'GRABPAY', ordered: 'GrabPay' },
  CARD: { logo: defaultCardType, billed: 'CARD', ordered: 'Credit Card' },
  DIRECT_DEBIT: { ordered: 'Debit card' },
};

/** By a card number's first digit. */
const brands: Partial<Record<string, { logo: number; title: string }>> = {
  '4': { logo: visaAtmLogo, title: 'VISA' },
  '5': { logo: mastercardAtmLogo, title: 'MASTERCARD' },
};

export const getCardTitle = (number?: string | null) => brands[number?.[0] ?? '']?.title ?? 'default';
export const getCardImage = (number?: string | null) => (number ? (brands[number[0]]?.logo ?? defaultCardType) : undefined);

type PaymentDisplay = { label: string; description: string; logoSrc?: number };

/** Whether the app can say what it is. What it can't is chosen by nobody but the person. */
export const isNamed = (method: string) => method === 'CARD' || methods[method]?.title !== undefined;

/** How a payment method shows; a card by its masked number. */
export function getPaymentDisplay(method?: string | null, maskedNumber = ''): PaymentDisplay {
  if (method === 'CARD') return { label: getCardTitle(maskedNumber), description: lastDigits(maskedNumber), logoSrc: getCardImage(maskedNumber) };
  const { title, logo } = methods[method ?? ''] ?? {};
  return { label: title ?? 'Other', description: '', logoSrc: logo };
}

/** For a sentence; nothing for a method that the app can't name. */
export function nameOf(method: string | null | undefined, maskedNumber?: string | null): string | undefined {
  if (method === 'CARD') return brands[maskedNumber?.[0] ?? '']?.title ?? 'your card';
  return methods[method ?? '']?.title;
}

/** The sign of a method on a receipt, where no card is known. */
export const receiptLogo = (method?: string | null) => methods[method ?? '']?.logo;

type MethodSign = { logo: number; label: string };

/** How a consultation's bill names the method that paid it; nothing for a method that the app doesn't know. */
export function methodSign(method: string | null | undefined): MethodSign | undefined {
  const { logo, billed } = methods[method ?? ''] ?? {};
  return logo && billed ? { logo, label: billed } : undefined;
}

export const parsePaymentMethod = (method: string | null | undefined): MethodSign => methodSign(method) ?? { logo: GcashLogoSmall, label: 'GCASH' };

/** How an order of medicines names the method that paid it. */
export const orderedBy = (method: string | null | undefined): string => methods[method ?? '']?.ordered ?? 'None';

export const lastDigits = (maskedNumber?: string | null) => `*${(maskedNumber ?? '').slice(-4)}`;
export const formatCardNumber = (maskedNumber?: string | null) => `XXXX XXXX XXXX ${(maskedNumber ?? '').slice(-4)}`;
