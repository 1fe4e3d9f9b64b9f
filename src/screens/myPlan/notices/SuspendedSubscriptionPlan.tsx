import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { BaseScreen } from '../../../components/BaseScreen';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { RetrievingData } from '../../../components/layout/RetrievingData';
import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { PreTerminationFee } from '../../../graphql/SupportQueries';
import { useParams } from '../../../navigation/useParams';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { isCancelled } from '../../../services/plans/standing';
import { feeOf } from '../leaving/fee';
import { UnsubscriptionSuccessTransaction } from '../leaving/UnsubscriptionSuccessTransaction';
import { findByLinkId } from './findByLinkId';
import { NoticePage, NoticeText } from './NoticePage';

/** Says that a plan could not be paid for several times; or, by now, that it has ended. */
export function SuspendedSubscriptionPlan() {
  const navigation = useNavigation();
  const { subscriptionId } = useParams('SuspendedSubscriptionPlan') ?? {};
  const held = useFreshQuery(SubscriptionPlansCurrent, { fetchPolicy: 'network-only' });
  const subsId = Number(subscriptionId ?? NaN);
  const quote = useFreshQuery(PreTerminationFee, Number.isInteger(subsId) ? { variables: { subsId } } : undefined);
  const subscription = findByLinkId(held.data?.subscriptionPlansCurrent, subscriptionId);

  if (held.loading || quote.loading) return <RetrievingData title="loading.." />;
  if (subscription && isCancelled(subscription)) {
    return (
      <BaseScreen enableInactivity>
        <UnsubscriptionSuccessTransaction ended={subscription} amountPaid={feeOf(quote.data?.preTerminationFee)} />
      </BaseScreen>
    );
  }

  // Its own page leads to the cards, of which one has to pay; the offer of the plan would lead back here.
  const openPlan = () => (subscription ? navigation.navigate('MySubscription', { currentPlan: subscription }) : navigation.navigate('Subscriptions'));
  return (
    <NoticePage
      page="Suspended Subscription Plan"
      title="Subscription suspended"
      enableInactivity
      buttons={<TouchButton title="Check my subscription" bg={Colors.disabledPrimary} onPress={openPlan} />}
    >
      <NoticeText>Your subscription has been suspended due to multiple payment failures.</NoticeText>
    </NoticePage>
  );
}
