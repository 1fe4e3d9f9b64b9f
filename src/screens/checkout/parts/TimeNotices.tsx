/*
 * Picks the one dialog about time that fits the state of the reservation: declined, cancelled,
 * expired, or a reminder to hurry. The branches are tried in order and each returns, so the later
 * ones rely on what the earlier ones have ruled out. No state is kept here: the parent passes
 * `end` and `isRead`, and the buttons either navigate away or call onRead.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { BookingDeclined } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { type Action, ActionButtons } from '../../../components/buttons/ActionButtons';
import { CustomModal } from '../../../components/overlays/CustomModal';
import { CONSULTATION_EXPIRED } from '../../../components/payments/ConsultationPaymentFailed';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { goToConsultation } from '../../../navigation/navigationRef';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import type { End } from '../useConsultationEvent';

/** The steps from the hub to the checkout of a specialist who was asked for now. */
const STEPS_TO_CONSULTATION = 4;

type Props = {
  /** Whether a specialist waits for the payment. */
  isSpecialist: boolean;
  /** Why the reservation is over. */
  end: End | undefined;
  /** Whether the person knows that time is short. */
  isRead: boolean;
  /**
   * The parent has to answer with isRead set to true, or the reminder stays open.
   */
  onRead: () => void;
};

/** What the checkout says about time, and when it is over. Only its buttons close it. */
export function TimeNotices({ isSpecialist, end, isRead, onRead }: Props) {
  const navigation = useNavigation();

  // Used for an expired reservation without a specialist. The declined and cancelled notices call
  // goToConsultation directly, so they don't log an expiration.
  function leave() {
    logEventWithDefaultKey('ondemand_payment_cancelled', 'payment cancelled due to expiration');
    logEventWithDefaultKey('consultation_payment_cancelled', 'consultation payment cancelled due to expiration');
    goToConsultation();
  }

  if (end === 'refused') {
    return (
      <Notice hasPicture title="Your request has been declined" button={{ label: 'Find another doctor', onPress: goToConsultation }}>
        Your consultation request has been declined by your doctor. Please choose another one.
      </Notice>
    );
  }
  if (end === 'cancelled') {
    return (
      <Notice hasPicture title="Your request was cancelled" button={{ label: 'Okay, got it', onPress: goToConsultation }}>
        You cancelled it, or asked for a doctor again, perhaps on another phone. What you have booked is in Activities.
      </Notice>
    );
  }
  // 'refused' and 'cancelled' have returned above, so `end` can only be 'expired' from here on.
  if (end && isSpecialist) {
    // Goes back by a count of screens, not to a named one: a screen added to or taken from that
    // path means changing STEPS_TO_CONSULTATION too.
    const goBack = () => navigation.dispatch(StackActions.pop(STEPS_TO_CONSULTATION));
    return (
      <Notice title="Time`s up!" button={{ label: 'Return to consultation', onPress: goBack }}>
        {CONSULTATION_EXPIRED}
      </Notice>
    );
  }
  if (end) {
    return (
      <Notice hasPicture title="Time`s up!" button={{ label: 'Okay, got it', onPress: leave }}>
        Your transaction has expired. You will be directed to the main page.
      </Notice>
    );
  }
  // Nothing has ended, so this is the reminder. It is rendered even when it isn't due, and `open`
  // alone decides whether it shows. The space in ' 10 minutes' is needed, because JSX drops the
  // line break before the nested Text. The figure is fixed text and doesn't follow the countdown.
  return (
    <Notice open={isSpecialist && !isRead} button={{ label: 'Got it', onPress: onRead }}>
      Please complete your transaction within
      <Text font="Gilroy-Bold" size="md" color={Colors.secondaryBlack}>
        {' 10 minutes'}
      </Text>
    </Notice>
  );
}

type NoticeProps = { open?: boolean; hasPicture?: boolean; title?: string; button: Action; children: ReactNode };

/**
 * `open` defaults to true, so a notice of an end shows for as long as its branch is rendered. The
 * children are put inside a Text, which lets a caller mix plain strings with nested Text for
 * emphasis.
 */
const Notice = ({ open = true, hasPicture, title, button, children }: NoticeProps) => (
  <CustomModal
    isOpen={open}
    size="xl"
    maxH={700}
    content={
      <View style={styles.body}>
        {hasPicture && <Picture source={BookingDeclined} width={119} height={105} />}
        {title && (
          <Text role="heading" font="Gilroy-Bold" size="3xl" align="center">
            {title}
          </Text>
        )}
        <Text size="md" color={Colors.secondaryBlack} align="center">
          {children}
        </Text>
        <ActionButtons actions={[button]} />
      </View>
    }
  />
);

const styles = StyleSheet.create({ body: { alignItems: 'center', gap: space(5), paddingVertical: space(4) } });
