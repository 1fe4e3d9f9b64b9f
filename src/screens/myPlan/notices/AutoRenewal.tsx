import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { Colors } from '../../../assets/colors';
import { CommonModal } from '../../../components/overlays/CommonModal';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useParams } from '../../../navigation/useParams';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { findByLinkId } from './findByLinkId';
import { NoticePage, NoticeText } from './NoticePage';
import { SubscriptionCommonCard } from './SubscriptionCommonCard';

const name = (
  <Text font="Gilroy-MediumItalic" size="2xl" color={Colors.white}>
    Velora
    <Text font="Gilroy-BoldItalic" size="2xl" color={Colors.white}>
      PLUS
    </Text>
  </Text>
);

/** Says that a plan's credits are full again. */
export function AutoRenewal() {
  const navigation = useNavigation();
  const { subscriptionId } = useParams('NotifAutoRenewal') ?? {};
  const { data, loading, refetch } = useFreshQuery(SubscriptionPlansCurrent, {});
  const [today] = useState(Date.now);

  const { run } = useAction(async () => {
    const answer = data ?? (await refetch()).data;
    return () => navigation.navigate('MySubscription', { currentPlan: findByLinkId(answer?.subscriptionPlansCurrent, subscriptionId) });
  });

  return (
    <NoticePage page="Subscription Auto Renewal" title="Inclusions have been replenished!">
      <SubscriptionCommonCard name={name} tagline="consult now!" expiryDate={today} viewNext={run} />
      <NoticeText>Your inclusions have been replenished. Continue enjoying the VeloraMD services!</NoticeText>
      <CommonModal visible={loading}>
        <ActivityIndicator size="large" color={Colors.white} accessibilityLabel="Loading" />
      </CommonModal>
    </NoticePage>
  );
}
