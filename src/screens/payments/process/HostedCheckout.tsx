import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import { GatewayPage } from '../../../components/payments/GatewayPage';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { usePaymentStatus } from '../../../services/payments/usePaymentStatus';
import { PaymentStore } from '../../../stores/PaymentStore';

type Props = {
  /** A consultation's payment is counted here; orders and plans are on the pages that follow. */
  isConsultation: boolean;
  onCaptured: () => void;
  onFailed: () => void;
};

/** A wallet's page. What it shows counts for nothing: the backend tells whether the payment is paid. */
export function HostedCheckout({ isConsultation, onCaptured, onFailed }: Props) {
  const { checkoutUrl, paymentId } = useSnapshot(PaymentStore.store);
  const outcome = usePaymentStatus(paymentId);

  const settle = useEffectEvent(() => {
    if (outcome === 'captured') {
      if (isConsultation) logEventWithDefaultKey('consult_successful_payment', 'landed on Payment Successful page');
      onCaptured();
    } else if (outcome === 'refused') {
      if (isConsultation) logEventWithDefaultKey('failed_payconfirm_consult', 'landed on Failed Payment page');
      onFailed();
    }
  });
  useEffect(() => settle(), [outcome]);

  return checkoutUrl ? <GatewayPage uri={checkoutUrl} /> : null;
}
