import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import type { HeldPlan, SubscriptionPlan } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { Unanswered } from '../../../services/failure';
import { keepCard } from '../../../services/plans/keepCard';
import { planPrice } from '../../../services/plans/planPrice';
import { standingOf, type Standing } from '../../../services/plans/standing';
import { usePlanPayment } from '../../../services/plans/usePlanPayment';
import { settings } from '../../../services/settings';
import { errorText } from '../../../utils/errorText';
import { SubscriptionPlanSubscribe } from '../graphql/SubscribeMutations';
import { SubscriptionSuccess } from './SubscriptionSuccess';

async function subscribe({ id }: SubscriptionPlan, card: { tokenId: string; authenticationId: string }): Promise<HeldPlan> {
  const told = { channel: 'SMS', referrer: settings.SUBSCRIPTION_REFERRER, campaign: settings.SUBSCRIPTION_CAMPAIGN };
  const { data } = await client.mutate({ mutation: SubscriptionPlanSubscribe, variables: { subscriptionPlanId: id, ...card, ...told } });
  if (!data?.subscriptionPlanToSubscribe) throw new Unanswered();
  return data.subscriptionPlanToSubscribe;
}

/** Buys a plan once: nobody who holds one already is charged. */
export function useSubscriptionPayment(plan: SubscriptionPlan) {
  const [standing, setStanding] = useState<Standing>({ holds: 'nothing' });
  const { pay, ...payment } = usePlanPayment<HeldPlan>({
    name: `subscribe ${plan.id}`,
    amount: planPrice(plan).price ?? 0,
    send: (card) => subscribe(plan, card),
    async find() {
      const now = await standingOf(plan);
      return now.holds === 'this' ? now.current : undefined;
    },
    onPaid(subscription) {
      keepCard();
      resetTo('Dashboard', { name: 'SubscriptionTransactionSnapshot', params: { Content: <SubscriptionSuccess subscription={subscription} /> } });
    },
  });

  const { run, busy } = useAction(
    async () => {
      const now = await standingOf(plan);
      return now.holds === 'nothing' ? pay : () => setStanding(now);
    },
    { spinner: false, onFailure: (failure) => showAlert({ title: errorText(failure) }) },
  );
  return { ...payment, buy: run, busy, standing, closeNotice: () => setStanding({ holds: 'nothing' }) };
}
