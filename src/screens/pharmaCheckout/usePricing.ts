import { useState } from 'react';
import { useSnapshot } from 'valtio';

import { PHARMACY_CHECKOUT, type PricedOrder } from '../../graphql/pharmacyCheckoutQueries';
import { failureKind } from '../../services/failure';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { paysByBank, PaymentStore } from '../../stores/PaymentStore';
import type { ItemConsent } from '../../utils/enumerations';
import { errorText } from '../../utils/errorText';
import { toAmount } from '../../utils/money';

/** What each line's pharmacy may do when it is sold out, where that was changed on this page. */
type Instructions = Record<string, ItemConsent>;

const withInstructions = (order: PricedOrder, changed: Instructions): PricedOrder => ({
  ...order,
  items: order.items?.map((group) => ({ ...group, items: group.items?.map((line) => ({ ...line, consent: changed[line._id] ?? line.consent })) ?? null })) ?? null,
});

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

  // The price doesn't change with them, so it isn't asked for.
  const [instructions, setInstructions] = useState<Instructions>({});

  const [last, setLast] = useState(answer);
  if (answer && answer !== last) setLast(answer);
  const order = answer ?? last;
  const shown = order && withInstructions(order, instructions);
  return {
    /** By the latest question; absent while it has no answer. */
    current: answer && !asking ? shown : undefined,
    /** To look at meanwhile. */
    shown,
    /** The backend has saved it. */
    noteInstruction: (lineId: string, instruction: ItemConsent) => setInstructions((all) => ({ ...all, [lineId]: instruction })),
    loading: loading || asking,
    error,
    refetch,
    /** Why the backend refuses the code, or the whole question. */
    objection,
  };
}
