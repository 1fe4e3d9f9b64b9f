import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { cardSuccess, errorCard } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import type { Action } from '../../../components/buttons/ActionButtons';
import { ConciergeButton } from '../../../components/header/ConciergeButton';
import { GetHelp } from '../../../components/header/GetHelp';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Text } from '../../../components/Text';
import { goHome } from '../../../navigation/navigationRef';
import { PaymentDetails } from '../parts/PaymentDetails';

type Props = {
  isWhole?: boolean;
  transactionId?: string;
  /** Pharmacy by pharmacy. */
  children: ReactNode;
  amounts: Parameters<typeof PaymentDetails>[0]['priced'];
  address?: { name?: string | null; fullAddress?: string | null } | null;
  paid: number;
  notice?: ReactNode;
  buttons: readonly Action[];
};

/** The page that ends an order of medicines, well or badly. */
export const OrderResult = ({ isWhole = false, transactionId, children, amounts, address, paid, notice, buttons }: Props) => (
  <ResultPage
    left={<CloseCross onPress={goHome} />}
    right={
      <View style={styles.help}>
        <GetHelp page="Failed Payment Process in Pharma " transactionNumber={transactionId} />
        <ConciergeButton size="7" />
      </View>
    }
    picture={isWhole ? cardSuccess : errorCard}
    pictureSize={68}
    title={isWhole ? 'Payment Successful' : 'Something went wrong'}
    text={
      isWhole
        ? 'Thank you! Your payment has been confirmed. Your transaction details are listed below.'
        : 'We were unable to process some of your orders. Please see details below and try again.'
    }
    notice={notice}
    buttons={buttons}
  >
    {address && (
      <View style={styles.address}>
        <Text font="Gilroy-Bold">{address.name || 'Deliver to'}</Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          {address.fullAddress}
        </Text>
      </View>
    )}
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        Transaction Details
      </Text>
      {children}
    </View>
    <View style={styles.block}>
      <Text role="heading" font="Gilroy-Bold" size="md">
        Payment Details
      </Text>
      <PaymentDetails priced={amounts} />
      <View style={styles.paid}>
        <Text font="Gilroy-Bold" size="md">
          {isWhole ? 'Amount paid' : 'Total Amount'}
          <Text size="xs" color={Colors.secondaryBlack}>{' (incl. VAT)'}</Text>
        </Text>
        <Text font="Gilroy-Bold" size="xl">
          {paid.toFixed(2)}
        </Text>
      </View>
    </View>
  </ResultPage>
);

/** What stands under the amount of an order that didn't go through. */
export const NothingPaid = () => (
  <>
    <Text font="Gilroy-Bold">No payment was deducted on your account.</Text>
    <Text color={Colors.secondaryBlack}>If you have concerns regarding this transaction, please reach out to our Customer Support.</Text>
  </>
);

const styles = StyleSheet.create({
  help: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  address: { alignSelf: 'stretch', gap: 2, padding: space(3), borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
  block: { alignSelf: 'stretch', gap: space(3) },
  paid: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: space(3), borderTopWidth: 1, borderTopColor: Colors.lighterGray },
});
