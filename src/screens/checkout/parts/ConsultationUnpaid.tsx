import { BaseScreen } from '../../../components/BaseScreen';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { ConsultationPaymentFailed } from '../../../components/payments/ConsultationPaymentFailed';

type Props = {
  eventId: string;
  amount: string | undefined;
  tryAgain: () => void;
  /** To the checkout, where another way to pay can be chosen. */
  goBack: () => void;
};

/** In the checkout's place when the payment surely didn't go through. */
export function ConsultationUnpaid({ eventId, amount, tryAgain, goBack }: Props) {
  useBackGuard(goBack);
  const back = (
    <HeaderButton label="Go back" onPress={goBack}>
      <Icon name="back_arrow" size={24} />
    </HeaderButton>
  );
  return (
    <BaseScreen enableInactivity>
      <ConsultationPaymentFailed eventId={eventId} tryAgain={tryAgain} totalAmountSummary={amount} left={back} />
    </BaseScreen>
  );
}
