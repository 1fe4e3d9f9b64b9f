/*
 * Shows a checkout address while the payment's status is watched by its id, and calls the opener's
 * callback once that status is captured or refused. The address comes from the route but the id
 * from `PaymentStore`, so both must belong to the same payment.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSnapshot } from 'valtio';

import { BaseScreen } from '../../../components/BaseScreen';
import { CommonHeader } from '../../../components/layout/CommonHeader';
import { useParams } from '../../../navigation/useParams';
import { PaymentStore } from '../../../stores/PaymentStore';
import { GatewayPage } from '../GatewayPage';
import { usePaymentStatus } from './usePaymentStatus';

/** A wallet's page by its address, for the payment that `PaymentStore` holds. */
export function ConsultationPayment() {
  const navigation = useNavigation();
  const { checkoutUrl, onPaymentCaptured, onPaymentFailed } = useParams('Payment');
  const outcome = usePaymentStatus(useSnapshot(PaymentStore.store).paymentId);

  // The effect event reads the latest callbacks while the effect depends on `outcome` alone, so
  // new callbacks in a later render don't report the same outcome twice. The starting outcome,
  // `page`, calls neither.
  const settle = useEffectEvent(() => {
    if (outcome === 'captured') onPaymentCaptured?.();
    if (outcome === 'refused') onPaymentFailed?.();
  });
  useEffect(() => settle(), [outcome]);

  function leave() {
    PaymentStore.setWebView(false);
    navigation.goBack();
  }

  return (
    <BaseScreen enableInactivity>
      <CommonHeader title="Payment" customFunction={leave} />
      {checkoutUrl ? <GatewayPage uri={checkoutUrl} /> : null}
    </BaseScreen>
  );
}
