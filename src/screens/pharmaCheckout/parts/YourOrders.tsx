/*
 * Lists the order by pharmacy, and opens a sheet with the lines of the one that was pressed. Each
 * line there leads to a second sheet, where the buyer says what to do if the item is sold out. A
 * choice is saved to the cart in the backend first, and only then reported through onInstructed,
 * so that the parent can bring its groups up to date. Which pharmacy and which line are open is
 * kept here; the groups themselves belong to the parent.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { instructionLabel } from '../../../components/cart/instructions';
import { InstructionSheet } from '../../../components/cart/InstructionSheet';
import { Section } from '../../../components/checkout/Section';
import { Icon } from '../../../components/Icon';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { AppItem } from '../../../components/lists/AppItem';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import type { PricedGroup, PricedLine } from '../../../graphql/pharmacyCheckoutQueries';
import { logEventWithDefaultKey } from '../../../services/AnalyticsLogger';
import { CartStore } from '../../../services/CartStore';
import { inTurn } from '../../../stores/cartTurns';
import { CheckoutStore } from '../../../stores/CheckoutStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import { CartItemConsent, type ItemConsent } from '../../../utils/enumerations';

/**
 * Partial, because a consent may have no event of its own; log passes over those.
 */
const events: Partial<Record<ItemConsent, [name: string, definition: string]>> = {
  [CartItemConsent.REPLACE]: ['Consent_replace_item', 'clicked on replace item'],
  [CartItemConsent.CANCEL_ORDER]: ['Consent_cancel_order', 'clicked on cancel order'],
  [CartItemConsent.REMOVE]: ['Consent_remove_item', 'clicked on remove item'],
};

/**
 * onInstructed is called after a successful save and never before. The parent has to put the new
 * consent into groups, since this component keeps no copy of them to change.
 */
type Props = { groups: readonly PricedGroup[]; onInstructed: (lineId: string, instruction: ItemConsent) => void };

/** The order, pharmacy by pharmacy, and what each may do when something is sold out. */
export function YourOrders({ groups, onInstructed }: Props) {
  const { orderSummary } = useSnapshot(CheckoutStore.store);
  const sheet = useRef<SheetHandle>(null);
  // Just the id is kept, and the group is looked up on every render. A new price or a new
  // instruction in groups therefore shows in the open sheet at once.
  const [viewed, setViewed] = useState<string>();
  // Unlike the pharmacy, this is the line itself as it was when pressed. It stays set after the
  // instruction sheet closes, until another line is pressed.
  const [instructed, setInstructed] = useState<PricedLine>();
  const group = groups.find(({ store }) => store?._id === viewed);
  // The priced line isn't asked for its medicine type; the cart's summary is, where the entry with
  // the same id carries it.
  const isRx = orderSummary.some(({ sku }) => sku.some(({ id, medicineType }) => id === instructed?._id && medicineType === 'RX'));

  // The state is set before the sheet is presented, so that it comes up with the lines of the
  // pharmacy just pressed.
  function view(id: string | undefined) {
    setViewed(id);
    sheet.current?.present();
  }

  // The line is held here, but whether the instruction sheet shows is up to
  // ProductReplacementStore. The line goes first, so that the sheet has its consent and its isRx
  // to show.
  function instruct(line: PricedLine) {
    setInstructed(line);
    ProductReplacementStore.showReplacementConsent(true);
  }

  // Handed to the sheet apart from save: it records the choice and has no say in whether it is
  // stored.
  function log(consent: ItemConsent) {
    const event = events[consent];
    if (event) logEventWithDefaultKey(...event);
  }

  // The update carries the quantity along with the consent, and a missing quantity goes as 1.
  // inTurn is given the line's id, so the change waits for others to the same line rather than
  // racing them. If it isn't saved, onInstructed isn't called and the old instruction stays on
  // screen.
  async function save(consent: ItemConsent) {
    if (!instructed) return;
    // Taken out before the wait, so that the id that is saved and the id that is reported are the
    // same even if another line is pressed meanwhile.
    const { _id, quantity } = instructed;
    // Whoever goes back to the cart meanwhile changes the quantity after it.
    const isSaved = await inTurn([_id], () => CartStore.updateConsent(_id, { consent, quantity: quantity ?? 1 }));
    // The pharmacy acts on what the backend holds: nothing else may show.
    if (isSaved) onInstructed(_id, consent);
  }

  return (
    <Section title="Your orders">
      {groups.map(({ store, items, totalAmount }) => (
        <AppItem
          key={store?._id}
          localImage={store?.company?.logo?.signedUrl}
          title={store?.name ?? ''}
          titleNumberOfLines={2}
          subTitle={`${items?.length ?? 0} Items`}
          style={styles.pharmacy}
          leftNodeStyle={styles.atTop}
          rightIconStyle={styles.atTop}
          price={totalAmount}
          saysFree
          view={() => view(store?._id)}
        />
      ))}
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={['70%']} label="Your orders">
        <SheetHead title="Your orders" onClose={() => sheet.current?.dismiss()} />
        <HorizontalRule height={2} color={Colors.lighterGray} />
        <SheetScrollView contentContainerStyle={styles.lines}>
          {group && (
            <View>
              <AppItem
                localImage={group.store?.company?.logo?.signedUrl}
                title={group.store?.name ?? ''}
                titleNumberOfLines={2}
                subTitle={`${group.items?.length ?? 0} items`}
                price={group.totalAmount}
                saysFree
              />
              <HorizontalRule height={2} color={Colors.lightGrayer} />
            </View>
          )}
          {group?.items?.map((line) => (
            <View key={line._id}>
              <AppItem
                quantity={line.quantity ?? undefined}
                localImage={line.product?.image?.signedUrl}
                title={line.product?.name ?? ''}
                titleNumberOfLines={2}
                subTitle={line.product?.packStrength}
                subTitleNumberOfLines={0}
                price={line.totalPrice}
                saysFree
              />
              <Press onPress={() => instruct(line)} style={styles.instruction}>
                <Text size="xs" style={styles.label}>
                  <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
                    {'Instructions: '}
                  </Text>
                  {instructionLabel(line.consent, line.replacementItem?.product?.name ?? '')}
                </Text>
                <Icon name="chevronRight" size={16} />
              </Press>
            </View>
          ))}
        </SheetScrollView>
      </BottomSheetModalWithBackDrop>
      <InstructionSheet isRx={isRx} consent={instructed?.consent} onConfirm={log} save={save} />
    </Section>
  );
}

/**
 * atTop goes to both ends of a pharmacy's row, because a name may take two lines and the logo and
 * the icon would otherwise not stay level with its first.
 */
const styles = StyleSheet.create({
  pharmacy: { paddingHorizontal: 0 },
  atTop: { alignSelf: 'flex-start' },
  // The rows have an inset of their own.
  lines: { gap: space(4), paddingHorizontal: space(3), paddingBottom: space(8) },
  instruction: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 44, paddingHorizontal: space(3), borderRadius: radii.card, backgroundColor: Colors.bgGray },
  label: { flex: 1 },
});
