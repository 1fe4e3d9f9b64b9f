/*
 * Thanks the person after a rating, opened and closed through SupportFeedbackStore once the form's
 * submit has run; its single button leads out of the chat.
 */
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { Text } from '../../../components/Text';
import { SupportFeedbackStore } from '../../../stores/SupportFeedbackStore';

/** Ends the rating, and with it the chat. */
export function ThankYouProvidingFeedBack() {
  const { modalProvidingFeedBack } = useSnapshot(SupportFeedbackStore.store);
  const goBack = useGoBack();

  // Leaves the screen and clears the flag in the store, which outlives the screen; a flag left
  // standing would open the thanks in the next chat.
  function leave() {
    goBack();
    SupportFeedbackStore.closeModalProvidingFeedback();
  }

  return (
    <DialogCard
      open={modalProvidingFeedBack}
      isStill
      title="Thank you for providing your feedback!"
      text={
        <Text size="lg" color={Colors.secondaryBlack} align="center">
          Your feedback is important to help us improve our service to you and our other customers.
        </Text>
      }
      buttons={[{ label: 'Okay', onPress: leave }]}
    />
  );
}
