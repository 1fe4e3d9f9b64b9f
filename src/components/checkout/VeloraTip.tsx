/*
 * Shows a notice with a light bulb and a single button, in two fixed wordings. Both wrappers pass
 * their props on to the same dialog, so whether it is open stays with the caller. The cross only
 * closes it; the button also reports that the person agreed.
 */
import { lightBulb } from '../../assets/images/images';
import { DialogCard } from '../overlays/DialogCard';

type Props = { visible: boolean; setVisible: (visible: boolean) => void };

function VeloraTip({ visible, setVisible, text, onUserAgreed }: Props & { text: string; onUserAgreed?: () => void }) {
  const close = () => setVisible(false);
  function agree() {
    // The request to close goes out first, so a callback that sets the visibility itself has the
    // last word.
    close();
    onUserAgreed?.();
  }
  return (
    <DialogCard open={visible} onClose={close} cross picture={lightBulb} pictureSize={72} title="Velora Tip!" text={text} buttons={[{ label: 'Okay, got it', onPress: agree }]} />
  );
}

/** A promo code and a discount ID exclude each other. */
export const Prohibited = (props: Props) => (
  <VeloraTip {...props} text="This discount cannot be used in conjunction with any other discount or promotional offer." />
);

/** Before an ID is taken that nobody has checked yet. */
export const PendingIdTip = (props: Props & { onUserAgreed: () => void }) => (
  <VeloraTip
    {...props}
    text="No discount will be reflected in your current order summary. Any applicable discount will only be processed and refunded after verification and approval of your ID by the provider."
  />
);
