/*
 * Turns one transaction snapshot into the content of a payment sheet: a row for each line of the
 * breakdown, the payment option and a foot with the total. Everything is worked out from `data` on
 * each render, and a missing snapshot ends as no lines and a total of zero. Children come above
 * the lines and take the foot away, so a message about an unreadable bill isn't followed by a
 * total of ₱0.00. The loader is separate: the caller chooses between it and the content, and both
 * use the same styles.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import type { TransactionSnapshotQuery } from '../../graphql/ConsultationQueries.generated';
import { methodSign } from '../../services/payments/methods';
import { asWritten } from '../../utils/money';
import { Shimmer } from '../lists/Shimmer';
import { CloseCross } from '../overlays/CloseCross';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { parseFeeType } from './paymentLabels';

/**
 * The cast below checks only that the breakdown is an array, not what its entries hold, so each
 * field may be missing here.
 */
type Line = { type?: string | null; value?: number | string | null; discount?: boolean | null };

type Props = { data: TransactionSnapshotQuery | undefined; onPressClose: () => void; /** In place of a bill that couldn't be read. */ children?: ReactNode };

/** What a consultation cost, line by line, and how it was paid: the content of a sheet. */
export function BookingBottomSheetContent({ data, onPressClose, children }: Props) {
  // The empty object lets the destructuring work before there is a snapshot; both names are then
  // undefined.
  const { breakdown, paymentDetails } = data?.transactionSnapshot ?? {};
  // Whatever isn't an array counts as no lines, so `map` can't throw on it.
  const lines = Array.isArray(breakdown) ? (breakdown as Line[]) : [];
  // Without an amount this is NaN. `NaN > 0` is false, which leaves the payment option out, and
  // `paid || 0` in the foot makes it ₱0.00. An amount of '500' becomes 500 and shows as ₱500.00.
  const paid = Number(paymentDetails?.amount?.value);
  // Where no method is found, the payment option row still shows for a paid bill, with no logo and
  // an empty label.
  const method = methodSign(paymentDetails?.method);
  return (
    <View>
      <View style={styles.content}>
        <View style={styles.row}>
          <Text role="heading" font="Gilroy-Bold" size="md">
            Payment Details
          </Text>
          <CloseCross onPress={onPressClose} />
        </View>
        {children}
        {lines.map(({ type, value, discount }, index) => (
          <View key={`${type}-${index}`} style={styles.row}>
            <Text size="xs" color={Colors.secondaryBlack}>
              {parseFeeType(type)}
            </Text>
            <Text size="xs" color={discount ? Colors.primary : Colors.black}>{asWritten(discount ? '-₱' : '₱', value)}</Text>
          </View>
        ))}
        {paid > 0 && (
          <View style={styles.row}>
            <Text size="xs" color={Colors.secondaryBlack}>
              Payment option
            </Text>
            <View style={styles.method}>
              {method && <Picture source={method.logo} width={17} height={14} />}
              <Text font="Gilroy-Bold" size="xs">
                {method?.label ?? ''}
              </Text>
            </View>
          </View>
        )}
      </View>
      {!children && (
        <View style={[styles.row, styles.foot]}>
          <Text font="Gilroy-Bold" size="md">
            Amount paid<Text size="2xs">{' (incl. VAT)'}</Text>
          </Text>
          <Text font="Gilroy-Bold" size="md">{`₱${(paid || 0).toFixed(2)}`}</Text>
        </View>
      )}
    </View>
  );
}

/** Stands in for the bill while it loads. */
export const TransactionSnapShotLoader = () => (
  <View role="progressbar" aria-label="Loading" style={styles.content}>
    <View style={styles.row}>
      <Shimmer width="40%" height={24} />
      <Shimmer width={20} height={24} />
    </View>
    {[0, 1, 2].map((line) => (
      <View key={line} style={styles.row}>
        <Shimmer width="48%" height={22} />
        <Shimmer width={60} height={24} />
      </View>
    ))}
    <Shimmer height={50} />
  </View>
);

/**
 * `foot` lies outside `content`, so its grey reaches from edge to edge; it repeats the horizontal
 * padding of `content` to keep its text in line with the rows above.
 */
const styles = StyleSheet.create({
  content: { gap: space(3), paddingHorizontal: space(5), paddingBottom: space(5) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(2) },
  method: { flexDirection: 'row', alignItems: 'center', gap: space(1.5) },
  foot: { height: 62, paddingHorizontal: space(5), backgroundColor: Colors.lightGrayer },
});
