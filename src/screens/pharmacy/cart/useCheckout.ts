/*
 * Decides where the checkout button leads, handing back the next step as a function instead of
 * taking it at once. Guests go to the login before the cart is handed off, and a refused hand-off
 * leads nowhere.
 */
import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../../components/useAction';
import { storage } from '../../../platform/storage';
import { logEvent } from '../../../services/AnalyticsLogger';
import { UserStatusStore } from '../../../stores/UserStatusStore';
import { handOff } from './handOff';

const PROMPTED = 'is_first_address_prompt';

/** The way from the cart to the checkout. The first time on a phone, `askForAddress` comes between. */
export function useCheckout(askForAddress: () => void) {
  const navigation = useNavigation();
  return useAction(
    async () => {
      logEvent('addcart_checkout', { event_definition: 'user proceed to checkout' });
      if (UserStatusStore.store.isGuest) return () => navigation.navigate('LoginMain');
      if (!(await handOff())) return undefined;
      const prompted = (await storage.get(PROMPTED)) ?? 'false';
      if (prompted !== 'false') return () => navigation.navigate('PharmaCheckout');
      // Stored before the address is asked for, so the next successful hand-off goes straight to
      // the checkout even if no address was given.
      await storage.set(PROMPTED, 'true');
      return askForAddress;
    },
    { spinner: false },
  );
}
