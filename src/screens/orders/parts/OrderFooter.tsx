import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { ConsultationButton } from '../../../components/buttons/ConsultationButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { Text } from '../../../components/Text';
import { peso } from '../../../utils/money';
import type { readOrder } from '../order';

type Props = { order: ReturnType<typeof readOrder>; onWithdraw: () => void };

/** What was paid, what comes back of it, and the way out while no pharmacy has begun. */
export const OrderFooter = ({ order: { perStore, status }, onWithdraw }: Props) => (
  <View style={styles.foot}>
    <PageFoot line>
      <View style={styles.amount}>
        <Text font="Gilroy-Bold" size="md">
          Amount paid<Text size="xs" color={Colors.secondaryBlack}>{' (incl. VAT)'}</Text>
        </Text>
        <Text font="Gilroy-Bold" size="xl">
          {peso(perStore.grandTotal)}
        </Text>
      </View>
      {status === 'withdraw' && (
        <View style={styles.refund}>
          <Text font="Gilroy-Bold">Payment will be refunded to you</Text>
          <Text size="xs" color={Colors.secondaryBlack}>
            Terms and conditions applies. If you have concerns with this transaction, please reach out to our help support.
          </Text>
        </View>
      )}
      {status === 'new' && (
        <ConsultationButton onPress={onWithdraw} buttonColor={Colors.red}>
          Cancel Order
        </ConsultationButton>
      )}
    </PageFoot>
  </View>
);

const styles = StyleSheet.create({
  foot: { backgroundColor: Colors.white },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  refund: { gap: space(1), padding: space(3), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
});
