import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useAction } from '../../../components/useAction';
import type { HeldPlan, SubscriptionPlan } from '../../../graphql/AccountQueries';
import { planPrice } from '../../../services/plans/planPrice';
import { standingOf } from '../../../services/plans/standing';

/** What stands between "Subscribe now!" and the checkout. */
export function useSubscribe(plan: SubscriptionPlan) {
  const navigation = useNavigation();
  const [notice, setNotice] = useState<'same' | 'change' | 'first'>();
  const [current, setCurrent] = useState<HeldPlan>();
  const goOn = () => navigation.navigate('SubscriptionCheckout', { plan });

  const { run, busy } = useAction(
    async () => {
      const standing = await standingOf(plan);
      if (standing.holds === 'suspended') return () => navigation.navigate('SuspendedSubscriptionPlan', { subscriptionId: String(standing.current.id) });
      if (standing.holds === 'this') return () => setNotice('same');
      if (standing.holds === 'another') {
        return () => {
          setCurrent(standing.current);
          setNotice('change');
        };
      }
      return planPrice(plan).isDiscounted ? () => setNotice('first') : goOn;
    },
    // The checkout asks again before anything is charged.
    { onFailure: goOn },
  );

  function accept() {
    setNotice(undefined);
    goOn();
  }

  return { subscribe: run, busy, notice, current, accept, close: () => setNotice(undefined) };
}
