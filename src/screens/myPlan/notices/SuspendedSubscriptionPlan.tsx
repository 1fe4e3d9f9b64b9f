import { useNavigation } from '@react-navigation/native';

import { Colors } from '../../../assets/colors';
import { TouchButton } from '../../../components/buttons/TouchButton';
import { useParams } from '../../../navigation/useParams';
import { isSuspended } from '../../../services/plans/billDue';
import { NoticePage, NoticeText } from './NoticePage';
import { useNoticedPlan } from './useNoticedPlan';

/** Says that a plan could not be paid for several times. */
export function SuspendedSubscriptionPlan() {
  const navigation = useNavigation();
  const { subscriptionId } = useParams('SuspendedSubscriptionPlan') ?? {};
  const { page, openPlan } = useNoticedPlan({ subscriptionId, isSo: isSuspended, whenGone: () => navigation.navigate('Subscriptions') });
  if (page) return page;
  return (
    <NoticePage
      page="Suspended Subscription Plan"
      title="Subscription suspended"
      enableInactivity
      // Its own page leads to the cards, of which one has to pay; the offer of the plan would lead back here.
      buttons={<TouchButton title="Check my subscription" bg={Colors.disabledPrimary} onPress={openPlan} />}
    >
      <NoticeText>Your subscription has been suspended due to multiple payment failures.</NoticeText>
    </NoticePage>
  );
}
