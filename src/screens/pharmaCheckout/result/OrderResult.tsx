/*
 * Lays out the closing page of a medicine order in one of two forms, chosen by `isWhole` alone. It
 * fetches nothing: callers hand in the sums, the pharmacy blocks as children and the main button.
 * In the successful form the total stands above the buttons and the address is shown; otherwise
 * the total moves in among the payment details and a notice points to Customer Support. The cross
 * and the home button both go through `leave`, which ends the order, while `wayOn` does only what
 * its caller gave it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { cardSuccess, errorCard, location } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import type { Action } from '../../../components/buttons/ActionButtons';
import { AmountRow } from '../../../components/checkout/AmountRow';
import { Total } from '../../../components/checkout/Total';
import { HelpAndConcierge } from '../../../components/header/GetHelp';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { goHome } from '../../../navigation/navigationRef';
import { peso } from '../../../utils/money';
import { endOrder } from '../endOrder';
import { PaymentDetails } from '../parts/PaymentDetails';

/** What the agents call the page, last blank and all. */
export const ORDER_RESULT = 'Failed Payment Process in Pharma ';

type Props = {
  /**
   * Left out it counts as false, so a caller that says nothing gets the failure form;
   * PaymentRefused relies on that. Free delivery is also shown only when this is true.
   */
  isWhole?: boolean;
  /** It was changed in the checkout after it had been begun. */
  isEarlier?: boolean;
  transactionId?: string;
  /** Pharmacy by pharmacy. */
  children: ReactNode;
  /**
   * Taken from the parameter of PaymentDetails, so the two can't drift apart.
   */
  amounts: Parameters<typeof PaymentDetails>[0]['priced'];
  address?: { name?: string | null; fullAddress?: string | null } | null;
  /**
   * Written with two decimals: 1234.5 becomes "1234.50". It has to be a number, so a caller that
   * doesn't know the sum passes 0.
   */
  paid: number;
  /** What comes back of it, for what no pharmacy could pack. */
  refund?: number;
  /**
   * Kept apart from `paid`, where 0 may also stand for a sum that nobody could read. It matters
   * only in the failure form.
   */
  isNothingPaid: boolean;
  wayOn: Action;
};

/** The next checkout starts afresh. */
function leave() {
  // Navigation comes before the order is ended. PaymentRefused lists its pharmacies live from
  // CheckoutStore, so a change there would show on a page that is still standing.
  goHome();
  // After TransactionOrderPayment this is the second call, as that page ends the order on landing;
  // after PaymentRefused it is the first. It has to bear both.
  endOrder();
}

/** The page that ends an order of medicines, well or badly. */
export const OrderResult = ({ isWhole = false, isEarlier = false, transactionId, children, amounts, address, paid, refund = 0, isNothingPaid, wayOn }: Props) => (
  <ResultPage
    left={<CloseCross atStart onPress={leave} />}
    right={<HelpAndConcierge page={ORDER_RESULT} transactionNumber={transactionId} />}
    picture={isWhole ? cardSuccess : errorCard}
    pictureSize={68}
    title={isWhole ? 'Payment Successful' : 'Something went wrong'}
    text={
      <>
        {isWhole
          ? 'Thank you! Your payment has been confirmed. Your transaction details are listed below.'
          : 'We were unable to process some of your orders. Please see details below and try again.'}
        {isEarlier && <Text font="Gilroy-Bold" size="md"> This is the order that you began earlier: what you have changed since isn’t in it.</Text>}
      </>
    }
    notice={
      !isWhole && (
        <>
          {isNothingPaid && <Text font="Gilroy-Bold">No payment was deducted on your account.</Text>}
          <Text color={Colors.secondaryBlack}>If you have concerns regarding this transaction, please reach out to our Customer Support.</Text>
        </>
      )
    }
    aboveButtons={isWhole && <Total title="Amount paid" amount={paid.toFixed(2)} style={styles.amount} />}
    buttons={[wayOn, { label: 'Back to home page', plain: true, onPress: leave }]}
  >
    {isWhole && address && (
      <View style={styles.address}>
        <Picture source={location} width={40} height={40} />
        <View style={styles.texts}>
          <Text font="Gilroy-Bold">{address.name || 'Deliver to'}</Text>
          <Text size="xs" color={Colors.secondaryBlack}>
            {address.fullAddress}
          </Text>
        </View>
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
      <PaymentDetails priced={{ ...amounts, isFreeDelivery: isWhole && amounts.isFreeDelivery }} />
      {!isWhole && <Total title="Total Amount" amount={paid.toFixed(2)} style={styles.amount} />}
      {refund > 0 && <AmountRow label="To be refunded" value={peso(refund)} />}
    </View>
  </ResultPage>
);

/**
 * `amount` serves both places of the total, of which one form shows only one.
 */
const styles = StyleSheet.create({
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: space(3),
    padding: space(3),
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  texts: { flex: 1, gap: 2 },
  block: { alignSelf: 'stretch', gap: space(3) },
  amount: { padding: space(3), borderRadius: radii.card, backgroundColor: Colors.lightGrayer },
});
