import { DialogCard } from './DialogCard';
import { comingsoon } from '../../assets/images/images';

/** Stands in for a feature that isn't ready. */
export function ComingSoon({ visible, setVisible }: { visible: boolean; setVisible: (visible: boolean) => void }) {
  const close = () => setVisible(false);
  return (
    <DialogCard
      open={visible}
      onClose={close}
      cross
      picture={comingsoon}
      pictureSize={[108.55, 104]}
      title="Coming Soon"
      text="Thank you for your interest in this feature. Watch out for more great health services from VeloraMD coming your way."
      buttons={[{ label: 'Okay, got it', onPress: close }]}
    />
  );
}
