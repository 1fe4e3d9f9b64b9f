/*
 * Stands between the cart and the checkout and offers two ways on. One button fetches the default
 * address and opens it on the map for editing; the other leaves at once through onPress. The
 * address travels by LocationStore, and the route parameters only say how the map is to treat it.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { GetDefaultDeliveryAddress } from '../../../graphql/AddressQueries';
import { client } from '../../../services/client';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { LocationStore } from '../../../stores/LocationStore';

type Props = {
  /** The address is complete: on to the checkout. */
  onPress: () => void;
  /**
   * Called only when an address was found and the map is about to open. The other way out doesn't
   * call it, so onPress has to close the modal itself, as Cart's does.
   */
  closeModal: () => void;
};

/** Asks before the first order whether the address says all that a rider needs. */
export function AddressModal({ onPress, closeModal }: Props) {
  const navigation = useNavigation();
  // The work has two halves: the async part only reads, and what changes stores and screens is
  // handed back to useAction as a function.
  const { run, busy } = useAction(
    async () => {
      // Apollo's cache is passed over for this read, so an address that was changed elsewhere
      // isn't opened for editing in its old state.
      const { data } = await client.query({ query: GetDefaultDeliveryAddress, fetchPolicy: 'network-only' });
      const address = data?.getDefaultDeliveryAddress;
      // Thrown before the function below is handed back: the modal stays open and neither store is
      // touched.
      if (!address?._id) throw new Error('There is no default address yet. Choose one under "Delivery to".');
      return () => {
        closeModal();
        CheckoutStore.setIsAddressCheckout(true);
        // Both stores are filled before the navigation, so the details are in place when the map
        // first renders.
        LocationStore.setFullAddressDetails({ ...address, editAddress: true });
        // An address of type HISTORY gives { editAddress: true, addAddressType: 'SAVED' }; for
        // another type the spread of false adds nothing and only editAddress is passed.
        navigation.navigate('AddressMap', { editAddress: true, ...(address.type === 'HISTORY' && { addAddressType: 'SAVED' }) });
      };
    },
    { spinner: false },
  );
  return (
    <View style={styles.content}>
      <Text role="heading" font="Gilroy-Bold" size="xl" align="center">
        Please Input Your Complete Address
      </Text>
      <Text color={greys['gray.500']} align="center">
        In order for us to serve you better and avoid inconvenience with your medicine delivery, please make sure to input your
        complete and correct address.
      </Text>
      <View style={styles.buttons}>
        <TouchButton
          title={busy ? 'Please wait...' : 'Update Address'}
          onPress={run}
          disabled={busy !== false}
          bg={Colors.primary}
          fontColor={Colors.white}
          style={busy !== false && styles.waiting}
        />
        <TouchButton title="Address is Updated" onPress={onPress} />
      </View>
    </View>
  );
}

/**
 * The waiting style goes with disabled: both hang on busy being anything but false, so the button
 * fades exactly while it can't be pressed.
 */
const styles = StyleSheet.create({
  content: { gap: space(4), padding: space(4) },
  buttons: { gap: space(2) },
  waiting: { opacity: 0.3 },
});
