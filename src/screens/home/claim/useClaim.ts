import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useAction } from '../../../components/useAction';
import { SubscriptionPlansCurrent } from '../../../graphql/AccountQueries';
import { GET_ON_DEMAND_CONSULTATION_GP_PRICES } from '../../../graphql/ConsultationQueries';
import { showAlert } from '../../../platform/alert';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { client } from '../../../services/client';
import { failureKind, Unanswered } from '../../../services/failure';
import { noteClaim } from '../../../services/purchases/judge';
import { errorText } from '../../../utils/errorText';
import { CLAIM_SUBSCRIPTION_VOUCHER, type ClaimedVoucher } from '../graphql/ClaimSubscriptionVoucher';
import { mapResponseMessages, USED } from './mapResponseMessages';

/** Claims a plan for a voucher. */
export function useClaim(onClaimed: (claimed: ClaimedVoucher) => void) {
  const navigation = useNavigation();
  const [error, setError] = useState('');
  /** Codes whose answer got lost: when they are refused as used, it may have been by this very phone. */
  const lost = useRef(new Set<string>()).current;

  function offerPlans() {
    showAlert({
      title: 'This plan may be yours by now',
      message: 'Your earlier claim got no answer, and the code has been used.',
      buttons: [
        { text: 'Close', style: 'cancel' },
        { text: 'Go to my plans', onPress: () => navigation.navigate('Profile') },
      ],
    });
  }

  const { run, busy } = useAction(
    async (voucherCode: string) => {
      setError('');
      logEventWithDefaultKey('home_plan_voucher_claim', 'Voucher for plan claim attempt submitted in home screen');
      // Home names the plan, which may cover what has a price there.
      const refetchQueries = [SubscriptionPlansCurrent, GET_ON_DEMAND_CONSULTATION_GP_PRICES];
      const { data } = await client.mutate({ mutation: CLAIM_SUBSCRIPTION_VOUCHER, variables: { voucherCode }, refetchQueries }).catch((failure) => {
        if (failureKind(failure) === 'unanswered') lost.add(voucherCode);
        throw failure;
      });
      const claimed = data?.claimSubscriptionVoucher;
      if (!claimed) throw new Unanswered();
      if (claimed.success) {
        await noteClaim().catch(() => undefined);
        return () => onClaimed(claimed);
      }
      const message = mapResponseMessages(claimed.message);
      setError(message);
      if (message === USED && lost.has(voucherCode)) return offerPlans;
    },
    { spinner: false, onFailure: (failure) => setError(errorText(failure)) },
  );
  return { claim: run, busy, error, clearError: () => setError('') };
}
