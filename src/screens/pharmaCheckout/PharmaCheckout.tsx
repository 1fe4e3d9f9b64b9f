/*
 * Draws the checkout from the price, the buyer's details and the delivery address, and shows a
 * failure, a loader or the form depending on which of them have answered. `shown` is the price on
 * the page and `current` the one handed on for paying, so an old price can stay visible without
 * being paid. Paying first checks that the address is served, then reads the price anew for
 * `usePlaceOrder`. From there `order.stage` decides whether the form stays, is covered or gives
 * way to another page. `CheckoutStore` shares the address id and a flag with the address pages.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { BaseScreen } from '../../components/BaseScreen';
import { Section } from '../../components/checkout/Section';
import { usePayer } from '../../components/checkout/usePayer';
import { ConciergeButton } from '../../components/header/ConciergeButton';
import { CommonHeader } from '../../components/layout/CommonHeader';
import { ListFailure } from '../../components/lists/ListFailure';
import { RefreshControl } from '../../components/lists/RefreshControl';
import { usePull } from '../../components/lists/usePull';
import { DeliveryPopup } from '../../components/overlays/DeliveryPopup';
import { PaymentOptionsContainer } from '../../components/payments/PaymentOptionsContainer';
import { PaymentUnknown } from '../../components/payments/PaymentUnknown';
import { useOnReturn } from '../../components/useOnReturn';
import { FETCH_USER_V2 } from '../../graphql/pharmacyCheckoutQueries';
import { goHome } from '../../navigation/navigationRef';
import { useParams } from '../../navigation/useParams';
import { logEventWithDefaultKey } from '../../services/AnalyticsLogger';
import { failureKind, Refused, Unanswered } from '../../services/failure';
import { useFreshQuery } from '../../services/live/useFreshQuery';
import { useDefaultLocation } from '../../services/useDefaultLocation';
import { CheckoutStore } from '../../stores/CheckoutStore';
import { toAmount } from '../../utils/money';
import { DeliveryDetails } from './parts/DeliveryDetails';
import { DeliveryOptions } from './parts/DeliveryOptions';
import { DiscountId } from './parts/DiscountId';
import { FooterSection } from './parts/FooterSection';
import { PayAndConfirmLoading } from './parts/PayAndConfirmLoading';
import { PaymentDetails } from './parts/PaymentDetails';
import { PharmaCheckoutLoader } from './parts/PharmaCheckoutLoader';
import { Prescriptions } from './prescriptions/Prescriptions';
import { PromoCode } from './parts/PromoCode';
import { YourOrders } from './parts/YourOrders';
import { UploadPrescriptionModal } from './prescriptions/UploadPrescriptionModal';
import { LinesGone } from './result/LinesGone';
import { PaymentRefused } from './result/PaymentRefused';
import { usePlaceOrder } from './usePlaceOrder';
import { usePricing } from './usePricing';
import { useRefusedVoucher, useVoucher } from './useVoucher';

/** An answer may hold nothing: nobody waits for more then. */
const whyNothing = ({ error, loading }: { error: unknown; loading: boolean }) => error ?? (loading ? undefined : 'Your order could not be read.');

