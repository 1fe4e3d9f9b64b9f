/*
 * Opens the promo code page from route params, and adds the bin of the card when the payment goes
 * by bank.
 */
import { useSnapshot } from 'valtio';

import { BaseScreen } from '../../../components/BaseScreen';
import { useParams } from '../../../navigation/useParams';
import { paysByBank, PaymentStore } from '../../../stores/PaymentStore';
import { PromoEntry } from './PromoEntry';

/** The promo code of an order of medicines or of a plan. */
export function VerifyVoucher() {
  const { serviceType, items, service, onSuccess } = useParams('VerifyVoucher');
  const { paymentMethod, cardBin } = useSnapshot(PaymentStore.store);
  // A method that pays by bank sends a bin even when none is stored, then as ''. Other methods
  // send no bin field at all.
  const bin = paysByBank(paymentMethod) ? { bin: cardBin ?? '' } : undefined;
  return (
    <BaseScreen enableInactivity>
      <PromoEntry question={{ serviceType, items: [...items], ...bin, ...(service && { service }) }} onSuccess={onSuccess} />
    </BaseScreen>
  );
}
