/*
 * Fills the failure form of OrderResult for a payment that didn't go through. The pharmacies come
 * from the checkout's own summary in CheckoutStore, and they get no outcome and no number.
 * Retrying and going back are left to the caller.
 */
import { useSnapshot } from 'valtio';

import { BaseScreen } from '../../../components/BaseScreen';
import { useSeen } from '../../../components/checkout/useSeen';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import type { PricedOrder } from '../../../graphql/pharmacyCheckoutQueries';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { formatDate } from '../../../utils/dates';
import { OrderResult } from './OrderResult';
import { PharmacyOutcome } from './PharmacyOutcome';

type Props = {
  /**
   * The amount passed on is 0 in either case, so this flag alone decides whether the page promises
   * that nothing was deducted.
   */
  isNothingPaid: boolean;
  /**
   * May be absent: spreading undefined adds nothing, and both sums then become null.
   */
  priced: PricedOrder | undefined;
  transactionId: string | undefined;
  tryAgain: () => void;
  /** To the order, as it was. */
  goBack: () => void;
};

/** In the checkout's place when its payment surely didn't go through. No pharmacy has heard of the order. */
export function PaymentRefused({ isNothingPaid, priced, transactionId, tryAgain, goBack }: Props) {
  useBackGuard(goBack);
  // The retry button stays disabled until this is true.
  const isSeen = useSeen();
  const { orderSummary } = useSnapshot(CheckoutStore.store);
  return (
    <BaseScreen>
      <OrderResult
        transactionId={transactionId}
        amounts={{ ...priced, itemSubTotal: priced?.itemSubTotal ?? null, totalDeliveryFee: priced?.totalDeliveryFee ?? null }}
        paid={0}
        isNothingPaid={isNothingPaid}
        wayOn={{ label: 'Try again', disabled: !isSeen, onPress: tryAgain }}
      >
        {orderSummary.map(({ id, pharmacy, logo }) => (
          <PharmacyOutcome key={id} name={pharmacy ?? ''} logo={logo.uri} date={formatDate(new Date(), 'MMMM D, YYYY h:mm A')} />
        ))}
      </OrderResult>
    </BaseScreen>
  );
}
