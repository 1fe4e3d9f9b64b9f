import { useNavigation } from '@react-navigation/native';

import type { DeliveryAddressEntry } from '../../../graphql/AddressQueries';
import { LocationStore } from '../../../stores/LocationStore';

/** Opens an entry in the form; a place that was only used gets a label of its own there. */
export function useEditAddress() {
  const navigation = useNavigation();
  return (entry: DeliveryAddressEntry, addAddressType?: 'SAVED') => {
    LocationStore.setFullAddressDetails({ ...entry, editAddress: true });
    navigation.navigate('AddressMap', { editAddress: true, ...(addAddressType && { addAddressType }) });
  };
}
