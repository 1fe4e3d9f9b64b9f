import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { successCard } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { GetHelp } from '../../../components/header/GetHelp';
import { DetailRows } from '../../../components/layout/DetailRows';
import { ResultPage } from '../../../components/layout/ResultPage';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { PlanArt } from '../../../components/plans/PlanArt';
import { Text } from '../../../components/Text';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { planPrice } from '../../../services/plans/planPrice';
import { formatDate } from '../../../utils/dates';
import { closeThen } from '../../../utils/flow';

const leave = () => void closeThen(150, () => resetTo('Dashboard', 'Profile'));

/** Confirms that a plan is bought. */
export function SubscriptionSuccess({ subscription }: { subscription: HeldPlan }) {
  const { subscriptionPlan: plan, expiry, recurringPaymentId, subscribeDate } = subscription;
  const showDetails = () => resetTo('Dashboard', 'Profile', { name: 'MySubscription', params: { currentPlan: subscription } });
  useBackGuard(leave);
  return (
    <ResultPage
      right={<GetHelp page="Subscription Transaction Success" transactionNumber={recurringPaymentId ?? undefined} />}
      picture={successCard}
      pictureSize={68}
      title="Transaction success"
      text="Thank you for choosing VeloraMD. Enjoy your plan!"
      buttons={[{ label: 'Okay', onPress: leave }]}
    >
      <View style={styles.card}>
        <PlanArt name={plan?.name} height={122} />
        <View style={styles.foot}>
          <Text font="Gilroy-SemiBold" size="xs" color={Colors.orange}>
            {expiry ? `Renewal date: ${formatDate(expiry, 'MMM D, YYYY')}` : ''}
          </Text>
          <Press onPress={showDetails} hitSlop={12}>
            <Text font="Gilroy-Bold" color={Colors.primary}>
              View details
            </Text>
          </Press>
        </View>
      </View>
      <DetailRows
        title="Transaction Details"
        rows={[
          { label: 'Transaction No.', value: recurringPaymentId ?? '', color: Colors.primary },
          { label: 'Transaction date', value: subscribeDate ? formatDate(subscribeDate, 'dddd, MMMM D, YYYY h:mm A') : '' },
        ]}
      />
      <DetailRows title="Payment Details" rows={[{ label: 'Amount to paid', note: '(incl. VAT)', value: plan ? `₱${planPrice(plan).price}` : '' }]} />
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', borderRadius: radii.panel, backgroundColor: Colors.white, boxShadow: shadows.raised },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52, paddingHorizontal: space(4) },
});
