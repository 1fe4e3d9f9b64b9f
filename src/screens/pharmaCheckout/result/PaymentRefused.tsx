import { useSnapshot } from 'valtio';

import { BaseScreen } from '../../../components/BaseScreen';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import type { PricedOrder } from '../../../graphql/pharmacyCheckoutQueries';
import { goHome } from '../../../navigation/navigationRef';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { formatDate } from '../../../utils/dates';
import { NothingPaid, OrderResult } from './OrderResult';
import { PharmacyOutcome } from './PharmacyOutcome';

type Props = {
  priced: PricedOrder | undefined;
  tryAgain: () => void;
  /** To the order, as it was. */
  goBack: () => void;
};

/** In the checkout's place when its payment surely didn't go through. No pharmacy has heard of the order. */
export function PaymentRefused({ priced, tryAgain, goBack }: Props) {
  useBackGuard(goBack);
  const { orderSummary } = useSnapshot(CheckoutStore.store);
  return (
    <BaseScreen>
      <OrderResult
        amounts={{ ...priced, itemSubTotal: priced?.itemSubTotal ?? null, totalDeliveryFee: priced?.totalDeliveryFee ?? null, isFreeDelivery: false }}
        paid={0}
        notice={<NothingPaid />}
        buttons={[
          { label: 'Try again', onPress: tryAgain },
          { label: 'Back to home page', plain: true, onPress: goHome },
        ]}
      >
        {orderSummary.map(({ id, pharmacy, logo }) => (
          <PharmacyOutcome key={id} name={pharmacy ?? ''} logo={logo.uri} date={formatDate(new Date(), 'MMMM D, YYYY h:mm A')} />
        ))}
      </OrderResult>
    </BaseScreen>
  );
}
