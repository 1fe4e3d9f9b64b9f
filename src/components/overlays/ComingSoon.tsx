/*
 * Shows a dialog with fixed words while `visible` is true, and keeps no state of its own: the card
 * goes away only when the owner answers `setVisible(false)` by passing `visible` as false.
 */
import { Colors } from '../../assets/colors';
import { comingsoon } from '../../assets/images/images';
import { Text } from '../Text';
import { dim } from './Centered';
import { DialogCard } from './DialogCard';

/** Stands in for a feature that isn't ready. */
export function ComingSoon({ visible, setVisible }: { visible: boolean; setVisible: (visible: boolean) => void }) {
  // Serves both `onClose` and the button, so either way out tells the owner the same.
  const close = () => setVisible(false);
  return (
    <DialogCard
      open={visible}
      onClose={close}
      cross
      dimColor={dim.black}
      picture={comingsoon}
      pictureSize={[108.55, 104]}
      title="Coming Soon"
      text={
        <Text font="Gilroy-Bold" size="xs" color={Colors.secondaryBlack} align="center">
          Thank you for your interest in this feature. Watch out for more great health services from VeloraMD coming your way.
        </Text>
      }
      buttons={[{ label: 'Okay, got it', onPress: close }]}
    />
  );
}
