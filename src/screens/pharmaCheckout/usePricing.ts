import { useState } from 'react';
import { useSnapshot } from 'valtio';

import { PHARMACY_CHECKOUT } from '../../graphql/pharmacyCheckoutQueries';
import { failureKind } from '../../services/failure';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { paysByBank, PaymentStore } from '../../stores/PaymentStore';
import { errorText } from '../../utils/errorText';
import { toAmount } from '../../utils/money';

/**
 * What the order costs, for exactly these lines, this address, this code and this card. Whatever of them changes asks
 * anew, and only the answer to the latest question can be paid.
 */
export function usePricing() {
  const { itemIds, addressId, voucherCode } = useSnapshot(CheckoutStore.store);
  const { paymentMethod, cardBin } = useSnapshot(PaymentStore.store);
  const { data, loading, asking, error, refetch } = useFreshQuery(
    PHARMACY_CHECKOUT,
    addressId
      ? {
          fetchPolicy: 'no-cache',
          variables: {
            itemIds: [...itemIds],
            addressId,
            voucherCode: voucherCode?.toLowerCase() || null,
            ...(paysByBank(paymentMethod) && { bin: cardBin }),
          },
        }
      : undefined,
  );
  const reply = data?.pharmacyCheckout;
  // An answer without an amount is none.
  const answer = reply && toAmount(reply.amountToPay) !== undefined ? reply : undefined;

  const { success, message } = reply?.voucherDetails ?? {};
  const isRefused = error && failureKind(error) === 'refused';
  const objection = isRefused ? errorText(error) : success === false ? message || 'This promo code can’t be used for this order.' : undefined;

  const [last, setLast] = useState(answer);
  if (answer && answer !== last) setLast(answer);
  return {
    /** By the latest question; absent while it has no answer. */
    current: asking ? undefined : answer,
    /** To look at meanwhile. */
    shown: answer ?? last,
    loading: loading || asking,
    error,
    refetch,
    /** Why the backend refuses the code, or the whole question. */
    objection,
  };
}
