import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { IconDropdown } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { GET_TRANSACTION_SNAPSHOT } from '../../graphql/ConsultationQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { Press } from '../buttons/Press';
import { NextPage } from '../lists/NextPage';
import { Shimmer } from '../lists/Shimmer';
import { BottomSheetModalWithBackDrop } from '../overlays/BottomSheetModalWithBackDrop';
import type { SheetHandle } from '../overlays/sheetProps';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { BookingBottomSheetContent, TransactionSnapShotLoader } from './BookingBottomSheetContent';
import { methodSign } from './paymentLabels';

type Props = {
  /** Undefined while the consultation loads, null for one without a transaction. */
  transactionId: string | null | undefined;
  /** Before the amount, where no money was paid: what paid in its place. */
  whenFree?: ReactNode;
  /** What the amount is, and what it holds. */
  title?: [what: string, holds: string];
};

/**
 * What a consultation cost, once that is known: nobody who has paid reads of ₱0.00. A sheet tells what for: by itself as
 * the page opens, and after that with a tap.
 */
export function Bill({ transactionId, whenFree, title = ['Amount paid', '(incl. VAT)'] }: Props) {
  const { data, error, refetch } = useFreshQuery(GET_TRANSACTION_SNAPSHOT, transactionId ? { variables: { transactionId } } : undefined);
  const isKnown = data !== undefined || transactionId === null;
  const sheet = useRef<SheetHandle>(null);
  useEffect(() => sheet.current?.present(), []);

  const { amount: paid, method } = data?.transactionSnapshot?.paymentDetails ?? {};
  const amount = Number(paid?.value) || 0;
  const sign = methodSign(method);
  return (
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        Payment Details
      </Text>
      <Press onPress={() => sheet.current?.present()} style={styles.row}>
        <Text color={Colors.secondaryBlack} style={styles.label}>
          {title[0]} <Text size="2xs" color={Colors.secondaryBlack}>{title[1]}</Text>
        </Text>
        {data && amount === 0 && whenFree}
        {amount > 0 && sign && <Picture source={sign.logo} width={22} height={18} />}
        {isKnown && <Text font="Gilroy-Bold">{`₱${amount.toFixed(2)}`}</Text>}
        {!isKnown && !error && <Shimmer width={70} height={19} />}
        <Picture source={IconDropdown} width={18} height={18} />
      </Press>
      <BottomSheetModalWithBackDrop hidesPage ref={sheet} snapPoints={['40%']} label="Payment Details">
        {isKnown || error ? (
          <BookingBottomSheetContent data={data} onPressClose={() => sheet.current?.dismiss()}>
            {!isKnown && <NextPage error="We couldn’t load the details of your payment." load={() => void refetch().catch(() => undefined)} />}
          </BookingBottomSheetContent>
        ) : (
          <TransactionSnapShotLoader />
        )}
      </BottomSheetModalWithBackDrop>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space(1), alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 44 },
  label: { flex: 1 },
});
