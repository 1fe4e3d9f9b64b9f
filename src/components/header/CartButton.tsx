/*
 * A header button that opens the cart and shows from the shared cart store whether it holds
 * something. It also has the items counted anew when the default location changes, so the dot
 * depends on two stores.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { shoppingCart } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { logEvent } from '../../services/AnalyticsLogger';
import { CartStore } from '../../services/CartStore';
import { LocationStore } from '../../stores/LocationStore';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';

type Props = { eventAnalytics?: { eventTag: string; eventDefinition: string } };

/** Leads to the cart; a dot tells that something is in it. */
export function CartButton({ eventAnalytics }: Props) {
  const navigation = useNavigation();
  const { cartItemsCount } = useSnapshot(CartStore.store);
  // The coordinates serve only to trigger the count below, which runs on mount and after a change
  // of either one. A count that fails is swallowed, and the button goes on with the number in the
  // store.
  const { longitude, latitude } = useSnapshot(LocationStore.store).DefaultLocation;
  // The cart can be counted once the delivery place is known.
  useEffect(() => void CartStore.updateCartItemsCount().catch(() => undefined), [longitude, latitude]);

  function open() {
    if (eventAnalytics) logEvent(eventAnalytics.eventTag, { event_definition: eventAnalytics.eventDefinition });
    navigation.navigate('Cart', { enabledBack: true });
  }

  // The dot has no text, so the label says in words that there are items.
  return (
    <Press aria-label={cartItemsCount > 0 ? 'Cart, with items' : 'Cart'} hitSlop={10} onPress={open} style={styles.button}>
      <Picture source={shoppingCart} width={space(6)} height={space(6)} />
      {cartItemsCount > 0 && <View style={styles.dot} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: { marginRight: space(1) },
  dot: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: Colors.white,
    backgroundColor: Colors.red,
  },
});
