/*
 * Logs which instruction was chosen for an item that isn't available.
 */
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { CartItemConsent, type ItemConsent } from '../../../utils/enumerations';

/**
 * Partial, since a consent may have no event.
 */
const events: Partial<Record<ItemConsent, [name: string, definition: string]>> = {
  [CartItemConsent.CANCEL_ORDER]: ['Cart_consent_preference_cancel', 'clicked on Cancel the entire order'],
  [CartItemConsent.REMOVE]: ['Cart_consent_preference_remove', 'clicked on Remove item if not available'],
  [CartItemConsent.RECOMMENDED]: ['Cart_consent_preference_recommended', 'clicked on Replace with recommended item'],
};

export function logInstruction(consent: ItemConsent): void {
  const event = events[consent];
  // A consent without an entry is passed over silently. The pair is spread into name and
  // definition.
  if (event) logEventWithDefaultKey(...event);
}
