/*
 * Asks for confirmation before the account on this phone is changed. Yes does not close the
 * dialog: the parent does so through open, while busy shows progress on that button.
 */
import { switchUser } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import type { Busy } from '../../../components/useAction';

type Props = { open: boolean; onClose: () => void; onYes: () => void; busy?: Busy };

export function SwitchUserModal({ open, onClose, onYes, busy }: Props) {
  return (
    <DialogCard
      open={open}
      onClose={onClose}
      picture={switchUser}
      title="Switch user?"
      text="You are about to change your logged in VeloraMD number."
      sideBySide
      buttons={[
        { label: 'No', onPress: onClose, plain: true },
        { label: 'Yes', onPress: onYes, loading: busy },
      ]}
    />
  );
}
