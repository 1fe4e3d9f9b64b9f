/*
 * Puts a yes-or-no question in a dialog card and hands each answer to the caller. Neither answer
 * calls `setOpen` here, only the card's own dismissal does, so the caller's callbacks must change
 * `open` themselves.
 */
import { Colors } from '../../../assets/colors';
import { DialogCard } from '../../../components/overlays/DialogCard';

type Props = { open: boolean; setOpen: (open: boolean) => void; onCancelSubscription: () => void; onGoBack: () => void };

/** Asks before the operator's subscription ends. */
export function CancelSubscriptionModal({ open, setOpen, onCancelSubscription, onGoBack }: Props) {
  const close = () => setOpen(false);
  return (
    <DialogCard
      open={open}
      onClose={close}
      title="Cancel the subscription?"
      buttons={[
        { label: 'Yes, Cancel subscription', color: Colors.danger, onPress: onCancelSubscription },
        { label: 'No, Go back', plain: true, color: Colors.danger, onPress: onGoBack },
      ]}
    />
  );
}
