import { useEffect, useState } from 'react';

import type { Outcome } from '../../../services/payments/readPayment';
import { watchPayment } from '../../../services/payments/watchPayment';

/** What has become of a payment so far, for as long as the screen shows. Without an id nothing is asked. */
export function usePaymentStatus(paymentId: string | null | undefined): Outcome {
  const [latest, setLatest] = useState<{ paymentId: string; outcome: Outcome }>();
  useEffect(() => (paymentId ? watchPayment(paymentId, (outcome) => setLatest({ paymentId, outcome })) : undefined), [paymentId]);
  return latest && latest.paymentId === paymentId ? latest.outcome : 'page';
}
