import { CartItemConsent, type ItemConsent } from '../../utils/enumerations';

/** What a pharmacy can be told, in the order of the sheet. */
export const offeredInstructions: readonly ItemConsent[] = [CartItemConsent.RECOMMENDED, CartItemConsent.CANCEL_ORDER, CartItemConsent.REMOVE];

/** An instruction in words; nothing for one that nobody knows. */
export function instructionLabel(consent: string | null | undefined, replacement = ''): string | undefined {
  switch (consent) {
    case CartItemConsent.REPLACE:
      return `Replace Product with ${replacement}`;
    case CartItemConsent.CANCEL_ORDER:
      return 'Cancel the entire order';
    case CartItemConsent.REMOVE:
      return 'Remove item if not available';
    case CartItemConsent.RECOMMENDED:
      return 'Replace product with recommended item';
    default:
      return undefined;
  }
}
