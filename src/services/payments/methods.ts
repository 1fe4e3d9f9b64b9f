import { defaultCardType, GcashLogoSmall, grabpayLogo, mastercardAtmLogo, mayaLogo, shopeeLogo, visaAtmLogo } from '../../assets/images/images';

type Wallet = { logo: number; title: string };

/** The wallets by the backend's names, as lists and receipts show them. */
const wallets: Partial<Record<string, Wallet>> = {
  PH_PAYMAYA: { logo: mayaLogo, title: 'Maya' },
  PH_SHOPEEPAY: { logo: shopeeLogo, title: 'ShopeePay' },
  PH_GCASH: { logo: GcashLogoSmall, title: 'GCash' },
  PH_GRABPAY: { logo: grabpayLogo, title: 'GrabPay' },
};

/** By a card number's first digit. */
const brands: Partial<Record<string, Wallet>> = {
  '4': { logo: visaAtmLogo, title: 'VISA' },
  '5': { logo: mastercardAtmLogo, title: 'MASTERCARD' },
};

export const getCardTitle = (number?: string | null) => brands[number?.[0] ?? '']?.title ?? 'default';
export const getCardImage = (number?: string | null) => (number ? (brands[number[0]]?.logo ?? defaultCardType) : undefined);

type PaymentDisplay = { label: string; description: string; logoSrc?: number };

/** Whether the app can say what it is. What it can't is chosen by nobody but the person. */
export const isNamed = (method: string) => method === 'CARD' || method in wallets;

/** How a payment method shows; a card by its masked number. */
export function getPaymentDisplay(method?: string | null, maskedNumber = ''): PaymentDisplay {
  if (method === 'CARD') return { label: getCardTitle(maskedNumber), description: lastDigits(maskedNumber), logoSrc: getCardImage(maskedNumber) };
  const wallet = wallets[method ?? ''];
  return { label: wallet?.title ?? 'Other', description: '', logoSrc: wallet?.logo };
}

/** The sign of a method on a receipt, where no card is known. */
export const receiptLogo = (method?: string | null) => (method === 'CARD' ? defaultCardType : wallets[method ?? '']?.logo);

export const lastDigits = (maskedNumber?: string | null) => `*${(maskedNumber ?? '').slice(-4)}`;
export const formatCardNumber = (maskedNumber?: string | null) => `XXXX XXXX XXXX ${(maskedNumber ?? '').slice(-4)}`;