/** Reviews and pays for medicines. */
export function PharmaCheckout() {
  const navigation = useNavigation();
  const params = useParams('PharmaCheckout');
  const { addressId } = useSnapshot(CheckoutStore.store);
  const [isNoticed, setIsNoticed] = useState(false);
  /** Somebody wants to pay for a place where nobody delivers. */
  const [isRefused, setIsRefused] = useState(false);
  // Also gives the order its address, where the cart has none.
  const delivery = useDefaultLocation();
  // Go by the use of `hasDefaultLocation`, not its name: true raises the notice and stops paying,
  // and false means that the address has changed. Unless it is true, `delivery` decides, and not
  // before its address is something other than undefined.
  const isUnserved = params?.hasDefaultLocation === true || (delivery.address !== undefined && delivery.visible);
  const voucher = useVoucher();
  const { current, shown, noteInstruction, loading, error, refetch, objection } = usePricing();
  const { payer } = usePayer();
  const contact = useFreshQuery(FETCH_USER_V2, { fetchPolicy: 'no-cache' });
  const buyer = contact.data?.fetchUserDataV2 ?? undefined;
  /** Nobody pays before it is known that medicines reach them: whoever has just chosen another address waits for its answer. */
  async function checkServed() {
    // An unsure check is followed by one refetch. If that is unsure too, or failed, paying stops
    // with `Unanswered`; a known but unserved address stops it with `Refused`, in the popup's
    // words. Returning without a throw is the sign that somebody delivers.
    const latest = await delivery.check();
    const found = latest.isUnsure ? await delivery.refetch() : latest;
    // Without an answer it isn’t said that there is no address.
    if (found.isUnsure || found.error) throw new Unanswered();
    if (found.visible) throw new Refused(found.headerText);
  }

  // The address comes first, so an unserved one throws before a new price is asked for. What is
  // returned is the price just read, not `current` from the last render.
  const order = usePlaceOrder({ priced: current, buyer }, error, async () => {
    await checkServed();
    const answer = await refetch().catch((failure) => {
      // It may be the code that is refused: the next press is for the price without it.
      if (failureKind(failure) === 'refused') voucher.drop('the order was refused with it');
      // Thrown on whether or not the voucher was dropped: the drop prepares the next press, and
      // this one must still end as a failure.
      throw failure;
    });
    return answer.data?.pharmacyCheckout;
  });
  // What is being paid leaves the cart, and has no price from then on: that says nothing about the code.
  const isOpen = order.stage === 'idle';
  useRefusedVoucher(isOpen ? objection : undefined);

  // Set when leaving for the address pages and cleared on return, so coming back from elsewhere,
  // such as the payment methods, doesn't ask for the price here. As a ref it causes no render.
  const wasAtAddresses = useRef(false);
  useOnReturn(() => {
    // Until an address is chosen that somebody delivers to, each return says so again.
    setIsNoticed(false);
    // A corrected address keeps its id: only the answer tells its new door and note.
    if (wasAtAddresses.current) void refetch().catch(() => undefined);
    wasAtAddresses.current = false;
  });

  // A code was checked for the former address.
  const { drop } = voucher;
  useEffect(() => {
    // Just an explicit false counts; true or missing params change nothing. `drop` is taken out of
    // `voucher` so that the effect follows that function and not the whole object.
    if (params?.hasDefaultLocation !== false) return;
    CheckoutStore.setIsAddressCheckout(false);
    drop('it was checked for another address');
  }, [params, drop]);

  // The address pages come back here only while this page is open.
  useEffect(() => () => CheckoutStore.setIsAddressCheckout(false), []);

  function goBack() {
    CheckoutStore.clearVoucherData();
    logEventWithDefaultKey('Checkout_cancel', 'clicked on Back button');
    // The cart still leads back to where it was opened.
    navigation.navigate('Cart', undefined, { merge: true });
  }

  // Two flags feed one popup: `isNoticed` hides the notice that came with the route, and
  // `isRefused` the one raised by paying. Both must change, as either can keep it open. Paying
  // raises it again, since `isUnserved` doesn't look at `isNoticed`.
  function closeNotice() {
    setIsNoticed(true);
    setIsRefused(false);
  }

  function chooseAddress() {
    closeNotice();
    CheckoutStore.setIsAddressCheckout(true);
    wasAtAddresses.current = true;
    navigation.navigate('Address', { enabledBack: true });
  }

  // Without an address id the delivery location is read in place of the price, as it is what gives
  // the order its address. The promise rejects as soon as one of the two reads fails.
  const readAll = () => Promise.all([addressId ? refetch() : delivery.refetch(), contact.refetch()]);
  const pull = usePull(readAll);

  // The pages that replace the form are returned below the last hook. Returning above one would
  // change the number of hooks between renders, which React doesn't allow.
  if (order.gone) return <LinesGone {...order.gone} />;
  if (order.stage === 'earlier' || order.stage === 'unknown') {
    return (
      <BaseScreen>
        <PaymentUnknown stage={order.stage} onLeave={goHome} goBack={order.chooseAgain} />
      </BaseScreen>
    );
  }
  // For an expired payment the page isn't told that nothing was paid.
  if (order.stage === 'failed') return <PaymentRefused isNothingPaid={!order.isExpired} priced={shown} transactionId={order.transactionId} tryAgain={order.tryAgain} goBack={order.chooseAgain} />;

  function content() {
    // The address may have been deleted on another phone.
    if (!delivery.address && !delivery.loading && !delivery.error) {
      return (
        <View style={styles.content}>
          <DeliveryDetails address={null} onPress={chooseAddress} />
        </View>
      );
    }
    // Takes the first obstacle in the order price, buyer, address. A price already shown outlives
    // a failed refresh, because the test starts with `!shown`. With an address id but no price, an
    // error gives that error, loading gives undefined, and neither gives the fixed sentence.
    // Without an id no price is expected, so the location's own error counts.
    const failure = (!shown && addressId && whyNothing({ error, loading })) || (!buyer && whyNothing(contact)) || (!addressId && delivery.error);
    if (failure) {
      return (
        <>
          {delivery.address && (
            <View style={styles.content}>
              <DeliveryDetails address={delivery.address} onPress={chooseAddress} />
            </View>
          )}
          <ListFailure error={failure} refresh={readAll} />
        </>
      );
    }
    // No failure was found above, so whatever is missing counts as still on its way.
    if (!shown || !buyer) return <PharmaCheckoutLoader />;
    // After a new choice the store's id is ahead of the price. If the store holds B while the
    // price still answers for A, `delivery.address` is shown, and A just where there is none.
    const address = shown.selectedAddress?._id === addressId ? shown.selectedAddress : (delivery.address ?? shown.selectedAddress);
    // The footer's price is `known` with a current one. Without it, it is `asking` while loading
    // or once an order is under way, as the cart has no price then, and `failed` otherwise. For an
    // unserved address the pay button opens the popup and no order starts.
    return (
      <>
        <ScrollView
          contentContainerStyle={styles.content}
          refreshControl={<RefreshControl {...pull} />}
        >
          <DeliveryDetails address={address} onPress={chooseAddress} />
          <DeliveryOptions logistic={shown.logistic?.[0]} />
          <YourOrders groups={shown.items ?? []} onInstructed={noteInstruction} />
          <Prescriptions />
          <DiscountId />
          <Section title="Payment option">
            <PaymentOptionsContainer onSelectPress={() => navigation.navigate('PaymentMethod', { amount: String(shown.amountToPay ?? '') })} />
          </Section>
          <PromoCode voucher={voucher} groups={shown.items ?? []} />
          <Section title="Payment Details">
            <PaymentDetails priced={shown} isOld={!current} />
          </Section>
        </ScrollView>
        <FooterSection
          amount={toAmount(shown.amountToPay)}
          price={current ? 'known' : loading || !isOpen ? 'asking' : 'failed'}
          payer={payer}
          onPay={isUnserved ? () => setIsRefused(true) : order.pay}
          askAgain={() => void refetch().catch(() => undefined)}
        />
      </>
    );
  }

  // The loader is a sibling after `BaseScreen`, so it can lie over the header as well as the form.
  // It gets a way back in the `gateway` stage and none in `started` or `paid`. In the popup the
  // route's words win over those of `delivery`.
  return (
    <>
      <BaseScreen backgroundColor={Colors.bgLightGray} enableInactivity>
        <CommonHeader bar title="Checkout" customFunction={goBack} right={<ConciergeButton size="7" />} />
        {content()}
        <UploadPrescriptionModal />
        <DeliveryPopup
          visible={isRefused || (params?.hasDefaultLocation === true && !isNoticed)}
          headerText={params?.modalHeaderText ?? delivery.headerText}
          onConfirm={chooseAddress}
          onClose={closeNotice}
        />
      </BaseScreen>
      {(order.busy || ['started', 'gateway', 'paid'].includes(order.stage)) && <PayAndConfirmLoading goBack={order.stage === 'gateway' ? order.chooseAgain : undefined} />}
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: space(3), padding: space(4) } });
