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

/**
 * Null, undefined and a code that the table lacks end alike in 'Fee', so an unknown kind of line
 * still has a label; 'PWDDiscount' gives 'PWD Discount'.
 */
export const parseFeeType = (code: string | null | undefined): string => fees[code ?? ''] ?? 'Fee';
