/*
 * Asks for confirmation, then deletes the address and leaves for the address list. The parent owns
 * whether the dialog is open; this component owns the running deletion.
 */
import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { useAction } from '../../../components/useAction';
import { showAlert } from '../../../platform/alert';
import { deleteAddress } from '../../../services/places/addressBook';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { alertError } from '../alertError';

type Props = { id: string; modalShow: boolean; onCancelPress: () => void };

export function RemoveAddressModal({ id, modalShow, onCancelPress }: Props) {
  const navigation = useNavigation();
  const { run, busy } = useAction(
    async () => {
      // Must succeed before anything else happens: if it throws, the checkout keeps its address
      // and nobody is sent to the list.
      await deleteAddress(id);
      // Nothing is ordered to an address that is gone.
      if (CheckoutStore.store.addressId === id) CheckoutStore.setAddressId(null);
      // The navigation and the message are handed back as a function, so they belong only to a
      // deletion that went through.
      return () => {
        navigation.navigate('Address', undefined, { merge: true });
        showAlert({ title: 'Address Removed!' });
      };
    },
    { spinner: false, saves: true, onFailure: alertError },
  );
  return (
    <DialogCard
      open={modalShow}
      title="Are you sure to delete this saved address?"
      sideBySide
      buttons={[
        { label: 'Yes, delete', plain: true, color: Colors.red, onPress: run, loading: busy },
        { label: 'No, go back', color: Colors.red, onPress: onCancelPress },
      ]}
    />
  );
}
