import { PendingIcon } from '../../assets/images/images';
import { ResultPage } from '../layout/ResultPage';

/** For a payment of which nobody knows yet what became. It promises nothing about money. */
export function PaymentUnknown({ onLeave }: { onLeave: () => void }) {
  return (
    <ResultPage
      picture={PendingIcon}
      title="Your payment is being confirmed"
      text="We have no answer about it yet. Please don’t pay again: this page goes on by itself as soon as we know."
      buttons={[{ label: 'Back to Home Page', plain: true, onPress: onLeave }]}
    />
  );
}
