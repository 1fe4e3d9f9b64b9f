/*
 * Turns a past order into flat rows and draws one such row as a card. mapPastOrders takes the rows
 * that mapOrders yields and adds the date, payment reference and ordered flag;
 * TransactionHistoryItem then picks its closing words from ends by status. Pressing the card opens
 * OrderStatusContent with isTransactionHistory set to true, where ActiveOrderItem passes false.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Colors } from '../../../assets/colors';
import { iconOrderedPrescription } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { useMotion } from '../../../components/motion';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { latestStep, mapOrders, orderLooks, type OrderRow } from '../../../services/orders/orderStatus';
import { formatDate } from '../../../utils/dates';
import type { PastOrder } from '../graphql/HistoryQueries';

/**
 * date and transactionNumber may be missing, since both are read through optional chaining;
 * isOrdered is a plain boolean.
 */
type PastOrderRow = OrderRow & { date: string | null | undefined; transactionNumber: string | null | undefined; isOrdered: boolean };

/**
 * When mapOrders yields several rows, they share one date, payment reference and flag, as these
 * are read from the order and not from the row. Comparing isOrdered with true turns null or
 * undefined into false.
 */
export const mapPastOrders = (order: PastOrder): PastOrderRow[] =>
  mapOrders(order).map((row) => ({
    ...row,
    date: latestStep(order.pharmacyDetails?.orderStatusTimeline)?.createdAt,
    transactionNumber: order.transactionDetails?.paymentReferenceId,
    isOrdered: order.transactionDetails?.isOrdered === true,
  }));

/**
 * Partial makes a lookup possibly undefined, which forces the caller to test for a status without
 * an entry. Each line ends in a space because the date is appended directly, as in 'Order failed
 * on ' + 'Mar 2, 2024 9:05 AM'.
 */
const ends: Partial<Record<string, { line: string; color: string }>> = {
  cancelled: { line: 'Order cancelled on ', color: Colors.red },
  completed: { line: 'Successfully delivered on ', color: Colors.black },
  declined: { line: 'Order declined on ', color: Colors.red },
  failed: { line: 'Order failed on ', color: Colors.red },
  withdraw: { line: 'Order withdrawn on ', color: Colors.secondaryBlack },
};

/** An order of medicines that is over. */
export function TransactionHistoryItem({ data: { status, orderId, pharmacy, transactionNumber, date, isOrdered } }: { data: PastOrderRow }) {
  const navigation = useNavigation();
  // Undefined for a status outside ends: the title and the dated line are then left out, while the
  // pharmacy and transaction number still show.
  const end = ends[status];
  const appearing = useMotion('appear');
  return (
    <Animated.View key={status} style={appearing}>
      <Press onPress={() => navigation.navigate('OrderStatusContent', { orderId, isTransactionHistory: true })} style={styles.row}>
        <View style={styles.texts}>
          <Text size="sm" color={greys['gray.500']}>
            {pharmacy}
          </Text>
          <Text size="xs" color={greys['gray.500']}>
            {transactionNumber}
          </Text>
          {end && (
            <>
              <Text font="Gilroy-Bold" size="lg" color={end.color}>
                {orderLooks[status]?.title}
              </Text>
              <Text size="xs" color={greys['gray.500']}>
                {end.line + formatDate(date, 'MMM D, YYYY h:mm A')}
              </Text>
            </>
          )}
        </View>
        {isOrdered && <Picture source={iconOrderedPrescription} width={50} height={50} label="Already ordered" />}
      </Press>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    marginBottom: space(3),
    padding: space(4),
    borderWidth: 1,
    borderRadius: radii.card,
    borderColor: Colors.lighterGray,
  },
  texts: { flex: 1, gap: 2 },
});
