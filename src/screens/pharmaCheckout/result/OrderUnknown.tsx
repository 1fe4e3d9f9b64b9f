import { PendingIcon } from '../../../assets/images/images';
import { BaseScreen } from '../../../components/BaseScreen';
import { ResultPage } from '../../../components/layout/ResultPage';
import { useBackGuard } from '../../../components/overlays/useBackGuard';
import { aboutUnknown, type Unknown } from '../../../components/payments/PaymentUnknown';
import { goToOrders } from '../../../navigation/navigationRef';

/** For an order of which nobody knows yet whether it was paid. Whoever orders again is asked first. */
export function OrderUnknown({ stage, goBack }: { stage: Unknown; goBack: () => void }) {
  useBackGuard(goBack);
  return (
    <BaseScreen>
      <ResultPage
        picture={PendingIcon}
        {...aboutUnknown(stage, 'Please look among your orders before you pay again.')}
        buttons={[
          { label: 'See my orders', onPress: goToOrders },
          { label: 'Back to the checkout', plain: true, onPress: goBack },
        ]}
      />
    </BaseScreen>
  );
}
