import { useNavigation } from '@react-navigation/native';

import { isServiceable, type Place } from '../../services/places/addressBook';
import { DefaultLocationModalText } from '../../services/useDefaultLocation';
import { CheckoutStore } from '../../stores/CheckoutStore';

/** Where the address screens lead: to the checkout that opened them, else to the pharmacy. Either says so when nobody delivers there. */
export function useAddressEnd() {
  const navigation = useNavigation();

  function leave(hasDefaultLocation: boolean, modalHeaderText: string = DefaultLocationModalText.NOT_SERVICEABLE) {
    const route = CheckoutStore.store.isAddressCheckout ? 'PharmaCheckout' : 'Pharmacy';
    navigation.navigate(route, { hasDefaultLocation, modalHeaderText });
  }

  /** Asks whether medicines reach the place, and gives the way out. */
  async function leaveFor(place: Place | null) {
    if (!place) return () => leave(true, DefaultLocationModalText.NOT_ON_MAP);
    const served = await isServiceable(place);
    return () => leave(served !== true);
  }

  return { leave, leaveFor };
}
