import { PendingIcon } from '../../assets/images/images';
import { ResultPage } from '../layout/ResultPage';
import { useBackGuard } from '../overlays/useBackGuard';

type Props = {
  onLeave: () => void;
  /** To the order: whoever pays again there is asked first. */
  goBack: () => void;
};

/** For a payment of which nobody knows yet what became. It promises nothing about money. */
export function PaymentUnknown({ onLeave, goBack }: Props) {
  useBackGuard(goBack);
  return (
    <ResultPage
      picture={PendingIcon}
      title="Your payment is being confirmed"
      text="We have no answer about it yet. This page goes on by itself as soon as we know. Please don’t pay again before that."
      buttons={[
        { label: 'Back to the checkout', plain: true, onPress: goBack },
        { label: 'Back to Home Page', plain: true, onPress: onLeave },
      ]}
    />
  );
}
