import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { PaymentFailed } from '../../../components/payments/PaymentFailed';
import { Text } from '../../../components/Text';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { PaymentStore } from '../../../stores/PaymentStore';
import { CardAuthentication } from './CardAuthentication';
import { HostedCheckout } from './HostedCheckout';

/** A page of a bank or of GrabPay that nobody answers for so long is closed. */
const LONGEST = 600_000;

/** Has the person confirm a payment on the page of the card's bank or of the wallet. Every way out is told to the checkout. */
export function PaymentProcess() {
  const navigation = useNavigation();
  const { amount, service = 'consult', eventId, helpPage, transactionNumber, handleWebViewCheckout, onPaymentFailed, onBack, onTryAgain } = useParams('PaymentProcess');
  const [{ isRenderWebview: isCard, checkoutUrl }] = useState(() => ({ ...PaymentStore.store }));
  const [failed, setFailed] = useState<{ mayRetry: boolean }>();
  const ended = useRef(false);

  function goOn() {
    ended.current = true;
    handleWebViewCheckout?.();
  }

  function leave() {
    CheckoutStore.setPayAndConfirmLoading(false);
    navigation.goBack();
  }

  // The phone's back key and the time limit leave like the arrow: no checkout waits for a page that is gone.
  const closed = useEffectEvent(() => ended.current || onBack?.());
  useEffect(() => () => void closed(), []);

  const giveUp = useEffectEvent(() => navigation.isFocused() && leave());
  const isLimited = isCard || /grab/i.test(checkoutUrl ?? '');
  useEffect(() => {
    if (!isLimited) return undefined;
    const timer = setTimeout(giveUp, LONGEST);
    return () => clearTimeout(timer);
  }, [isLimited]);

  function close() {
    CheckoutStore.resetStore();
    PaymentStore.resetPayment();
    resetTo('Dashboard');
  }

  const back = (
    <HeaderButton label="Go back" onPress={leave}>
      <Icon name="back_arrow" size={24} />
    </HeaderButton>
  );

  function content() {
    // Without a page to show again, the checkout is where to try again.
    if (failed) {
      const tryAgain = () => {
        if (failed.mayRetry) return setFailed(undefined);
        onTryAgain?.();
        leave();
      };
      const help = { helpPage, transactionNumber };
      return <PaymentFailed {...help} onclose={close} tryAgain={tryAgain} eventId={eventId} totalAmountSummary={amount} left={back} />;
    }
    if (isCard) {
      const onConfirmed = () => {
        goOn();
        navigation.goBack();
      };
      return <CardAuthentication amount={amount} onConfirmed={onConfirmed} onFailed={(mayRetry) => setFailed({ mayRetry })} />;
    }
    const onFailed = () => {
      setFailed({ mayRetry: false });
      onPaymentFailed?.();
    };
    return <HostedCheckout isConsultation={service === 'consult'} onCaptured={goOn} onFailed={onFailed} />;
  }

  return (
    <BaseScreen enableInactivity>
      {!failed && (
        <View style={styles.header}>
          {back}
          <Text role="heading" font="Gilroy-Bold" size="lg">
            Payment
          </Text>
          <View style={styles.slot} />
        </View>
      )}
      {content()}
    </BaseScreen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, paddingHorizontal: space(5) },
  slot: { width: 24 },
});
