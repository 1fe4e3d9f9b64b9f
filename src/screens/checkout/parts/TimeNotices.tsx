import { StackActions, useNavigation } from '@react-navigation/native';

import { BookingDeclined, ConsultationDate } from '../../../assets/images/images';
import { DialogCard } from '../../../components/overlays/DialogCard';
import { CONSULTATION_EXPIRED } from '../../../components/payments/ConsultationPaymentFailed';
import { goToConsultation } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';

/** The steps from the hub to the checkout of a specialist who was asked for now. */
const STEPS_TO_CONSULTATION = 4;

type Props = {
  /** Whether a specialist waits for the payment. */
  isSpecialist: boolean;
  /** The reservation has run out, or the doctor won't come. */
  end: 'expired' | 'refused' | undefined;
  /** Whether the person knows that time is short. */
  isRead: boolean;
  onRead: () => void;
};

/** What the checkout says about time, and when it is over. Only its buttons close it. */
export function TimeNotices({ isSpecialist, end, isRead, onRead }: Props) {
  const navigation = useNavigation();

  function leave() {
    logEventWithDefaultKey('ondemand_payment_cancelled', 'payment cancelled due to expiration');
    logEventWithDefaultKey('consultation_payment_cancelled', 'consultation payment cancelled due to expiration');
    goToConsultation();
  }

  if (end === 'refused') {
    return (
      <DialogCard
        open
        picture={BookingDeclined}
        title="Your request has been declined"
        text="Your consultation request has been declined by your doctor. Please choose another one."
        buttons={[{ label: 'Find another doctor', onPress: goToConsultation }]}
      />
    );
  }
  if (end && isSpecialist) {
    return (
      <DialogCard
        open
        title="Time`s up!"
        text={CONSULTATION_EXPIRED}
        buttons={[{ label: 'Return to consultation', onPress: () => navigation.dispatch(StackActions.pop(STEPS_TO_CONSULTATION)) }]}
      />
    );
  }
  if (end) {
    return (
      <DialogCard
        open
        picture={BookingDeclined}
        title="Time`s up!"
        text="Your transaction has expired. You will be directed to the main page."
        buttons={[{ label: 'Okay, got it', onPress: leave }]}
      />
    );
  }
  return (
    <DialogCard
      open={isSpecialist && !isRead}
      picture={ConsultationDate}
      title="Please complete your transaction within 10 minutes"
      buttons={[{ label: 'Got it', onPress: onRead }]}
    />
  );
}
