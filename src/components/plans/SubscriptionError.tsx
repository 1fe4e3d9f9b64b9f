/*
 * Fills a result page for a refused plan payment: the message, the time, a retry, a way home and
 * two ways to customer support. The caller owns the payment, so a retry reaches it through a
 * callback; `planPaymentPage` passes `chooseAgain` for that and `goHome` for `onclose`. The button
 * back to the home page uses neither and resets the navigation itself.
 */
import { useState } from 'react';

import { Colors } from '../../assets/colors';
import { errorCard } from '../../assets/images/images';
import { resetTo } from '../../navigation/navigationRef';
import { useCustomerSupport } from '../../services/support/useCustomerSupport';
import { formatDate } from '../../utils/dates';
import { closeThen } from '../../utils/flow';
import { lineSlop } from '../../utils/hitSlop';
import { Press } from '../buttons/Press';
import { DetailRows } from '../layout/DetailRows';
import { ResultPage } from '../layout/ResultPage';
import { Text } from '../Text';

type Props = {
  /** What the agents call the page. */
  page?: string;
  /** Runs before help opens from the note. */
  onclose?: () => void;
  tryAgain?: () => void;
};

/**
 * Stands in for callbacks that were not given, so the handlers can call them without a check.
 */
const nothing = () => {};

/** Says that a plan's payment did not go through. Only for one that was surely refused. */
export function SubscriptionError({ page = 'Transaction Failed In Subscription Payment Process', onclose = nothing, tryAgain = nothing }: Props) {
  // Taken once, when the page mounts, so the shown time stays put through re-renders. It is the
  // device's clock at that moment, not a time that came with the payment.
  const [now] = useState(() => formatDate(new Date(), 'dddd, MMMM D, YYYY h:mm A'));
  const { navigateCustomerSupport } = useCustomerSupport();
  const getHelp = () => void closeThen(350, () => navigateCustomerSupport(page));

  // The link in the note runs `onclose` first, for instance `goHome`, and only then asks for help;
  // the "Get Help" button skips `onclose`.
  function closeAndGetHelp() {
    onclose();
    getHelp();
  }

  return (
    <ResultPage
      right={
        <Press onPress={getHelp} hitSlop={lineSlop}>
          <Text font="Gilroy-Bold" color={Colors.primary}>
            Get Help
          </Text>
        </Press>
      }
      picture={errorCard}
      pictureSize={68}
      title="Payment failed"
      text="Were not able to process your payment. Please try again."
      notice={
        <>
          <Text font="Gilroy-Bold">No payment was deducted on your account.</Text>
          <Text>
            If you have concerns with this transaction, please reach out to our{' '}
            <Text role="link" font="Gilroy-Bold" color={Colors.primary} onPress={closeAndGetHelp}>
              Help support
            </Text>{' '}
            button above.
          </Text>
        </>
      }
      buttons={[
        { label: 'Try Again', onPress: tryAgain },
        { label: 'Back to Home Page', plain: true, onPress: () => resetTo('Dashboard') },
      ]}
    >
      <DetailRows title="Order Details" rows={[{ label: 'Transaction date', value: now }]} />
    </ResultPage>
  );
}
