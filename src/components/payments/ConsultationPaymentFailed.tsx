/*
 * Shows the result page for one consultation whose payment didn't go through. Two queries feed it:
 * the payment named in `PaymentStore` gives the logo and a fallback amount, and the consultation
 * found by `eventId` gives the explanation, the card and the booking rows. The blocks that need
 * data are left out until it is there, while the title and the buttons don't wait for it. Both
 * queries keep partial data beside errors, so a failed one costs its own block and not the page.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { ConsultationDate, errorCard } from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import { GET_CONSULTATION_EVENT_BY_ID } from '../../graphql/ConsultationQueries';
import { PAYMENT_DETAILS } from '../../graphql/PaymentQueries';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { receiptLogo } from '../../services/payments/methods';
import { PaymentStore } from '../../stores/PaymentStore';
import { formatDate } from '../../utils/dates';
import { EventStatus } from '../../utils/enumerations';
import { peso } from '../../utils/money';
import { useSeen } from '../checkout/useSeen';
import { BookedTime } from '../consultations/BookedTime';
import { DoctorContainer } from '../consultations/DoctorContainer';
import { UserContainer } from '../consultations/UserContainer';
import { HelpAndConcierge } from '../header/GetHelp';
import { type DetailRow, DetailRows } from '../layout/DetailRows';
import { ResultPage } from '../layout/ResultPage';
import { Separator } from '../layout/Separator';
import { Shimmer } from '../lists/Shimmer';
import { CloseCross } from '../overlays/CloseCross';
import { Picture } from '../Picture';
import { Text } from '../Text';

type Props = {
  eventId: string;
  tryAgain: () => void;
  /** What is due, as numeric text; without it the payment's own amount shows. */
  totalAmountSummary?: string;
  /** In place of the way to the home page. */
  left?: ReactNode;
};

/** What the agents call the page. */
export const CONSULTATION_UNPAID = 'Consultation Failed Payment Process';

/**
 * The pair goes to `HelpAndConcierge` as its `event`, here and in `PaymentFailed`. `as const`
 * keeps it a tuple of two literals; without it the type would widen to `string[]`.
 */
export const ASKS_FOR_HELP = ['failed_payment_customer_support', 'clicked Get Help'] as const;

/**
 * Stands for every status but `SYSTEM_CANCELLED`, and also while the consultation isn't known yet.
 * The text of an expired one can therefore change once the answer arrives.
 */
const FAILED =
  'We encountered an error during the processing of your payment. Please choose another payment option or contact your issuing bank/e-wallet for assistance.';
/** No bank can help whoever took too long. */
export const CONSULTATION_EXPIRED =
  'Your consultation request has expired as no payment has been received within the given time period. Please try booking again.';

/**
 * A booking made on 5 March 2025 at 14:05 reads "Wednesday Mar 05, 2025 | 2:05 PM".
 */
const DATE = 'dddd MMM DD, YYYY | h:mm A';

/** Says that a consultation's payment did not go through, and which one. Only for one that was refused. */
export function ConsultationPaymentFailed({ eventId, tryAgain, totalAmountSummary, left }: Props) {
  const navigation = useNavigation();
  const isSeen = useSeen();
  const { paymentId } = useSnapshot(PaymentStore.store);
  // The query needs an id, so without one the hook gets no options at all. `payment` is then
  // undefined, and the amount hangs on `totalAmountSummary` alone.
  const payment = useFreshQuery(PAYMENT_DETAILS, paymentId ? { variables: { paymentId }, errorPolicy: 'all' } : undefined).data?.paymentDetails;
  // A cached consultation shows at once, and the server is still asked, because the status that
  // picks the text may have changed since.
  const { data, loading } = useFreshQuery(GET_CONSULTATION_EVENT_BY_ID, { variables: { eventId }, fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  const event = data?.getConsultationEventById;

  // `||` lets an empty string fall through to the payment's own amount, while "0" is a text with
  // content and wins. The cast only quiets the compiler: before the payment is read the value can
  // still be undefined.
  const amount = peso(totalAmountSummary || (payment?.amount as string));
  const logo = receiptLogo(payment?.method);
  // Rows without a value are dropped, so a consultation that has a date but no transaction number
  // gives one row. With none left, the heading goes too.
  const details: DetailRow[] = [
    { label: 'Transaction No.', value: event?.transactionId ?? '' },
    { label: 'Transaction date', value: formatDate(event?.createdAt, DATE) },
  ].filter(({ value }) => value);
  const due = (
    <View style={styles.amount}>
      {logo ? <Picture source={logo} width={28} height={28} /> : null}
      <Text font="Gilroy-Bold">{amount}</Text>
    </View>
  );

  // The cross stands in only where `left` is null or undefined. Try Again stays disabled until
  // `useSeen` returns true.
  return (
    <ResultPage
      left={left ?? <CloseCross atStart onPress={() => navigation.navigate('Dashboard')} />}
      right={<HelpAndConcierge page={CONSULTATION_UNPAID} event={ASKS_FOR_HELP} transactionNumber={event?.transactionId ?? undefined} />}
      picture={errorCard}
      pictureSize={68}
      title="Payment failed"
      text={event?.status === EventStatus.SYSTEM_CANCELLED ? CONSULTATION_EXPIRED : FAILED}
      buttons={[{ label: 'Try Again', disabled: !isSeen, onPress: tryAgain }]}
    >
      {loading && <Shimmer height={180} radius={radii.card} />}
      {event && (
        <View style={styles.card}>
          <View style={styles.date}>
            <Picture source={ConsultationDate} width={39} height={39} />
            <BookedTime start={event.start} />
          </View>
          {event.requestTo?.id ? <DoctorContainer id={event.requestTo.id} noWrapper /> : null}
          <UserContainer patient={event.requestBy} />
        </View>
      )}
      {details.length > 0 && <DetailRows title="Booking Details" rows={details} />}
      {amount ? (
        <>
          <Separator />
          <DetailRows title="Payment Details" rows={[{ label: 'Amount to pay', note: '(Incl. VAT)', value: due }]} />
        </>
      ) : null}
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  card: { gap: space(4), padding: space(4), borderRadius: radii.card, backgroundColor: '#F7F9FA' },
  date: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  amount: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
