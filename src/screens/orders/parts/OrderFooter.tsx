import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { Total } from '../../../components/checkout/Total';
import { PageFoot } from '../../../components/layout/PageFoot';
import { peso } from '../../../utils/money';
import type { Order } from '../order';
import { useOrderAgain } from '../useOrderAgain';

/** What was paid, and what can be done about the order. */
export const OrderFooter = ({ order, isHistory, onWithdraw }: { order: Order; isHistory: boolean; onWithdraw: () => void }) => (
  <View style={styles.foot}>
    <PageFoot line>
      <Total title="Amount paid" amount={peso(order.perStore.grandTotal)} />
      {order.status === 'new' && (
        <ConsultationButton onPress={onWithdraw} buttonColor={Colors.red}>
          Cancel Order
        </ConsultationButton>
      )}
      {isHistory && <OrderAgain order={order} />}
    </PageFoot>
  </View>
);

function OrderAgain({ order }: { order: Order }) {
  const { run, busy } = useOrderAgain(order.ordered, order.logo);
  return <TouchButton title="Order Again" onPress={run} loading={busy} bg={Colors.primary} fontColor={Colors.white} />;
}

const styles = StyleSheet.create({ foot: { backgroundColor: Colors.white } });
