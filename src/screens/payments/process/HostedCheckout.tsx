import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import { GatewayPage } from '../../../components/payments/GatewayPage';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { usePaymentStatus } from '../../../services/payments/usePaymentStatus';
import { PaymentStore } from '../../../stores/PaymentStore';

type Props = { service: 'consult' | 'pharmacy'; onCaptured: () => void; onFailed: () => void };

const success = { consult: 'consult_successful_payment', pharmacy: 'success_order_submitted' };

/** A wallet's page. What it shows counts for nothing: the backend tells whether the payment is paid. */
export function HostedCheckout({ service, onCaptured, onFailed }: Props) {
  const { checkoutUrl, paymentId } = useSnapshot(PaymentStore.store);
  const outcome = usePaymentStatus(paymentId);

  const settle = useEffectEvent(() => {
    if (outcome === 'captured') {
      logEventWithDefaultKey(success[service], 'landed on Payment Successful page');
      onCaptured();
    } else if (outcome === 'refused') {
      logEventWithDefaultKey('failed_payconfirm_consult', 'landed on Failed Payment page');
      onFailed();
    }
  });
  useEffect(() => settle(), [outcome]);

  return checkoutUrl ? <GatewayPage uri={checkoutUrl} /> : null;
}
