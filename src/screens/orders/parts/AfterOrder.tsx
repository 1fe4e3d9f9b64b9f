/*
 * Shows up to two notes about an order, both of which can be absent. The refund note needs a look
 * marked as refunded, and then either the history view or a withdrawn order, so a declined order
 * seen while tracking gets none here. The help note depends on the history view alone. Since
 * readOrder clears isRefunded for an order that cost nothing, no refund is promised there.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { GetHelp } from '../../../components/header/GetHelp';
import { Text } from '../../../components/Text';
import type { Order } from '../order';

/** What comes back of the payment, and who can be asked about the order. */
export const AfterOrder = ({ order: { look, status }, isHistory }: { order: Order; isHistory: boolean }) => (
  <>
    {look?.isRefunded && (isHistory || status === 'withdraw') && (
      <View style={styles.refund}>
        <Text font="Gilroy-Bold">Payment will be refunded to you</Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          Terms and conditions applies. If you have concerns with this transaction, please reach out to our help support.
        </Text>
      </View>
    )}
    {isHistory && (
      <View style={styles.help}>
        <Text size="xs" color={Colors.secondaryBlack} align="center">
          For any questions and concerns regarding your order, feel free to contact us at
        </Text>
        <GetHelp page="Order Status Content" />
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  refund: { gap: space(1), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
  help: { alignItems: 'center', gap: space(1), padding: space(3) },
});
