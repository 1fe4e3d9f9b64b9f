import { defaultCardType, GcashLogoSmall, grabpayLogo, mayaLogo, shopeeLogo } from '../../assets/images/images';

/** The kinds of lines on a consultation's bill. */
const fees: Partial<Record<string, string>> = {
  MedicalCertificateFee: 'Medical certificate',
  ProfessionalFee: 'Professional fee',
  DeliveryFee: 'Delivery Fee',
  ServiceFee: 'Service Fee',
  OthersFee: 'Others',
  ValueAddedTaxFee: 'Vat fee',
  ConvenienceFee: 'Convenience fee',
  VoucherDiscount: 'Voucher Discount',
  PromoDiscount: 'Promo Discount',
  SeniorCitizenDiscount: 'Senior Citizen Discount',
  PWDDiscount: 'PWD Discount',
};

export const parseFeeType = (code: string | null | undefined): string => fees[code ?? ''] ?? 'Fee';

type MethodSign = { logo: number; label: string };

const gcash: MethodSign = { logo: GcashLogoSmall, label: 'GCASH' };

const methods: Partial<Record<string, MethodSign>> = {
  CARD: { logo: defaultCardType, label: 'CARD' },
  PH_PAYMAYA: { logo: mayaLogo, label: 'PAYMAYA' },
  PH_SHOPEEPAY: { logo: shopeeLogo, label: 'SHOPEEPAY' },
  PH_GCASH: gcash,
  PH_GRABPAY: { logo: grabpayLogo, label: 'GRABPAY' },
};

/** How a bill names the method that paid it; nothing for a method that the app doesn't know. */
export const methodSign = (method: string | null | undefined): MethodSign | undefined => methods[method ?? ''];

export const parsePaymentMethod = (method: string | null | undefined): MethodSign => methodSign(method) ?? gcash;
