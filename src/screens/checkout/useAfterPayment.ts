import { useNavigation } from '@react-navigation/native';

import type { CheckoutParams } from '../../services/consultations/checkoutParams';
import { kindOf } from '../../services/consultations/services';

/** Where a paid consultation goes on. The checkout leaves the stack: nobody comes back to what is paid. */
export function useAfterPayment({ eventId, roomCode, service }: CheckoutParams): () => void {
  const navigation = useNavigation();
  return () => {
    if (kindOf(service.type) === 'scheduled') {
      navigation.reset({ index: 1, routes: [{ name: 'Dashboard' }, { name: 'Booking', params: { eventId, isPaid: true } }] });
    } else {
      navigation.reset({ index: 0, routes: [{ name: 'TransactionSuccess', params: { eventId, roomCode } }] });
    }
  };
}
