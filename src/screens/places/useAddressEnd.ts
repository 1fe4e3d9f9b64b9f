import { CommonActions, useNavigation } from '@react-navigation/native';

import { isServiceable, type Place } from '../../services/places/addressBook';
import { DefaultLocationModalText } from '../../services/useDefaultLocation';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { placesRoutes } from './routes';

/** Where the address screens lead: to the checkout that opened them, else to the pharmacy. Either says so when nobody delivers there. */
export function useAddressEnd() {
  const navigation = useNavigation();

  function leave(hasDefaultLocation: boolean, modalHeaderText: string = DefaultLocationModalText.NOT_SERVICEABLE) {
    const route = CheckoutStore.store.isAddressCheckout ? 'PharmaCheckout' : 'Pharmacy';
    navigation.navigate(route, { hasDefaultLocation, modalHeaderText });
    // The phone's back key leads to no address that is done with.
    navigation.dispatch((state) => {
      const routes = state.routes.filter(({ name }) => !(name in placesRoutes));
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }

  /** Asks whether medicines reach the place, and gives the way out. Without an answer nobody is told that they don't. */
  async function leaveFor(place: Place | null) {
    if (!place) return () => leave(true, DefaultLocationModalText.NOT_ON_MAP);
    const served = await isServiceable(place);
    return () => leave(served === false);
  }

  return { leave, leaveFor };
}
