import type { ReactElement } from 'react';

import { goHome } from '../../navigation/navigationRef';
import type { usePlanPayment } from '../../services/plans/usePlanPayment';
import { BaseScreen } from '../BaseScreen';
import { CheckoutProcessingPayment } from '../payments/CheckoutProcessingPayment';
import { PaymentUnknown } from '../payments/PaymentUnknown';
import { SubscriptionError } from './SubscriptionError';

type Payment = Pick<ReturnType<typeof usePlanPayment>, 'stage' | 'chooseAgain'>;

/** The page that stands in a checkout's place while its payment is under way or has failed. `failure`: in place of the usual one. */
export function planPaymentPage({ stage, chooseAgain }: Payment, failure?: ReactElement): ReactElement | undefined {
  if (stage === 'started' || stage === 'gateway' || stage === 'paid') return <CheckoutProcessingPayment goBack={stage === 'gateway' ? chooseAgain : undefined} />;
  if (stage === 'earlier' || stage === 'unknown') return <PaymentUnknown stage={stage} onLeave={goHome} goBack={chooseAgain} />;
  if (stage !== 'failed') return undefined;
  return (
    failure ?? (
      <BaseScreen>
        <SubscriptionError onclose={goHome} tryAgain={chooseAgain} />
      </BaseScreen>
    )
  );
}
