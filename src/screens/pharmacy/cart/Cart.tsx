/*
 * Builds the cart screen around the shared cart store. Once a place is known, the page reads the
 * store's groups, flattens them into lines and derives from these the ticks, the amount and which
 * buttons work. Rows send changes of ticks and quantities straight to the store, while removal and
 * instructions come back here by callback, because their dialogs belong to the page. A removal
 * runs from a request over the question to cart.remove; a checkout runs through useCheckout, which
 * may ask about the address first.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { BaseScreen } from '../../../components/BaseScreen';
import { CartNote } from '../../../components/cart/CartNote';
import { InstructionSheet } from '../../../components/cart/InstructionSheet';
import { Icon } from '../../../components/Icon';
import { Checkbox } from '../../../components/inputs/Checkbox';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { CenterModal } from '../../../components/overlays/CenterModal';
import { Text } from '../../../components/Text';
import { useScreen } from '../../../components/useScreen';
import { showAlert } from '../../../platform/alert';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import { UserStatusStore } from '../../../stores/UserStatusStore';
import { logInstruction } from '../parts/logInstruction';
import { PlaceFinder } from '../parts/PlaceFinder';
import { usePlace } from '../parts/usePlace';
import { AddMoreOptions } from './AddMoreOptions';
import { AddressModal } from './AddressModal';
import { CartFooter, DeleteFooter } from './CartFooter';
import { CartHeader } from './CartHeader';
import { CartList } from './CartList';
import type { ShownLine } from './CartRows';
import { CartSkeletonUI } from './CartSkeletonUI';
import { ConfirmDelete } from './ConfirmDelete';
import { cart } from './cart';
import { amountOf } from './lines';
import { RegisterBanner } from './RegisterBanner';
import { RemoveToCartModal } from './RemoveToCartModal';
import { useCartVisit } from './useCartVisit';
import { useCheckout } from './useCheckout';
import { useInvitation } from './useInvitation';

/**
 * The page is a component of its own so that its hooks, the visit and the checkout among them, run
 * only when there is a place. If the place is lost, the page unmounts and forgets its open
 * questions and its delete mode.
 */
export function Cart() {
  useScreen();
  const place = usePlace();
  if (place) return <CartPage />;
  return (
    <BaseScreen>
      <CartHeader />
      <PlaceFinder whileLoading={<CartSkeletonUI />} />
    </BaseScreen>
  );
}

/**
 * Holds what is only of interest while the page is open: the delete mode, the removal that is
 * being asked about, the line whose instructions are edited and the address question. The lines
 * and their ticks stay in the cart store.
 */
