/*
 * Asks for the last consent to end a plan without a fee, and starts the ending on a yes. The
 * caller owns the open state through show and setShow, and useUnsubscribePlan does the work.
 */
import { Colors } from '../../../assets/colors';
import { cancelPretermination } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { lossText } from './lossText';
import { useUnsubscribePlan } from './useUnsubscribePlan';

type Props = {
  show: boolean;
  setShow: (show: boolean) => void;
  /**
   * While it is absent, the text names no loss and a yes only closes the dialog.
   */
  currentPlan?: HeldPlan;
  /** On the way to the account's deletion. */
  deleteType?: boolean;
};

/** The last question before a plan ends for which nothing is due. */
export function WithoutTerminationFeeModal({ show, setShow, currentPlan, deleteType }: Props) {
  const { unsubscribePlan } = useUnsubscribePlan();
  const close = () => setShow(false);

  // The dialog is closed before the request starts and doesn't wait for its outcome.
  function proceed() {
    close();
    if (currentPlan) void unsubscribePlan(currentPlan, deleteType);
  }

  return (
    <DialogCard
      open={show}
      isStill
      onClose={close}
      picture={cancelPretermination}
      title="Are you sure you want to unsubscribe?"
      text={`${currentPlan ? lossText(currentPlan) : ''} No termination fee will be charged.`}
      buttons={[
        { label: 'Cancel, go back', color: Colors.orange, onPress: close },
        { label: 'Yes, unsubscribe me', color: Colors.orange, plain: true, onPress: proceed },
      ]}
    >
      <Text align="center">Do you want to proceed?</Text>
    </DialogCard>
  );
}
