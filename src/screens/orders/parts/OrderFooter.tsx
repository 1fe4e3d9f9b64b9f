/*
 * Draws the foot of the order page: the amount paid, then blocks that depend on the order and the
 * view. The refund note follows the look and status that readOrder set, the cancel button shows
 * for a new order only, and ordering again and help belong to the history view. The foot changes
 * nothing itself when cancelling; it calls onWithdraw, and the page asks for confirmation first.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Total } from '../../../components/checkout/Total';
import { GetHelp } from '../../../components/header/GetHelp';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import { peso } from '../../../utils/money';
import type { Order } from '../order';
import { useOrderAgain } from '../useOrderAgain';

/**
 * The parent should pass an onWithdraw that asks before it acts, as a single press calls it.
 */
type Props = { order: Order; isHistory: boolean; onWithdraw: () => void };

/** What was paid and what of it comes back, what can be done about the order, and who can be asked. */
export const OrderFooter = ({ order, isHistory, onWithdraw }: Props) => (
  <View style={styles.foot}>
    <PageFoot line>
      <Total title="Amount paid" amount={peso(order.perStore.grandTotal)} />
      {order.look?.isRefunded && (isHistory || order.status === 'withdraw') && (
        <View style={styles.refund}>
          <Text font="Gilroy-Bold">Payment will be refunded to you</Text>
          <Text size="xs" color={Colors.secondaryBlack}>
            Terms and conditions applies. If you have concerns with this transaction, please reach out to our help support.
          </Text>
        </View>
      )}
      {order.status === 'new' && (
        <ConsultationButton onPress={onWithdraw} buttonColor={Colors.red}>
          Cancel Order
        </ConsultationButton>
      )}
      {isHistory && (
        <>
          <OrderAgain order={order} />
          <View style={styles.help}>
            <Text size="xs" color={Colors.secondaryBlack} align="center">
              For any questions and concerns regarding your order, feel free to contact us at
            </Text>
            <GetHelp page="Order Status Content" />
          </View>
        </>
      )}
    </PageFoot>
  </View>
);

/**
 * A component of its own so that useOrderAgain runs only where the button is drawn. Called in
 * OrderFooter, the hook would run for tracked orders too, since hooks cannot sit behind a
 * condition.
 */
function OrderAgain({ order }: { order: Order }) {
  // Takes the lines as first ordered, not those the pharmacy packed, so a replaced item is asked
  // for again in its original form.
  const { run, busy } = useOrderAgain(order.ordered, order.logo);
  return <TouchButton title="Order Again" onPress={run} loading={busy} bg={Colors.primary} fontColor={Colors.white} />;
}

const styles = StyleSheet.create({
  foot: { backgroundColor: Colors.white },
  refund: { gap: space(1), padding: space(3), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
  help: { alignItems: 'center' },
});
