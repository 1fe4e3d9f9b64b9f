/*
 * Tells of a bill that wasn't paid and offers three ways on: the cards, the homepage and, from the
 * plan's card, the plan itself. `useNoticedPlan` finds the plan and hands back a `page` for the
 * notice's place while it loads, or when the plan has ended or is no longer unpaid. `PlanPayment`
 * adds the card to be charged, if the account still has it.
 */
import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { NextButton } from '../../../components/buttons/NextButton';
import { TouchButton } from '../../../components/buttons/TouchButton';
import type { HeldPlan } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { isBillDue, isSuspended } from '../../../services/plans/billDue';
import { NoticePage, NoticeText } from './NoticePage';
import { PlanPayment } from './PlanPayment';
import { SubscriptionCommonCard } from './SubscriptionCommonCard';
import { useNoticedPlan } from './useNoticedPlan';

/**
 * The exact opposite of `isPaid` in `AutoRenewal`, so a plan can't fit both notices at once.
 */
const isUnpaid = (plan: HeldPlan) => isBillDue(plan) || isSuspended(plan);

/** Says that a plan's latest bill could not be collected. */
export function UnSuccessSubscriptionPayment() {
  const navigation = useNavigation();
  const { subscriptionId } = useParams('UnSuccessSubscriptionPayment') ?? {};
  // A plan that isn't found leads to the offers, where the renewal notice leads to
  // `MySubscription`.
  const { plan, page, openPlan } = useNoticedPlan({ subscriptionId, isSo: isUnpaid, whenGone: () => navigation.navigate('Subscriptions') });
  if (page) return page;
  // The plan can be undefined even without a `page`; the empty object keeps the destructuring from
  // throwing.
  const { name, tagline } = plan?.subscriptionPlan ?? {};
  return (
    <NoticePage
      page="UnSuccessful Subscription Payment"
      title="Subscription payment unsuccessful"
      enableInactivity
      buttons={
        <>
          <TouchButton title="Go to my cards" bg={Colors.disabledPrimary} onPress={() => navigation.navigate('PaymentLink')} />
          <NextButton title="Back to homepage" onPress={() => resetTo('Dashboard')} />
        </>
      }
    >
      <SubscriptionCommonCard name={name} tagline={tagline} expiryDate={plan?.expiry} viewNext={openPlan} />
      <PlanPayment plan={plan} />
      <NoticeText>Payment failed. Please make sure your payment option has sufficient funds, and update if necessary.</NoticeText>
    </NoticePage>
  );
}
