/*
 * Builds the result page for a package payment that failed, with a way to retry, a way home and a
 * help button. It starts no request itself: both buttons call what the caller passed in.
 */
import { useState } from 'react';

import { CloseButtonFilled } from '../../../assets/images/images';
import { useSeen } from '../../../components/checkout/useSeen';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { Text } from '../../../components/Text';
import { formatDate } from '../../../utils/dates';

type Props = {
  /** What the agents call the page. */
  helpPage: string;
  /**
   * Goes to the help button only; the order details don't show it.
   */
  transactionId?: string;
  /** Its page was over before anybody heard of it: the money may have moved. */
  isExpired?: boolean;
  tryAgain: () => void;
  goHome: () => void;
};

/** Says that a package's payment did not go through. */
export function PackageFailed({ helpPage, transactionId, isExpired, tryAgain, goHome }: Props) {
  // "Try Again" stays disabled until this is true, while the way home is open from the start.
  const isSeen = useSeen();
  // The initializer runs once, so later renders keep the same minute. It is the time at which this
  // page first rendered.
  const [now] = useState(() => formatDate(new Date(), 'dddd MMM D, YYYY | h:mm A'));
  return (
    <ResultPage
      right={<GetHelp page={helpPage} transactionNumber={transactionId} />}
      picture={CloseButtonFilled}
      pictureSize={68}
      title="Payment Failed"
      text={'Were not able to process your payment.\nPlease try again.'}
      keepsNotice
      notice={
        <>
          {!isExpired && <Text font="Gilroy-Bold">No payment was deducted on your account.</Text>}
          <Text>If you have concerns with this transaction, please reach out to our Get Help button above.</Text>
        </>
      }
      buttons={[
        { label: 'Try Again', disabled: !isSeen, onPress: tryAgain },
        { label: 'Back to home page', plain: true, onPress: goHome },
      ]}
    >
      <DetailRows title="Order Details" rows={[{ label: 'Transaction date', value: now }]} />
    </ResultPage>
  );
}
