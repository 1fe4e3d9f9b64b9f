import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { type ReactNode, useState } from 'react';

import { errorCard } from '../../assets/images/images';
import { useSeen } from '../checkout/useSeen';
import { HelpAndConcierge } from '../header/GetHelp';
import { DetailRows } from '../layout/DetailRows';
import { ResultPage } from '../layout/ResultPage';
import { Text } from '../Text';
import { ASKS_FOR_HELP, CONSULTATION_UNPAID, ConsultationPaymentFailed } from './ConsultationPaymentFailed';

dayjs.extend(localizedFormat);

type Props = {
  onclose: () => void;
  tryAgain: () => void;
  /** Of a consultation: the page then tells which one. */
  eventId?: string;
  /** What is due for it, as numeric text. */
  totalAmountSummary?: string;
  /** What the agents call the page. */
  helpPage?: string;
  /** By which they know the payment; a consultation has its own. */
  transactionNumber?: string;
  /** At the start of the top row: the way back, where the page took a payment's place. */
  left?: ReactNode;
  /** Its page was over before anybody heard of it: the money may have moved. */
  isExpired?: boolean;
};

/** Says that a payment did not go through. Only for one that the backend or the gateway refused. */
export const PaymentFailed = ({ onclose, tryAgain, eventId, helpPage, transactionNumber, isExpired, ...rest }: Props) =>
  eventId ? (
    <ConsultationPaymentFailed eventId={eventId} tryAgain={tryAgain} {...rest} />
  ) : (
    <AnyPaymentFailed {...{ onclose, tryAgain, helpPage, transactionNumber, isExpired }} left={rest.left} />
  );

function AnyPaymentFailed({ onclose, tryAgain, left, helpPage = CONSULTATION_UNPAID, transactionNumber, isExpired }: Omit<Props, 'eventId' | 'totalAmountSummary'>) {
  const isSeen = useSeen();
  const [date] = useState(() => dayjs().format('LLLL'));
  return (
    <ResultPage
      left={left}
      right={<HelpAndConcierge page={helpPage} event={ASKS_FOR_HELP} transactionNumber={transactionNumber} />}
      picture={errorCard}
      pictureSize={68}
      title="Payment failed"
      text="Were not able to process your payment. Please try again."
      notice={
        <>
          {!isExpired && <Text font="Gilroy-Bold">No payment was deducted on your account.</Text>}
          <Text>
            If you have concerns with this transaction, please reach out to our<Text font="Gilroy-SemiBold"> Help support</Text> button above.
          </Text>
        </>
      }
      buttons={[
        { label: 'Try Again', disabled: !isSeen, onPress: tryAgain },
        { label: 'Back to Home Page', plain: true, onPress: onclose },
      ]}
    >
      <DetailRows title="Order Details" rows={[{ label: 'Transaction date', value: date }]} />
    </ResultPage>
  );
}
