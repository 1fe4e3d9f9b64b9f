import { useNavigation } from '@react-navigation/native';

import { useAction } from '../../../components/useAction';
import { useDefaultLocation } from '../../../services/useDefaultLocation';

/** Leads to the pharmacy, which says so when nothing can be delivered. */
export function useShopping() {
  const navigation = useNavigation();
  const { check } = useDefaultLocation();
  return useAction(
    async () => {
      const { visible, headerText } = await check();
      return () => navigation.navigate('Pharmacy', { hasDefaultLocation: visible, modalHeaderText: headerText });
    },
    { spinner: false },
  );
}
