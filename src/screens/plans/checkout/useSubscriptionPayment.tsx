/*
 * Takes a plan from the pay button to its receipt. Pressing buy reads what the account holds and
 * what the plan costs now, and then starts the card payment, shows a notice or puts up the new
 * price. Once the card is ready, send repeats both checks, since time has passed, and then orders
 * the plan. The kind of error tells how far it got: NotSent and Refused are thrown before the
 * order goes out, Unanswered after it.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import { type HeldPlan, type SubscriptionPlan, SubscriptionPlanListQuery } from '../../../graphql/AccountQueries';
import { resetTo } from '../../../navigation/navigationRef';
import { showAlert } from '../../../platform/alert';
import { client } from '../../../services/client';
import { NotSent, Refused, Unanswered } from '../../../services/failure';
import { keepCard } from '../../../services/plans/keepCard';
import { planPrice } from '../../../services/plans/planPrice';
import { holdingOf, type Holding } from '../../../services/plans/held';
import { usePlanPayment } from '../../../services/plans/usePlanPayment';
import { settings } from '../../../services/settings';
import { errorText } from '../../../utils/errorText';
import { peso } from '../../../utils/money';
import { SubscriptionPlanSubscribe } from '../graphql/SubscribeMutations';
import { SubscriptionSuccess } from './SubscriptionSuccess';

async function subscribe({ id }: SubscriptionPlan, card: { tokenId: string; authenticationId: string }): Promise<HeldPlan> {
  const told = { channel: 'SMS', referrer: settings.SUBSCRIPTION_REFERRER, campaign: settings.SUBSCRIPTION_CAMPAIGN };
  const { data } = await client.mutate({ mutation: SubscriptionPlanSubscribe, variables: { subscriptionPlanId: id, ...card, ...told } });
  // A reply without a subscription doesn't prove that nothing was bought, so it counts as
  // unanswered and not as refused.
  if (!data?.subscriptionPlanToSubscribe) throw new Unanswered();
  return data.subscriptionPlanToSubscribe;
}

/** The plan as it is sold now: the checkout may have been opened from an older list. */
async function readOffer({ id }: SubscriptionPlan): Promise<SubscriptionPlan | undefined> {
  // The cache may hold the very list that the checkout was opened from, and the old price would
  // then be compared with itself. A plan that is no longer listed gives undefined.
  const { data } = await client.query({ query: SubscriptionPlanListQuery, fetchPolicy: 'network-only' });
  return data?.subscriptionPlanList?.data?.find((offer) => offer.id === id);
}

/**
 * Both amounts count: 100 now and 200 later is another offer than 100 now and 250 later.
 */
function hasOtherPrice(offer: SubscriptionPlan, plan: SubscriptionPlan): boolean {
  const [now, before] = [planPrice(offer), planPrice(plan)];
  return now.price !== before.price || now.recurring !== before.recurring;
}

/** While the bank asks, the price may change, and another phone buy a plan. */
async function confirmOffer(plan: SubscriptionPlan): Promise<void> {
  // Without both answers the order can't go on, so a failure of either read becomes NotSent.
  const [now, offer] = await Promise.all([holdingOf(plan), readOffer(plan)]).catch(() => {
    throw new NotSent('We couldn’t check your plans. Nothing has been paid yet.');
  });
  if (now.holds !== 'nothing') throw new Refused('You already have a plan. Nothing has been paid for this one.');
  if (offer && hasOtherPrice(offer, plan)) throw new Refused('The price has changed. Nothing has been paid yet.');
}

function tellPrice(offer: SubscriptionPlan) {
  // With a discount the message names both amounts, such as 100 now and 200 from the 2nd charge
  // on. An unknown price leaves just the title.
  const { price, recurring, isDiscounted } = planPrice(offer);
  const later = isDiscounted ? `, and ${peso(recurring)} from the 2nd charge on` : '';
  showAlert({ title: `The price of ${offer.name} has changed`, message: price === undefined ? undefined : `It is ${peso(price)} now${later}.` });
}

/** Buys a plan once, at the price that shows: nobody who holds one already is charged. */
export function useSubscriptionPayment(chosen: SubscriptionPlan) {
  const navigation = useNavigation();
  const [plan, setPlan] = useState(chosen);
  const [holding, setHolding] = useState<Holding>({ holds: 'nothing' });
  // A ref, because the next press must see the value without waiting for a render, and nothing on
  // the page shows it.
  const hasSent = useRef(false);
  const { pay, ...payment } = usePlanPayment<HeldPlan>({
    change: { kind: 'subscribe', plan: plan.id },
    amount: planPrice(plan).price ?? 0,
    onCardRefused({ by }) {
      if (by === 'bank') showAlert({ title: 'Authentication Failed' });
    },
    // The check comes first, so that a refusal leaves hasSent false. The flag is set before the
    // order and not after it, because an order whose answer is lost may still have gone through.
    async send(card) {
      await confirmOffer(plan);
      hasSent.current = true;
      return subscribe(plan, card);
    },
    onPaid({ plan: subscription, ...receipt }) {
      keepCard();
      resetTo('Dashboard', { name: 'SubscriptionTransactionSnapshot', params: { Content: <SubscriptionSuccess subscription={subscription} {...receipt} /> } });
    },
  });

  const { run, busy } = useAction(
    async () => {
      // Every branch returns the next step instead of taking it, and their order matters. The case
      // of an order already sent has to precede the general one, or a retry after a lost answer
      // would end in the notice of a plan already held and not in a receipt.
      const [now, offer] = await Promise.all([holdingOf(plan), readOffer(plan)]);
      if (now.holds === 'suspended') return () => navigation.navigate('SuspendedSubscriptionPlan', { subscriptionId: String(now.current.id) });
      // What this checkout has bought, though nobody heard of it, has a receipt.
      if (now.holds === 'this' && hasSent.current) return pay;
      if (now.holds !== 'nothing') return () => setHolding(now);
      if (!offer || !hasOtherPrice(offer, plan)) return pay;
      // A new price is shown but not paid: the user has to press again, and the payment then takes
      // its amount from the replaced plan.
      return () => {
        setPlan(offer);
        tellPrice(offer);
      };
    },
    { spinner: false, onFailure: (failure) => showAlert({ title: errorText(failure) }) },
  );
  return { ...payment, plan, buy: run, busy, holding, closeNotice: () => setHolding({ holds: 'nothing' }) };
}
