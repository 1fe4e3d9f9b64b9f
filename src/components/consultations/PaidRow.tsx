/*
 * Draws the amount paid as a row to press, with the logo of the method and whatever the caller
 * puts before it. Amount and method come from the same snapshot, and `amountPaid` is exported so
 * that others read the amount by the same rule.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { IconDropdown } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import type { TransactionSnapshotQuery } from '../../graphql/ConsultationQueries.generated';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { methodSign } from './paymentLabels';

/**
 * A missing bill or amount becomes 0 instead of NaN, so the result can always be formatted:
 * '450.5' shows as ₱450.50, and no bill as ₱0.00.
 */
export const amountPaid = (bill: TransactionSnapshotQuery | undefined) => Number(bill?.transactionSnapshot?.paymentDetails?.amount?.value) || 0;

type Props = {
  bill: TransactionSnapshotQuery | undefined;
  onPress: () => void;
  /** Before the amount: what paid in place of money. */
  children?: ReactNode;
};

/** What was paid; a tap shows what for. */
export function PaidRow({ bill, onPress, children }: Props) {
  const amount = amountPaid(bill);
  // Without a known method only the logo is left out; the amount stays.
  const method = methodSign(bill?.transactionSnapshot?.paymentDetails?.method);
  return (
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        Payment Details
      </Text>
      <Press onPress={onPress} style={styles.row}>
        <Text color={Colors.secondaryBlack} style={styles.label}>
          Amount Paid <Text size="2xs" color={Colors.secondaryBlack}>(Incl. VAT)</Text>
        </Text>
        {children}
        {method && <Picture source={method.logo} width={22} height={18} />}
        <Text font="Gilroy-Bold">{`₱${amount.toFixed(2)}`}</Text>
        <Picture source={IconDropdown} width={10} height={6} />
      </Press>
    </View>
  );
}

/**
 * `label` takes the spare width and so pushes the amount and the arrow to the right end.
 */
const styles = StyleSheet.create({
  block: { gap: space(1), alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 44 },
  label: { flex: 1 },
});
