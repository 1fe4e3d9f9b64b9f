/*
 * Decides what a press on the subscribe button leads to. It looks up what the person holds, then
 * picks one step: the screen for a suspended plan, a notice, or the checkout. The caller renders
 * the dialogs from `notice` and answers through `accept` or `close`.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import type { HeldPlan, SubscriptionPlan } from '../../../graphql/AccountQueries';
import { planPrice } from '../../../services/plans/planPrice';
import { holdingOf } from '../../../services/plans/held';

/** What stands between "Subscribe now!" and the checkout. */
export function useSubscribe(plan: SubscriptionPlan) {
  const navigation = useNavigation();
  const [notice, setNotice] = useState<'same' | 'change' | 'first'>();
  const [current, setCurrent] = useState<HeldPlan>();
  const goOn = () => navigation.navigate('SubscriptionCheckout', { plan });

  const { run, busy } = useAction(
    async () => {
      // The discount counts last, when none of the three holdings applies. Each branch returns its
      // step as a function instead of taking it here.
      const holding = await holdingOf(plan);
      if (holding.holds === 'suspended') return () => navigation.navigate('SuspendedSubscriptionPlan', { subscriptionId: String(holding.current.id) });
      if (holding.holds === 'this') return () => setNotice('same');
      if (holding.holds === 'another') {
        return () => {
          setCurrent(holding.current);
          setNotice('change');
        };
      }
      return planPrice(plan).isDiscounted ? () => setNotice('first') : goOn;
    },
    // The checkout asks again before anything is charged.
    { onFailure: goOn },
  );

  // The notice is cleared before the move, so its dialog doesn't stay open on this screen.
  function accept() {
    setNotice(undefined);
    goOn();
  }

  return { subscribe: run, busy, notice, current, accept, close: () => setNotice(undefined) };
}
