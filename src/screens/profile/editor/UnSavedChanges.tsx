/*
 * Asks whether to leave a page with unsaved entries. The caller owns `visible`, and dismissing the
 * dialog counts as "No".
 */
import { useNavigation } from '@react-navigation/native';

import { DialogCard } from '../../../components/overlays/DialogCard';

type Props = { visible: boolean; setVisible: (visible: boolean) => void };

/** Asks before a page is left whose entries would be lost. */
export function UnSavedChanges({ visible, setVisible }: Props) {
  const navigation = useNavigation();
  const stay = () => setVisible(false);

  // Closes the dialog before going back, so the caller's state doesn't keep it open.
  function leave() {
    stay();
    navigation.goBack();
  }

  return (
    <DialogCard
      open={visible}
      onClose={stay}
      title="Leave Page?"
      text="You have unsaved changes. Are you sure you want to leave this page?"
      sideBySide
      buttons={[
        { label: 'No', plain: true, onPress: stay },
        { label: 'Yes', onPress: leave },
      ]}
    />
  );
}
