/*
 * A dialog that warns before a plan is left and hands the answer to its caller; it ends nothing
 * itself.
 */
import { Colors } from '../../../assets/colors';
import { lockedSubscriptionPeriod } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';

/**
 * onCancel is for the cancel button alone and falls back to onClose, so a caller needs it only
 * where cancelling differs from dismissing the dialog.
 */
type Props = { open: boolean; title: string; text: string; onClose: () => void; onCancel?: () => void; onProceed: () => void };

/** Says that leaving now costs something, before the page that tells how much. */
export const LockInWarning = ({ open, title, text, onClose, onCancel = onClose, onProceed }: Props) => (
  <DialogCard
    open={open}
    isStill
    onClose={onClose}
    picture={lockedSubscriptionPeriod}
    title={title}
    text={text}
    buttons={[
      { label: 'Cancel, go back', color: Colors.red, onPress: onCancel },
      { label: 'Yes, unsubscribe me', color: Colors.red, plain: true, onPress: onProceed },
    ]}
  >
    <Text align="center">Are you sure you want to unsubscribe?</Text>
  </DialogCard>
);
