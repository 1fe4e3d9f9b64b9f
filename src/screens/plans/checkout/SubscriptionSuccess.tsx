/*
 * Shows the receipt of a bought plan from the subscription that it is given. It is reached in two
 * ways: the payment hook hands it over as finished content, and a route draws it from its params.
 * "Okay" and back share one way out, to the profile, while the details put the subscription's own
 * page after the profile.
 */
import { Colors } from '../../../assets/colors';
import { successCard } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { Receipt } from '../../../components/layout/Receipt';
import { ResultPage } from '../../../components/layout/ResultPage';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { formatDate } from '../../../utils/dates';
import { closeThen } from '../../../utils/flow';
import { asWritten } from '../../../utils/money';
import { BoughtCard } from '../parts/BoughtCard';
import { PlanArt } from '../parts/PlanArt';

const leave = () => void closeThen(150, () => resetTo('Dashboard', 'Profile'));

/**
 * The receipt route spreads its params straight into these props, and the payment hook does so
 * with its receipt, so a renamed field has to change there too.
 */
type Props = {
  purchase?: string;
  subscription: HeldPlan;
  /** In pesos, as it was charged; absent where nobody knows. */
  paid?: number;
};

/** Confirms that a plan is bought. */
export function SubscriptionSuccess({ purchase, subscription, paid }: Props) {
  // The plan, the dates and the payment id may be absent. Texts fall back to an empty string,
  // which keeps their rows in place and keeps formatDate from getting no date.
  const { subscriptionPlan: plan, expiry, recurringPaymentId, subscribeDate } = subscription;
  // The subscription is passed on as it came, so the details page starts with the same data as the
  // receipt.
  const showDetails = () => resetTo('Dashboard', 'Profile', { name: 'MySubscription', params: { currentPlan: subscription } });
  // The amount is compared with undefined and not tested for truth, so a payment of 0 would still
  // be shown, and just an unknown one hides its section.
  return (
    <Receipt purchase={purchase} onBack={leave}>
      <ResultPage
        right={<GetHelp page="Subscription Transaction Success" transactionNumber={recurringPaymentId ?? undefined} />}
        picture={successCard}
        pictureSize={68}
        title="Transaction success"
        text="Thank you for choosing VeloraMD. Enjoy your plan!"
        buttons={[{ label: 'Okay', onPress: leave }]}
      >
        <BoughtCard note={expiry ? `Renewal date: ${formatDate(expiry, 'MMM D, YYYY')}` : ''} onDetails={showDetails}>
          <PlanArt name={plan?.name} height={122} isBand />
        </BoughtCard>
        <DetailRows
          title="Transaction Details"
          rows={[
            { label: 'Transaction No.', value: recurringPaymentId ?? '', color: Colors.primary },
            { label: 'Transaction date', value: subscribeDate ? formatDate(subscribeDate, 'dddd, MMMM D, YYYY h:mm A') : '' },
          ]}
        />
        {paid !== undefined && <DetailRows title="Payment Details" rows={[{ label: 'Amount to paid', note: '(incl. VAT)', isTotal: true, value: asWritten('₱', paid) }]} />}
      </ResultPage>
    </Receipt>
  );
}

/**
 * Adds the screen's frame, which the receipt itself doesn't bring.
 */
export const SubscriptionReceipt = () => (
  <BaseScreen>
    <SubscriptionSuccess {...useParams('SubscriptionReceipt')} />
  </BaseScreen>
);
