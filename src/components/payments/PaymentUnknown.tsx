import { PendingIcon } from '../../assets/images/images';
import { ResultPage } from '../layout/ResultPage';

type Props = {
  onLeave: () => void;
  /** Back to the checkout, for a payment that may never be heard of. Who pays again there is asked first. */
  startOver?: () => void;
};

const WAIT = 'Please don’t pay again: this page goes on by itself as soon as we know.';
const LOOK = 'This page goes on by itself as soon as we know. Please look among your plans before you pay again.';

/** For a payment of which nobody knows yet what became. It promises nothing about money. */
export function PaymentUnknown({ onLeave, startOver }: Props) {
  const home = { label: 'Back to Home Page', plain: true, onPress: onLeave };
  return (
    <ResultPage
      picture={PendingIcon}
      title="Your payment is being confirmed"
      text={`We have no answer about it yet. ${startOver ? LOOK : WAIT}`}
      buttons={startOver ? [{ label: 'Back to the checkout', plain: true, onPress: startOver }, home] : [home]}
    />
  );
}
