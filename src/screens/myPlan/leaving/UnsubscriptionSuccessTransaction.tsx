/*
 * Shows the receipt of a plan that has ended, with its transaction number and, where they are
 * known, the date and the amount. A paid fee hands the component over as a finished element, while
 * LeavingReceipt fills it from navigation parameters. The ways out reset the navigation: to the
 * dashboard, to the plans or, with deleteType, on towards the account's deletion.
 */
import { Colors } from '../../../assets/colors';
import { successCard } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { DetailRows } from '../../../components/layout/DetailRows';
import { Receipt } from '../../../components/layout/Receipt';
import { ResultPage } from '../../../components/layout/ResultPage';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import type { EndedPlan } from '../../../services/plans/held';
import { formatDate } from '../../../utils/dates';
import { closeThen } from '../../../utils/flow';
import { useGoOnDeleting } from './useGoOnDeleting';

type Props = {
  purchase?: string;
  ended: EndedPlan;
  /** In pesos, as it was charged; absent where nobody knows. */
  amountPaid: number | undefined;
  /** On the way to the account's deletion. */
  deleteType?: boolean;
};

const leave = () => void closeThen(150, () => resetTo('Dashboard'));
const explore = () => void closeThen(150, () => resetTo('Dashboard', 'Subscriptions'));
/** Confirms that a plan has ended. The pages below still show it, so the back key leaves them too. */
export function UnsubscriptionSuccessTransaction({ purchase, ended, amountPaid, deleteType }: Props) {
  // Where this comes out empty, the row with the date is left out.
  const day = formatDate(ended.unsubscribeDate, 'dddd, MMMM D, YYYY h:mm A');
  // The id lets the hook pass over the plan that has just ended, should the list it reads still
  // hold it. It is called without deleteType too, since a hook can't depend on a condition.
  const { run: goOnDeleting, busy } = useGoOnDeleting(ended.id);
  // Only undefined hides the payment details: an amount of 0 is shown as ₱0. A missing
  // recurringPaymentId leaves its row in place with an empty value.
  return (
    <Receipt purchase={purchase} onBack={leave}>
      <ResultPage
        left={<CloseCross atStart onPress={leave} />}
        picture={successCard}
        pictureSize={68}
        title="Unsubscribed successfully"
        text="We're sorry to see you go. Should you change your mind, you can explore our other plans by clicking on the link below."
        buttons={[deleteType ? { label: 'Continue', onPress: goOnDeleting, loading: busy } : { label: 'Back to homepage', onPress: leave }]}
      >
        <TouchButton title="Explore subscription plans" bg={Colors.disabledPrimary} onPress={explore} />
        <DetailRows
          title="Transaction Details"
          rows={[
            { label: 'Transaction No.', value: ended.recurringPaymentId ?? '', color: Colors.primary },
            ...(day ? [{ label: 'Transaction date', value: day }] : []),
          ]}
        />
        {amountPaid !== undefined && <DetailRows title="Payment Details" rows={[{ label: 'Amount to paid', note: '(incl. VAT)', isTotal: true, value: `₱${amountPaid}` }]} />}
      </ResultPage>
    </Receipt>
  );
}

/**
 * The receipt as a route of its own, for a plan that turns out to have ended already. It passes no
 * deleteType, so its button leads back to the homepage.
 */
export function LeavingReceipt() {
  // useLeaving sets paid only when it found a purchase; without one the receipt names no amount.
  const { purchase, ended, paid } = useParams('LeavingReceipt');
  return (
    <BaseScreen>
      <UnsubscriptionSuccessTransaction purchase={purchase} ended={ended} amountPaid={paid} />
    </BaseScreen>
  );
}
