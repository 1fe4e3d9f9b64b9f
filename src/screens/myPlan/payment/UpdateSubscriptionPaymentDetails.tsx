/*
 * Shows a plan beside the payment option on a page that changes nothing: the button at the foot
 * only opens the coming-soon box. The plan comes whole through the route's params and not from a
 * query, so the card shows it as the caller handed it over.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { PageFoot } from '../../../components/layout/PageFoot';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { ComingSoon } from '../../../components/overlays/ComingSoon';
import { PaymentOption } from '../../../components/payments/PaymentOption';
import { useParams } from '../../../navigation/useParams';
import { useOwnChoice } from '../../../services/payments/useOwnChoice';
import { isBillDue } from '../../../services/plans/billDue';
import { SubscriptionCommonCard } from '../notices/SubscriptionCommonCard';

/** By which card a plan is paid. Changing it comes later. */
export function UpdateSubscriptionPaymentDetails() {
  // Without params the card has neither name nor date. `nextDate` is handed to `isBillDue` under
  // the name `expiry`, so the bill mark and the renewal date on the card rest on the same value.
  const { plan } = useParams('UpdateSubscriptionPayment') ?? {};
  const [isSoon, setIsSoon] = useState(false);
  // Called for what it does, not for a result. `PaymentOption` below gets no props, so what it
  // shows isn't steered from here.
  useOwnChoice();
  return (
    <BaseScreen>
      <ProfileHeader viewProfile={false} style={styles.header} />
      <ScrollView contentContainerStyle={styles.content}>
        <SubscriptionCommonCard
          name={plan?.subscriptionPlan?.name}
          tagline={plan?.subscriptionPlan?.tagline}
          expiryDate={plan?.nextDate}
          billDue={isBillDue({ expiry: plan?.nextDate })}
        />
        <PaymentOption />
      </ScrollView>
      <PageFoot>
        <TouchButton title="Update payment details" bg={Colors.disabledPrimary} onPress={() => setIsSoon(true)} />
      </PageFoot>
      <ComingSoon visible={isSoon} setVisible={setIsSoon} />
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: space(5) },
  content: { gap: space(4), padding: space(5) },
});
