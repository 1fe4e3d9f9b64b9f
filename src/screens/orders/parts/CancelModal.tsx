/*
 * Draws the dialog that asks before a withdrawal; the parent holds its open state and does the
 * work behind both buttons.
 */
import { Colors } from '../../../assets/colors';
import { orderStatusWithdraw } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';

/**
 * Leaving isFree undefined counts as paid, so the refund sentence is shown.
 */
type Props = { modalShow: boolean; isFree?: boolean; onSubmitPress: () => void; onCancelPress: () => void };

/**
 * Starts with a space because it is joined directly to the question before it.
 */
const REFUND = ' Your payment will be refunded upon confirmation of order withdrawal.';

/** Asks before an order is withdrawn. */
export const CancelModal = ({ modalShow, isFree, onSubmitPress, onCancelPress }: Props) => (
  <DialogCard
    open={modalShow}
    picture={orderStatusWithdraw}
    title="Withdraw your order?"
    text={`Your order has already been submitted to the pharmacy. Are you sure you want to withdraw your order?${isFree ? '' : REFUND}`}
    sideBySide
    buttons={[
      { label: 'Yes, withdraw', plain: true, color: Colors.red, onPress: onSubmitPress },
      { label: 'No, go back', color: Colors.red, onPress: onCancelPress },
    ]}
  />
);
