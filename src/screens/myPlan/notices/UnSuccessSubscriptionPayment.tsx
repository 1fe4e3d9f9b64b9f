import { useNavigation } from '@react-navigation/native';

import { NextButton } from '../../../components/buttons/NextButton';
import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { findByLinkId } from './findByLinkId';
import { NoticePage, NoticeText } from './NoticePage';
import { PlanPayment } from './PlanPayment';
import { SubscriptionCommonCard } from './SubscriptionCommonCard';

/** Says that a plan's latest bill could not be collected. */
export function UnSuccessSubscriptionPayment() {
  const navigation = useNavigation();
  const { subscriptionId } = useParams('UnSuccessSubscriptionPayment') ?? {};
  const { data } = useFreshQuery(SubscriptionPlansCurrent, { fetchPolicy: 'cache-and-network', errorPolicy: 'all' });
  const subscription = findByLinkId(data?.subscriptionPlansCurrent, subscriptionId);
  const plan = subscription?.subscriptionPlan;
  const openPlan = () => (plan ? navigation.navigate('SubscriptionsTypeInfo', { data: plan }) : navigation.navigate('Subscriptions'));
  return (
    <NoticePage
      page="UnSuccessful Subscription Payment"
      title="Subscription payment unsuccessful"
      enableInactivity
      buttons={<NextButton title="Back to homepage" onPress={() => resetTo('Dashboard')} />}
    >
      <SubscriptionCommonCard name={plan?.name} tagline={plan?.tagline} expiryDate={subscription?.expiry} viewNext={openPlan} />
      <PlanPayment plan={subscription} />
      <NoticeText>Payment failed. Please make sure your payment option has sufficient funds, and update if necessary.</NoticeText>
    </NoticePage>
  );
}
