/*
 * Draws the subscription tab and picks between a suspended and a running plan. For a running one,
 * the expiry, the next bill date and whether a bill is due together decide the sentence below the
 * card and whether a way to the cards appears. Benefits are fetched by a child component, while
 * vouchers are read from the plan already at hand.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { SubscriptionCard } from '../../../components/plans/SubscriptionCard';
import { Text } from '../../../components/Text';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { expiresText, isBillDue, isSuspended } from '../../../services/plans/billDue';
import { benefitsOf, vouchersOf } from '../../../services/plans/planPrice';
import { formatDate } from '../../../utils/dates';
import { chargeText } from './charge';
import { PerkRow } from './PerkRow';
import { PlanNotFound } from './PlanNotFound';
import { SubscriptionPlanBenefits } from './SubscriptionPlanBenefits';
import { SuspendedPlan } from './SuspendedPlan';
import { TabFoot } from './TabFoot';

/** What the plan costs and when, and what is left of it. */
export function TabSubscription({ currentPlan }: { currentPlan?: HeldPlan }) {
  // A missing plan also goes to RunningPlan, which copes with it by showing the not-found message
  // among its other parts.
  return currentPlan && isSuspended(currentPlan) ? <SuspendedPlan currentPlan={currentPlan} /> : <RunningPlan currentPlan={currentPlan} />;
}

/**
 * The date passed in is the formatted expiry; nextDate itself is only tested for being there,
 * never printed.
 */
function renewalText(plan: HeldPlan, date: string): string {
  // Has to come first, since a plan without a next bill must not promise a renewal or ask for a
  // card. With 03/01/2030 it reads "is valid until 03/01/2030", or "was" once isBillDue says so.
  if (!plan.nextDate) return `Your plan ${isBillDue(plan) ? 'was' : 'is'} valid until ${date}. You won’t be charged.`;
  // From here on there is a next bill. The button to the cards is drawn under the same two
  // conditions, nextDate and isBillDue, so it appears together with this sentence.
  if (isBillDue(plan)) return `Your plan has been due since ${date}. To keep it, please check that one of your cards can pay for it.${chargeText(plan)}`;
  // chargeText starts with a space and may be empty, which is why it follows the full stop
  // directly.
  return `Your plan will automatically renew on ${date}.${chargeText(plan)}`;
}

function RunningPlan({ currentPlan }: { currentPlan?: HeldPlan }) {
  const navigation = useNavigation();
  // The fallback to an empty object leaves both values undefined when there is no plan, so the
  // parts that depend on them are skipped.
  const { expiry, subscriptionPlan } = currentPlan ?? {};
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <SubscriptionCard currentPlan={currentPlan} height={177} expires={currentPlan && expiresText(currentPlan, 'MMM D, YYYY')} />
        {currentPlan && expiry && (
          <Text size="xs" color={Colors.secondaryBlack} align="center" style={styles.renewal}>
            {renewalText(currentPlan, formatDate(expiry, 'MM/DD/YYYY'))}
          </Text>
        )}
        {currentPlan?.nextDate && isBillDue(currentPlan) && (
          <TouchButton title="Go to my cards" bg={Colors.disabledPrimary} onPress={() => navigation.navigate('PaymentLink')} style={styles.cards} />
        )}
        <View style={styles.perks}>
          <Text role="heading" font="Gilroy-Bold" size="md">
            Subscription Perks
          </Text>
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary} style={styles.share}>
            Share my credits
          </Text>
        </View>
        {currentPlan ? (
          <SubscriptionPlanBenefits id={currentPlan.id} length={subscriptionPlan ? benefitsOf(subscriptionPlan).length : 0} />
        ) : (
          <PlanNotFound />
        )}
        {subscriptionPlan && vouchersOf(subscriptionPlan).map((voucher) => <PerkRow key={voucher.id} {...voucher} />)}
      </ScrollView>
      <TabFoot>
        <TouchButton title="Change Plan" bg={Colors.disabledPrimary} onPress={() => navigation.navigate('Subscriptions')} />
      </TabFoot>
    </>
  );
}

/**
 * The perks row puts its two texts at opposite ends. The cards button is centred by alignSelf,
 * which also keeps it from stretching to the full width.
 */
const styles = StyleSheet.create({
  content: { paddingTop: space(3), paddingBottom: space(4) },
  renewal: { marginTop: space(3), marginHorizontal: space(2) },
  cards: { alignSelf: 'center', marginTop: space(3), paddingHorizontal: space(6) },
  perks: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: space(4) },
  share: { opacity: 0.2 },
});
