/*
 * Shows the renewal notice for the plan that the link names, unless `useNoticedPlan` hands back a
 * `page` to stand in its place.
 */
import { useNavigation } from '@react-navigation/native';

import type { HeldPlan } from '../../../graphql/AccountQueries';
import { useParams } from '../../../navigation/useParams';
import { isBillDue, isSuspended } from '../../../services/plans/billDue';
import { NoticePage, NoticeText } from './NoticePage';
import { SubscriptionCommonCard } from './SubscriptionCommonCard';
import { useNoticedPlan } from './useNoticedPlan';

/**
 * A due bill or a suspension makes this notice out of date, and `useNoticedPlan` then opens the
 * plan's own page instead.
 */
const isPaid = (plan: HeldPlan) => !isBillDue(plan) && !isSuspended(plan);

/** Says that a plan's credits are full again. */
export function AutoRenewal() {
  const navigation = useNavigation();
  const { subscriptionId } = useParams('NotifAutoRenewal') ?? {};
  const { plan, page, openPlan } = useNoticedPlan({ subscriptionId, isSo: isPaid, whenGone: () => navigation.navigate('MySubscription') });
  // There can be no `page` and still no plan, when the link's id matches none; hence the `?.`
  // below, and `openPlan` then goes through `whenGone`.
  if (page) return page;
  return (
    <NoticePage page="Subscription Auto Renewal" title="Inclusions have been replenished!">
      <SubscriptionCommonCard name={plan?.subscriptionPlan?.name} tagline="consult now!" expiryDate={plan?.nextDate} viewNext={openPlan} />
      <NoticeText>Your inclusions have been replenished. Continue enjoying the VeloraMD services!</NoticeText>
    </NoticePage>
  );
}
