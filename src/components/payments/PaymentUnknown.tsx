import { PendingIcon } from '../../assets/images/images';
import { ResultPage } from '../layout/ResultPage';
import { useBackGuard } from '../overlays/useBackGuard';

const words = {
  earlier: {
    title: 'Your earlier payment is being confirmed',
    text: 'We have no answer about it yet, and nothing else has been paid. So that you don’t pay twice, please wait: this page goes on by itself within a few minutes.',
  },
  unknown: {
    title: 'Your payment is being confirmed',
    text: 'We have no answer about it yet. This page goes on by itself as soon as we know. Please don’t pay again before that.',
  },
};

type Props = {
  /** In which the app waits for an answer and promises nothing about money. */
  stage: keyof typeof words;
  onLeave: () => void;
  /** To the order: whoever pays again there is asked first. */
  goBack: () => void;
};

/** For a payment of which nobody knows yet what became. */
export function PaymentUnknown({ stage, onLeave, goBack }: Props) {
  useBackGuard(goBack);
  return (
    <ResultPage
      picture={PendingIcon}
      {...words[stage]}
      buttons={[
        { label: 'Back to the checkout', plain: true, onPress: goBack },
        { label: 'Back to Home Page', plain: true, onPress: onLeave },
      ]}
    />
  );
}
