import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactElement, useEffect, useEffectEvent } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { RetrievingData } from '../../../components/layout/RetrievingData';
import { useAction } from '../../../components/useAction';
import { useOnReturn } from '../../../components/useOnReturn';
import { type HeldPlan, SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { useFreshQuery } from '../../../services/live/useFreshQuery';
import { wasLeft } from '../../../services/plans/held';
import { UnsubscriptionSuccessTransaction } from '../leaving/UnsubscriptionSuccessTransaction';
import { findByLinkId } from './findByLinkId';

type Notice = {
  /** Names the plan, by the notice's link. */
  subscriptionId: string | undefined;
  /** Whether the notice still says what is so. */
  isSo: (plan: HeldPlan) => boolean;
  /** Where a plan that isn't the person's leads. */
  whenGone: () => void;
};

/**
 * The plan that a notice is about. Old notices are opened too: `page` is what shows in the notice's place, also while
 * nobody knows yet. A plan that has ended has a receipt of that; else its own page says how it stands now.
 */
export function useNoticedPlan({ subscriptionId, isSo, whenGone }: Notice) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { data, loading, refetch, askAgain } = useFreshQuery(SubscriptionPlansCurrent, { fetchPolicy: 'network-only', errorPolicy: 'all' });
  const plan = findByLinkId(data?.subscriptionPlansCurrent, subscriptionId);
  const isEnded = plan !== undefined && wasLeft(plan);
  const isPast = plan !== undefined && !isEnded && !isSo(plan);
  // A card may have paid meanwhile.
  useOnReturn(() => void askAgain());

  const open = (currentPlan: HeldPlan) => navigation.dispatch(StackActions.replace('MySubscription', { currentPlan }));
  const openNow = useEffectEvent(() => plan && open(plan));
  useEffect(() => {
    if (isPast && isFocused) openNow();
  }, [isPast, isFocused]);

  const { run: openPlan } = useAction(async () => {
    // Without a list it couldn't be read before.
    const found = plan ?? (data ? undefined : findByLinkId((await refetch()).data?.subscriptionPlansCurrent, subscriptionId));
    return () => (found ? open(found) : whenGone());
  });

  let page: ReactElement | undefined;
  if (loading || isPast) page = <RetrievingData title="loading.." />;
  else if (isEnded) {
    page = (
      <BaseScreen enableInactivity>
        <UnsubscriptionSuccessTransaction ended={plan} amountPaid={undefined} />
      </BaseScreen>
    );
  }
  return { plan, page, openPlan };
}
