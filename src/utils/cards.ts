import { BPILogo, mastercard, mastercardLogo, UbLogo, visa, visaLogo } from '../assets/images/images';

/** Pictures by what names a card's brand or bank: the form's own detection, or the payment service. */
export const cardTypeInfo: Partial<Record<string, number>> = {
  visa,
  mastercard,
  visa_: visaLogo,
  VISA: visaLogo,
  mastercard_: mastercardLogo,
  MASTERCARD: mastercardLogo,
  BPI: BPILogo,
  UNIONBANK: UbLogo,
};

/** A card number in groups of four. */
export function handleCardDisplay(number: string): string {
  return (number.replace(/\s/g, '').match(/.{1,4}/g) ?? []).join(' ');
}
