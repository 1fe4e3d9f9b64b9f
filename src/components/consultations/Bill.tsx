import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { IconDropdown } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import type { ConsultationEvent } from '../../graphql/ConsultationQueries';
import { isConsultationOver } from '../../services/consultations/standing';
import { methodSign } from '../../services/payments/methods';
import { peso } from '../../utils/money';
import { Press } from '../buttons/Press';
import { Separator } from '../layout/Separator';
import { NextPage } from '../lists/NextPage';
import { Shimmer } from '../lists/Shimmer';
import { DeepBackdrop } from '../overlays/CustomBackdrop';
import { Sheet } from '../overlays/Sheet';
import type { SheetHandle } from '../overlays/sheetProps';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { BookingBottomSheetContent, TransactionSnapShotLoader } from './BookingBottomSheetContent';
import { useBill } from './useBill';

type Props = {
  /** Undefined while the consultation loads. */
  event: Pick<ConsultationEvent, 'transactionId' | 'status'> | undefined;
  /** Before the amount, where no money was paid: what paid in its place. */
  whenFree?: ReactNode;
  /** What the amount is, and what it holds. */
  title?: [what: string, holds: string];
};

/**
 * What a consultation cost, once that is known: nobody who has paid reads of ₱0.00. A sheet tells what for: by itself as
 * the page opens, and after that with a tap.
 */
export function Bill({ event, whenFree, title = ['Amount paid', '(incl. VAT)'] }: Props) {
  const { bill, amount, paid, isCovered, failed, refetch } = useBill(event?.transactionId);
  const sheet = useRef<SheetHandle>(null);
  useEffect(() => sheet.current?.present(), []);

  // It was paid, and nobody can tell how much. Right after the payment its status may still be the one before.
  if (event?.transactionId === null && !isConsultationOver(event.status)) return null;

  const isPaid = event && !isConsultationOver(event.status) ? 'Your consultation is paid. ' : '';
  const sign = methodSign(bill?.transactionSnapshot?.paymentDetails?.method);
  return (
    <View style={styles.block}>
      <Separator style={styles.line} />
      <Text role="heading" font="Gilroy-Bold" size="md">
        Payment Details
      </Text>
      <Press onPress={() => sheet.current?.present()} style={styles.row}>
        <Text color={Colors.secondaryBlack} style={styles.label}>
          {title[0]} <Text size="2xs" color={Colors.secondaryBlack}>{title[1]}</Text>
        </Text>
        {isCovered && whenFree}
        {amount !== undefined && amount > 0 && sign && <Picture source={sign.logo} width={22} height={18} />}
        {paid !== undefined && <Text font="Gilroy-Bold">{peso(paid)}</Text>}
        {paid === undefined && !failed && <Shimmer width={70} height={19} />}
        <Picture source={IconDropdown} width={18} height={18} />
      </Press>
      <Sheet ref={sheet} backdrop={DeepBackdrop} snapPoints={['40%']} label="Payment Details">
        {amount !== undefined || failed ? (
          <BookingBottomSheetContent data={bill} onPressClose={() => sheet.current?.dismiss()}>
            {amount === undefined && <NextPage error={`${isPaid}We couldn’t load the details of your payment.`} load={() => void refetch().catch(() => undefined)} />}
          </BookingBottomSheetContent>
        ) : (
          <TransactionSnapShotLoader />
        )}
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space(1), alignSelf: 'stretch' },
  line: { marginBottom: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 44 },
  label: { flex: 1 },
});
