/*
 * Shows the bank's confirmation of a card, or a wallet's page, and reports what happens through
 * the callbacks in the route's params. Which of the two it shows is read from `PaymentStore` once,
 * at mount, while `payment.stage` is followed live and closes the page when it is no longer
 * `person`. Whichever way the page closes, its unmount calls `onBack`, so the opener must expect
 * that call after a success too. A refused card goes to the opener's own handler, or swaps the
 * page for a failure view.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { lock } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { Icon } from '../../../components/Icon';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { PaymentFailed } from '../../../components/payments/PaymentFailed';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useAction } from '../../../components/useAction';
import { resetTo } from '../../../navigation/navigationRef';
import { useParams } from '../../../navigation/useParams';
import type { GatewayRefusal } from '../../../platform/cardGateway';
import { forgetDeletedCard } from '../../../services/payments/forgetDeletedCard';
import type { CardRefusal } from '../../../services/payments/paymentOrder';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { isMethodChosen, PaymentStore } from '../../../stores/PaymentStore';
import { GatewayPage } from '../GatewayPage';
import { CardAuthentication, tellRefusal } from './CardAuthentication';

/** A page of a bank or of GrabPay that nobody answers for so long is closed. */
const LONGEST = 600_000;

/** Where the gateway leads whoever is done on a wallet's page, paid or not. */
const isCallback = (address: string) => address.toLowerCase().includes('payment/callback');

/** Has the person confirm a payment on the page of the card's bank or of the wallet. Every way out is told to the checkout. */
export function PaymentProcess() {
  const navigation = useNavigation();
  const { payment, amount, service = 'consult', eventId, helpPage, transactionNumber, ...tell } = useParams('PaymentProcess');
  // A copy taken at mount: the page keeps its method and address even when the store changes
  // behind it.
  const [{ isRenderWebview: isCard, checkoutUrl }] = useState(() => ({ ...PaymentStore.store }));
  const [failed, setFailed] = useState<{ mayRetry: boolean }>();

  // Doesn't call `onBack` itself: going back unmounts the page, and the clean-up below tells the
  // opener. Calling it here too would tell it twice.
  function leave() {
    CheckoutStore.setPayAndConfirmLoading(false);
    navigation.goBack();
  }

  // The phone's back key and the time limit leave like the arrow: no checkout waits for a page that is gone.
  const closed = useEffectEvent(() => tell.onBack());
  useEffect(() => () => void closed(), []);

  const isOver = useSnapshot(payment).stage !== 'person';
  const isFocused = useIsFocused();
  // Without this mark a second run of the effect, for example after a change of focus, could go
  // back twice and close the opener as well.
  const isClosing = useRef(false);
  useEffect(() => {
    // If another screen covers this one when the stage changes, nothing happens until focus
    // returns and the effect runs again.
    if (!isOver || !isFocused || isClosing.current) return;
    isClosing.current = true;
    navigation.goBack();
  }, [isOver, isFocused, navigation]);

  const giveUp = useEffectEvent(() => navigation.isFocused() && leave());
  const isLimited = isCard || /grab/i.test(checkoutUrl ?? '');
  // `isLimited` derives from the copy made at mount, so it doesn't change and the ten minutes
  // count from there. The failure view and a retry neither stop nor renew them.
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

  const { run: tryAgain } = useAction(async () => {
    // The bank isn't asked about a card that another phone has deleted.
    await forgetDeletedCard().catch(console.warn);
    // The store is read here, after `forgetDeletedCard` has finished, and not the copy from mount:
    // a card forgotten a moment ago must no longer count as chosen.
    return () => {
      if (failed?.mayRetry && isMethodChosen(PaymentStore.store)) return setFailed(undefined);
      // Without a page to show again, the checkout is where to try again.
      tell.onTryAgain?.();
      // `onTryAgain` has been called by now, so the opener hears it before the `onBack` that comes
      // with the unmount.
      leave();
    };
  });

  if (failed) {
    const help = { helpPage, transactionNumber };
    return (
      <BaseScreen enableInactivity>
        <PaymentFailed {...help} onclose={close} tryAgain={tryAgain} eventId={eventId} totalAmountSummary={amount} left={back} />
      </BaseScreen>
    );
  }

  // An opener with `onCardRefused` gets the refusal, and neither the alert nor the failure view
  // appears here. Otherwise a gateway error sets `mayRetry` to false, so trying again leads back
  // to the checkout. A refusal without one sets it to true, and clearing `failed` then mounts
  // `CardAuthentication` anew, which asks again.
  function onRefused(refusal: CardRefusal, error?: GatewayRefusal) {
    if (tell.onCardRefused) return tell.onCardRefused(refusal);
    if (error) tellRefusal(error);
    setFailed({ mayRetry: !error });
  }

  // A plan gets the header with the cross and lock by card or wallet, and a pharmacy order just by
  // wallet. A pharmacy order by card gets the titled one, like a consultation.
  const isGuarded = service === 'plan' || (service === 'pharmacy' && !isCard);
  return (
    <BaseScreen enableInactivity>
      {isGuarded ? (
        <View style={[styles.header, styles.guarded]}>
          <CloseCross onPress={leave} />
          <Picture source={lock} width={16} height={16} />
          <Text size="sm" color={Colors.secondaryBlack}>
            veloramd.paymentauthentication
          </Text>
        </View>
      ) : (
        <View style={[styles.header, styles.titled]}>
          {back}
          <Text role="heading" font="Gilroy-Bold" size="lg">
            Payment
          </Text>
          <View style={styles.slot} />
        </View>
      )}
      {isCard && <CardAuthentication amount={amount} onConfirmed={tell.handleWebViewCheckout} onFailed={onRefused} />}
      {!isCard && checkoutUrl ? <GatewayPage uri={checkoutUrl} onNavigate={(address) => isCallback(address) && tell.handleWebViewCheckout()} /> : null}
    </BaseScreen>
  );
}

/**
 * `slot` is as wide as the 24 wide back icon, so that `space-between` keeps the title in the
 * middle.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  guarded: { gap: space(2), paddingHorizontal: space(2), borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lighterGray },
  titled: { justifyContent: 'space-between', paddingHorizontal: space(5) },
  slot: { width: 24 },
});
