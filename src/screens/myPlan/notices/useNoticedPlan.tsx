import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactElement, useEffect, useEffectEvent } from 'react';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { ProfileHeader } from '../../../components/layout/ProfileHeader';
import { RetrievingData } from '../../../components/layout/RetrievingData';
import { ListFailure } from '../../../components/lists/ListFailure';
import { useOnReturn } from '../../../components/useOnReturn';
import { type HeldPlan, SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { wasLeft } from '../../../services/plans/held';
import { UnsubscriptionSuccessTransaction } from '../leaving/UnsubscriptionSuccessTransaction';
import { findByLinkId } from './findByLinkId';
import { useNoticeBack } from './NoticePage';

type Notice = {
  /** Names the plan, by the notice's link. */
  subscriptionId: string | undefined;
  /** Whether the notice still says what is so. */
  isSo: (plan: HeldPlan) => boolean;
  /** Where a plan that isn't the person's leads. */
  whenGone: () => void;
};

/**
 * The plan that a notice is about. Old notices are opened too: `page` is what shows in the notice's place, also as long as
 * nobody knows. A plan that has ended has a receipt of that; else its own page says how it stands now.
 */
export function useNoticedPlan({ subscriptionId, isSo, whenGone }: Notice) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const goBack = useNoticeBack();
  const { data, loading, partError: error, refetch, askAgain } = useFreshQuery(SubscriptionPlansCurrent, { fetchPolicy: 'network-only', errorPolicy: 'all' });
  const plans = data?.subscriptionPlansCurrent;
  const plan = findByLinkId(plans, subscriptionId);
  const isEnded = plan !== undefined && wasLeft(plan);
  const isPast = plan !== undefined && !isEnded && !isSo(plan);
  // A card may have paid meanwhile.
  useOnReturn(() => void askAgain());

  const open = (currentPlan: HeldPlan) => navigation.dispatch(StackActions.replace('MySubscription', { currentPlan }));
  const openNow = useEffectEvent(() => plan && open(plan));
  useEffect(() => {
    if (isPast && isFocused) openNow();
  }, [isPast, isFocused]);

  let page: ReactElement | undefined;
  if (loading || isPast) page = <RetrievingData title="loading.." />;
  else if (!plans && error) {
    page = (
      <BaseScreen enableInactivity>
        <ProfileHeader viewProfile={false} onClose={goBack} style={{ paddingHorizontal: space(5) }} />
        <ListFailure error={error} refresh={refetch} />
      </BaseScreen>
    );
  } else if (isEnded) {
    page = (
      <BaseScreen enableInactivity>
        <UnsubscriptionSuccessTransaction ended={plan} amountPaid={undefined} />
      </BaseScreen>
    );
  }
  return { plan, page, openPlan: () => (plan ? open(plan) : whenGone()) };
}
