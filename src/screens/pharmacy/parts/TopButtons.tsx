/*
 * Sets the cart button at a header's end, and the concierge button beside it where asked for.
 * `FeaturedPage` leaves that out and shows the cart alone.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { CartButton } from '../../../components/header/CartButton';
import { ConciergeButton } from '../../../components/header/ConciergeButton';

/** The end of the pharmacy's headers. */
export function TopButtons({ showConciergeButton = false }: { showConciergeButton?: boolean }) {
  return (
    <View style={styles.row}>
      <CartButton />
      {showConciergeButton && <ConciergeButton size="7" />}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: space(3) } });
