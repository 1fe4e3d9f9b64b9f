/*
 * Tells someone whose account has no MPIN yet to create one, and starts that creation.
 */
import { CloseButtonFilled } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { useAction } from '../../../components/useAction';
import { AuthService } from '../../../services/AuthService';
import { goToMpinCreation } from '../newMpin/goToMpinCreation';

type Props = { open: boolean; onClose: () => void };

export function MpinNotSetModal({ open, onClose }: Props) {
  const { run: onProceed } = useAction(async () => {
    // The number is read while the dialog is still open, so a failure here leaves it in place for
    // another try. The returned step closes it before goToMpinCreation resets the navigation.
    const mobileNumber = await AuthService.getMobileNumber();
    return () => {
      onClose();
      return goToMpinCreation(mobileNumber);
    };
  });

  return (
    <DialogCard
      open={open}
      onClose={onClose}
      cross
      picture={CloseButtonFilled}
      pictureSize={80}
      title="No MPIN Created Yet"
      text="Please nominate an MPIN for your account"
      buttons={[{ label: 'Proceed to Create MPIN', onPress: onProceed }]}
    />
  );
}