function CartPage() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useCartVisit();
  const { groups, isRead } = useSnapshot(cart.store);
  // Lines on their way out are left out at once, so they count neither for the amount nor for
  // "Select all". Two pharmacies with 2 and 1 lines, one of them leaving, give 2 lines. Before the
  // cart is read there are none.
  const lines = isRead ? groups.flatMap(({ items }) => items).filter(({ isLeaving }) => !isLeaving) : [];
  // Worked out on each render instead of being kept as state, so it can't differ from the ticks in
  // the store.
  const ticked = lines.filter(({ isTicked }) => isTicked);
  // Switches header and foot together: "Select all" goes with the removal buttons, "Delete" with
  // the amount and the checkout.
  const [deletes, setDeletes] = useState(false);
  /** The lines that are about to go: one, or all that are ticked. */
  const [going, setGoing] = useState<string | 'ticked'>();
  // A snapshot from the moment of the press. Saving uses only its _id, so the consent goes to the
  // line by identity and not by its place in the list.
  const [instructed, setInstructed] = useState<ShownLine>();
  const [asksAddress, setAsksAddress] = useState(false);
  // The callback is how the checkout has the address question shown; the way on then leads through
  // the modal's buttons.
  const { run: checkout, busy } = useCheckout(() => setAsksAddress(true));

  // The sheet takes its medicine type and consent from the line, so the line is set together with
  // the request to show it.
  function instruct(line: ShownLine) {
    setInstructed(line);
    ProductReplacementStore.showReplacementConsent(true);
  }

  // Only opens the question. Which lines go is settled in remove, when the answer is yes.
  function askToRemoveTicked() {
    logEventWithDefaultKey('Cart_delete', 'clicked on delete button');
    setGoing('ticked');
  }

  // The question closes and the delete mode ends before the store is awaited, so neither can be
  // used again while the removal runs. Success is told only if cart.remove resolves to something
  // truthy.
  async function remove() {
    logEventWithDefaultKey('Cart_remove', 'clicked on remove from cart button');
    // With 'ticked' and the lines a and b ticked this is ['a', 'b']; with the id of one line it is
    // a list of that id alone, whatever else is ticked.
    const ids = going === 'ticked' ? ticked.map(({ _id }) => _id) : [going ?? ''];
    stopRemoving();
    // Reached when the delete mode is on and no line is ticked, since the foot's remove button
    // doesn't depend on the ticks.
    if (!ids.length) showAlert({ title: 'Please select an item to remove' });
    else if (await cart.remove(ids)) showAlert({ title: 'Remove success' });
  }

  // Also serves as Cancel of the delete mode, where no question is open and the first call changes
  // nothing.
  function stopRemoving() {
    setGoing(undefined);
    setDeletes(false);
  }

  /** Who keeps a single line may still be picking others. */
  function keep() {
    // The state is renewed only with the next render, so the test below still sees what the
    // question was about.
    setGoing(undefined);
    if (going === 'ticked') setDeletes(false);
  }

  // "Select all" needs at least one line, as in an empty cart 0 of 0 would count as all. While the
  // checkout is busy the list takes no touches, so quantities and ticks can't be changed by hand
  // under it. The instruction sheet is mounted only in focus, because the flag that shows it is in
  // a store other screens can reach.
  return (
    <BaseScreen>
      <CartHeader>
        {deletes ? (
          <View style={styles.all}>
            <Text font="Gilroy-Bold" color={Colors.red}>
              Select all
            </Text>
            <Checkbox boxOnly label="Select all" checked={lines.length > 0 && ticked.length === lines.length} onChange={(all) => cart.tick(all)} />
          </View>
        ) : (
          <DeleteButton disabled={!ticked.length} onPress={() => setDeletes(true)} />
        )}
      </CartHeader>
      {/* What is being handed over stays as it is. */}
      <KeyboardAvoidingView behavior="padding" style={[styles.list, busy && styles.still]}>
        <CartList header={<Notices lines={lines} />} onRemove={setGoing} onInstruct={instruct} />
      </KeyboardAvoidingView>
      {deletes ? (
        <DeleteFooter cancel={stopRemoving} remove={askToRemoveTicked} />
      ) : (
        <CartFooter amount={amountOf(ticked)} disabled={!ticked.length} unticked={lines.length > 0 && !ticked.length} busy={busy} checkout={checkout} />
      )}
      <RemoveToCartModal modalShow={going !== undefined} isMultiple={going === 'ticked'} onCancelPress={keep} onSubmitPress={remove} />
      <CenterModal
        show={asksAddress}
        setShow={setAsksAddress}
        content={
          <AddressModal
            closeModal={() => setAsksAddress(false)}
            onPress={() => {
              // Closed before leaving, as this screen stays mounted below the checkout and would
              // still show the question on the way back.
              setAsksAddress(false);
              navigation.navigate('PharmaCheckout');
            }}
          />
        }
      />
      {isFocused && (
        <InstructionSheet
          isRx={instructed?.product?.medicineType === 'RX'}
          allowsNoPick={instructed?.product?.medicineType === 'RX'}
          consent={instructed?.consent}
          onPick={logInstruction}
          save={async (consent) => instructed && cart.setConsent(instructed._id, consent)}
        />
      )}
    </BaseScreen>
  );
}

/**
 * One flag both blocks the press and fades the button, so it never looks usable when it isn't.
 */
function DeleteButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  return (
    <View style={disabled && styles.faded}>
      <HeaderButton label="Delete" disabled={disabled} onPress={onPress}>
        <Icon name="delete" color={Colors.red} />
      </HeaderButton>
    </View>
  );
}

/** What is to be known before the lines. */
function Notices({ lines }: { lines: readonly ShownLine[] }) {
  // Handed to CartList as its header, which draws it only when there are rows: an empty cart shows
  // none of these notices.
  const { loading, noteClosed, pricesChanged } = useSnapshot(cart.store);
  const { isGuest } = useSnapshot(UserStatusStore.store);
  const [showsGuests, setShowsGuests] = useState(true);
  const invites = useInvitation();
  // The stock note waits until loading has ended and stays away once closed. The price dialog
  // counts as seen whichever way it is closed, since its button and the modal itself both call
  // seePrices.
  return (
    <>
      <RegisterBanner isVisible={isGuest && showsGuests} onModalClose={() => setShowsGuests(false)} />
      {invites && <AddMoreOptions />}
      {!loading && !noteClosed && lines.some(({ isOutOfStock }) => isOutOfStock) && (
        <CartNote message="Some items are currently out of stock." setIsVisible={cart.closeNote} style={styles.note} />
      )}
      <CenterModal show={pricesChanged} setShow={cart.seePrices} content={<ConfirmDelete ok={cart.seePrices} />} />
    </>
  );
}

const styles = StyleSheet.create({
  all: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  list: { flex: 1 },
  still: { pointerEvents: 'none' },
  faded: { opacity: 0.3 },
  note: { margin: space(4) },
});
