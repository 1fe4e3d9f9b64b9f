/*
 * Turns the backend's answer about a paid order into the closing page. The answer comes with the
 * route, so the page asks for nothing. One failed pharmacy is enough for the failure form, in
 * which failed parts are listed before those that succeeded. Sums are read from the answer first
 * and from the checkout's price second. Landing here ends the order, whichever button is pressed
 * later.
 */
import { useEffect } from 'react';

import { BaseScreen } from '../../../components/BaseScreen';
import { Receipt } from '../../../components/layout/Receipt';
import { goToOrders } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { formatDate } from '../../../utils/dates';
import { toAmount } from '../../../utils/money';
import { endOrder } from '../endOrder';
import { OrderResult } from './OrderResult';
import { PharmacyOutcome } from './PharmacyOutcome';

/**
 * The shape in which an ordered item names its pharmacy. Failed entries carry name and logo under
 * other fields, so the two lists are mapped separately.
 */
type Store = { alias?: string; partner?: { alias?: string; logo?: { logoSignedUrl?: string } } } | null;

/** What the pharmacies made of a paid order. */
export function TransactionOrderPayment() {
  // `priced` is absent when the order was changed since, as its sums would then belong to another
  // order.
  const { purchase, priced, isEarlier, created, transactionId } = useParams('TransactionOrderPayment');
  const { paymentDetails } = created;
  const succeeded = created.successfulOrdersData ?? [];
  const failed = created.failedOrdersData ?? [];
  const isWhole = failed.length === 0;
  // Stays undefined when no amount can be read. The page shows that as 0, but only a real 0 with
  // no successful order counts as nothing paid.
  const paid = toAmount(paymentDetails?.amountPaid);
  const refund = toAmount(created.amountToRefund);
  // With `??` a sum of 0 is kept as an answer; only null or undefined moves on to the next source.
  const itemSubTotal = paymentDetails?.itemSubTotal ?? priced?.itemSubTotal ?? null;
  const totalDeliveryFee = paymentDetails?.totalDeliveryFee ?? priced?.totalDeliveryFee ?? null;
  // Once the checkout's own price is gone, only the sum tells that something came off.
  const discount = priced || paid === undefined ? 0 : (toAmount(itemSubTotal) ?? 0) + (toAmount(totalDeliveryFee) ?? 0) - paid;
  // Only the address line can come from the created order. The name is known from `priced` alone,
  // so without it the heading reads "Deliver to".
  const address = succeeded[0]?.orderData?.destinationAddress ?? priced?.selectedAddress;

  useEffect(() => {
    endOrder();
    if (isWhole) logEventWithDefaultKey('success_order_submitted', 'landed on Payment Successful Pharmacy page');
  }, [isWhole]);

  return (
    <BaseScreen>
      {/* The key leaves a page that tells of a failure; what was paid is to be read. */}
      <Receipt purchase={purchase} order={transactionId} onBack={() => isWhole}>
        <OrderResult
          isWhole={isWhole}
          isEarlier={isEarlier}
          transactionId={transactionId}
          amounts={{ ...priced, itemSubTotal, totalDeliveryFee, discount }}
          address={{ name: priced?.selectedAddress?.name, fullAddress: address?.fullAddress }}
          paid={paid ?? 0}
          refund={refund}
          isNothingPaid={paid === 0 && !succeeded.length}
          wayOn={{ label: 'View Order', onPress: goToOrders }}
        >
          {failed.map(({ store, storeId, paymentReferenceId }) => (
            <PharmacyOutcome
              key={storeId}
              name={store?.name ?? ''}
              logo={store?.company?.logo?.signedUrl}
              outcome="Failed"
              number={{ label: 'Reference No.', value: paymentReferenceId }}
              date={formatDate(new Date(), 'dddd MMM D, YYYY | h:mm A')}
            />
          ))}
          {succeeded.map(({ orderData, transaction }) => {
            // The first item speaks for the whole order. Without items the name is empty and the
            // logo undefined.
            const store = orderData?.items?.[0]?.store as Store;
            return (
              <PharmacyOutcome
                key={orderData?._id}
                name={(isWhole ? store?.partner?.alias : store?.alias) ?? ''}
                logo={store?.partner?.logo?.logoSignedUrl}
                outcome={isWhole ? undefined : 'Success'}
                number={{ label: 'Transaction No.', value: isWhole ? transaction?.transactionId : transaction?.paymentReferenceId }}
                date={formatDate(transaction?.createdAt ?? new Date(), isWhole ? 'MMMM D, YYYY h:mm A' : 'dddd MMM D, YYYY | h:mm A')}
              />
            );
          })}
        </OrderResult>
      </Receipt>
    </BaseScreen>
  );
}
