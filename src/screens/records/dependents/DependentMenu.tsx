/*
 * Offers to view, edit or delete one dependent from a bottom sheet. Choosing any row closes the
 * sheet first; viewing and editing then navigate at once, while deleting sets `asking`, which
 * shows a dialog rendered beside the sheet. A yes there leads to the MpinContinue page, which
 * receives `onNext` as a param, and `onNext` deletes and reports by toast. Whether the sheet is
 * open belongs to the parent, the dialog's state to this component.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { Colors } from '../../../assets/colors';
import { deleteDependentConfirm, deleteDependents, editDependents, successWhite, viewDependents } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { DeepBackdrop } from '../../../components/overlays/CustomBackdrop';
import { EmailVerificationModal } from '../../../components/overlays/EmailVerificationModal';
import { Sheet } from '../../../components/overlays/Sheet';
import { BoxToast, showToast, toastError } from '../../../components/overlays/toast';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { NotKnown } from '../../../services/failure';
import { closeThen } from '../../../utils/flow';
import { deleteDependent } from './dependentChanges';

type Props = { userId: string; open: boolean; setOpen: (open: boolean) => void };

/** What can be done about a dependent, besides reading. */
export function DependentMenu({ userId, open, setOpen }: Props) {
  const navigation = useNavigation();
  // The sheet takes a quarter of the window but at least 200: a height of 900 gives 225, one of
  // 700 would give 175 and so gets 200. Its three rows need 156 at 52 each.
  const { height } = useWindowDimensions();
  const [asking, setAsking] = useState(false);
  const close = () => setOpen(false);

  /** Runs behind the MPIN's page, which leads to the list either way. */
  async function onNext() {
    // Logged before the outcome is known, so deletions that fail are counted too.
    logEventWithDefaultKey('delete_dependent', 'clicked Yes');
    try {
      await deleteDependent(userId);
      showToast(<BoxToast message="Dependent deleted" icon={successWhite} />);
    } catch (failure) {
      // A NotKnown goes to toastError as it is, because the flat statement that the deletion
      // failed is kept for the other failures. Neither is rethrown, so `onNext` resolves in both
      // cases.
      if (failure instanceof NotKnown) toastError(failure);
      else showToast('Delete dependent failed');
    }
  }

  async function confirm() {
    setAsking(false);
    await closeThen(350, () => navigation.navigate('MpinContinue', { onNext, headerTitle: 'Delete dependent', successNavigate: 'Dependents' }));
  }

  // Returns a handler instead of acting, so that calling it in the JSX below runs nothing during
  // render.
  const choose = (next: () => void) => () => {
    close();
    next();
  };

  // In the dialog, `onCancel` carries the yes and `onClick` the no, so go by the labels when
  // changing either. The sheet reports index -1 once it is closed, which brings the parent's
  // `open` in line after a swipe.
  return (
    <>
      <Sheet open={open} snapPoints={[Math.max(height * 0.25, 200)]} backdrop={DeepBackdrop} onChange={(at) => at === -1 && close()} label="Dependent">
        <BottomSheetButton image={viewDependents} text="View dependent profile" onPress={choose(() => navigation.navigate('DependentProfile', { _id: userId }))} />
        <BottomSheetButton
          image={editDependents}
          text="Edit dependent profile"
          onPress={choose(() => navigation.navigate('DependentsForm', { state: 'Edit', _id: userId }))}
        />
        <BottomSheetButton image={deleteDependents} text="Delete dependent profile" color={Colors.red} onPress={choose(() => setAsking(true))} />
      </Sheet>
      <EmailVerificationModal
        visible={asking}
        ImgHeading={deleteDependentConfirm}
        heading="Delete dependent?"
        HeadingStyle={styles.heading}
        subText="Are you sure you want to delete this dependent?  Any records, prescriptions, lab results, and IDs associated with them will also be deleted."
        onClickLabel="No, go back"
        onClick={() => setAsking(false)}
        onClickBGColor={Colors.red}
        btnStyle={{ width: 313, maxWidth: '100%' }}
        onCancelLabel="Yes, delete my dependent"
        onCancel={confirm}
        onCancelFontColor={Colors.red}
      />
    </>
  );
}

type ButtonProps = { image: number; text: string; color?: string; onPress: () => void };

const BottomSheetButton = ({ image, text, color = Colors.standardBlack, onPress }: ButtonProps) => (
  <Press onPress={onPress} feedback="light" style={styles.row}>
    <Picture source={image} width={18} height={18} />
    <Text font="Gilroy-Bold" size="md" color={color}>
      {text}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  // With the card's own gap, 10 below the picture.
  heading: { marginTop: -2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, minHeight: 52, paddingHorizontal: space(6) },
});
