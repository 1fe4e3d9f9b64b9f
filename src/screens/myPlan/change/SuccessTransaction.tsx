/*
 * Shows the receipt for a plan change from the subscription that the backend sent back, so nothing
 * is fetched here. The number, the dates and the plan's name all come from that one answer, and
 * the price is computed from its plan by planPrice. Every way off the page runs the same leave
 * function, so back, the cross and the button end in the same place.
 */
import { successCard } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { DetailRows } from '../../../components/layout/DetailRows';
import { Receipt } from '../../../components/layout/Receipt';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { resetTo } from '../../../navigation/navigationRef';
import { planPrice } from '../../../services/plans/planPrice';
import { formatDate } from '../../../utils/dates';
import { closeThen } from '../../../utils/flow';
import { asWritten } from '../../../utils/money';
import { SubscriptionCommonCard } from '../notices/SubscriptionCommonCard';
import type { ChangedPlan } from './changePlan';

/**
 * Goes through resetTo and not a plain step back, since the page behind this one is a checkout
 * that has already been paid.
 */
const leave = () => void closeThen(150, () => resetTo('Dashboard', 'Profile'));

/** Confirms that the person holds the other plan now. */
export function SuccessTransaction({ purchase, subscription }: { purchase: string | undefined; subscription: ChangedPlan }) {
  // Parts of the answer may be missing: without a plan the card gets no name or tagline and no
  // price is computed, and a missing payment id is shown as an empty value.
  const { subscriptionPlan: plan, expiry, recurringPaymentId, subscribeDate } = subscription;
  return (
    <BaseScreen>
      <Receipt purchase={purchase} onBack={leave}>
        <ResultPage
          left={<CloseCross atStart onPress={leave} />}
          picture={successCard}
          pictureSize={68}
          title="Transaction success"
          text="Thank you for choosing VeloraMD. Enjoy your plan!"
          buttons={[{ label: 'Okay', onPress: leave }]}
        >
          <SubscriptionCommonCard name={plan?.name} tagline={plan?.tagline} expiryDate={expiry} />
          <DetailRows
            title="Transaction Details"
            rows={[
              { label: 'Transaction No.', value: recurringPaymentId ?? '' },
              { label: 'Transaction date', value: formatDate(subscribeDate, 'dddd, MMMM D, YYYY h:mm A') },
            ]}
          />
          <DetailRows title="Payment Details" rows={[{ label: 'Amount to paid', note: '(incl. VAT)', isTotal: true, value: asWritten('₱', plan && planPrice(plan).price) }]} />
        </ResultPage>
      </Receipt>
    </BaseScreen>
  );
}
