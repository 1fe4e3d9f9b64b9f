/*
 * Asks for a confirmation, deletes the saved ID and then leaves the page that showed it. The
 * parent holds `visible`, while `useAction` supplies the busy state that locks the dialog during
 * the request. Success and failure both end in `close`, and differ only in the toast.
 */
import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../assets/colors';
import { deleteId, successWhite } from '../../assets/images/images';
import type { SavedId } from '../../graphql/SavedIdQueries';
import { NotKnown } from '../../services/failure';
import { deleteSavedId } from '../../services/savedIds';
import { DialogCard } from '../overlays/DialogCard';
import { BoxToast, showToast, toastError, toastFailure } from '../overlays/toast';
import { useAction } from '../useAction';

type Props = { visible: boolean; setVisible: (visible: boolean) => void; document: SavedId };

/** Asks before a saved ID goes. The list behind tells whether it has gone. */
export function ConfirmDelete({ visible, setVisible, document }: Props) {
  const navigation = useNavigation();
  const cancel = () => setVisible(false);

  function close() {
    setVisible(false);
    navigation.goBack();
  }

  const { run: onDelete, busy } = useAction(
    async () => {
      // Awaited before the closing step is handed back, so a rejected deletion never reaches the
      // "ID Deleted" toast.
      await deleteSavedId(document);
      return () => {
        showToast(<BoxToast message="ID Deleted" icon={successWhite} />);
        close();
      };
    },
    {
      spinner: false,
      saves: true,
      // A `NotKnown` failure is passed on to its own toast, any other gets one general sentence.
      // The page is left in either case.
      onFailure(failure) {
        if (failure instanceof NotKnown) toastError(failure);
        else toastFailure('Something went wrong');
        close();
      },
    },
  );

  // While busy, `onClose` is withheld and both buttons are disabled, so a second press can't send
  // the deletion twice.
  return (
    <DialogCard
      open={visible}
      onClose={busy ? undefined : cancel}
      picture={deleteId}
      title="Delete ID"
      text="Are you sure you want to delete ID?"
      sideBySide
      buttons={[
        { label: 'Cancel', plain: true, color: Colors.danger, disabled: busy !== false, onPress: cancel },
        { label: busy ? 'Deleting..' : 'Delete Card', color: Colors.danger, disabled: busy !== false, onPress: onDelete },
      ]}
    />
  );
}
