/*
 * Draws the amount paid as a row that reports a tap to its owner. The bill may still be undefined,
 * and the row then shows a zero amount.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { IconDropdown } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { parsePaymentMethod } from '../../../components/consultations/paymentLabels';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { TransactionSnapshotQuery } from '../../../graphql/ConsultationQueries.generated';

/** What was paid; a tap shows what for. */
export function PaidRow({ bill, onPress }: { bill: TransactionSnapshotQuery | undefined; onPress: () => void }) {
  // A bill that has not arrived and a bill without a snapshot both end in an empty object, so the
  // reads below need no further checks.
  const { paymentDetails } = bill?.transactionSnapshot ?? {};
  // A missing or unreadable value gives NaN or zero, and both become 0. A value of "350.5" is
  // shown as ₱350.50, a missing one as ₱0.00.
  const amount = Number(paymentDetails?.amount?.value) || 0;
  // The logo of the payment method appears only above zero: with nothing paid, or nothing known
  // yet, there is no method to show.
  return (
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        Payment Details
      </Text>
      <Press onPress={onPress} style={styles.row}>
        <Text color={Colors.secondaryBlack} style={styles.label}>
          Amount paid <Text size="2xs" color={Colors.secondaryBlack}>(incl. VAT)</Text>
        </Text>
        {amount > 0 && <Picture source={parsePaymentMethod(paymentDetails?.method).logo} width={24} height={16} />}
        <Text font="Gilroy-Bold">{`₱${amount.toFixed(2)}`}</Text>
        <Picture source={IconDropdown} width={10} height={6} />
      </Press>
    </View>
  );
}

/**
 * The label takes the free width and so pushes logo, amount and arrow to the right edge.
 */
const styles = StyleSheet.create({
  block: { gap: space(1), alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 44 },
  label: { flex: 1 },
});
