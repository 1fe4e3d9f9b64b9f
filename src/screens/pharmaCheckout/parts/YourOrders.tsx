import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { instructionLabel } from '../../../components/cart/instructions';
import { InstructionSheet } from '../../../components/cart/InstructionSheet';
import { Section } from '../../../components/checkout/Section';
import { Icon } from '../../../components/Icon';
import { AppItem } from '../../../components/lists/AppItem';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
import type { PricedGroup, PricedLine } from '../../../graphql/pharmacyCheckoutQueries';
import { CartStore } from '../../../stores/CartStore';
import { ProductReplacementStore } from '../../../stores/ProductReplacementStore';
import type { ItemConsent } from '../../../utils/enumerations';

/** The order, pharmacy by pharmacy, and what each may do when something is sold out. */
export function YourOrders({ groups }: { groups: readonly PricedGroup[] }) {
  const sheet = useRef<SheetHandle>(null);
  const [viewed, setViewed] = useState<string>();
  const [instructed, setInstructed] = useState<PricedLine>();
  /** Saved meanwhile, by line: the price doesn't change with them. */
  const [saved, setSaved] = useState<Record<string, ItemConsent>>({});
  const group = groups.find(({ store }) => store?._id === viewed);
  const consentOf = ({ _id, consent }: PricedLine) => saved[_id] ?? consent;

  function view(id: string | undefined) {
    setViewed(id);
    sheet.current?.present();
  }

  function instruct(line: PricedLine) {
    setInstructed(line);
    ProductReplacementStore.showReplacementConsent(true);
  }

  async function save(consent: ItemConsent) {
    if (!instructed) return;
    await CartStore.updateConsent(instructed._id, { consent, quantity: instructed.quantity ?? 1 });
    setSaved((last) => ({ ...last, [instructed._id]: consent }));
  }

  return (
    <Section title="Your orders">
      {groups.map(({ store, items, totalAmount }) => (
        <AppItem
          key={store?._id}
          localImage={store?.company?.logo?.signedUrl}
          title={store?.name ?? ''}
          subTitle={`${items?.length ?? 0} Items`}
          price={totalAmount}
          view={() => view(store?._id)}
        />
      ))}
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={['70%']} label="Your orders">
        <SheetHead title={group?.store?.name ?? 'Your orders'} onClose={() => sheet.current?.dismiss()} />
        <SheetScrollView contentContainerStyle={styles.lines}>
          {group?.items?.map((line) => (
            <View key={line._id}>
              <AppItem
                quantity={line.quantity ?? undefined}
                localImage={line.product?.image?.signedUrl}
                title={line.product?.name ?? ''}
                subTitle={line.product?.packStrength}
                price={line.totalPrice}
              />
              <Press onPress={() => instruct(line)} style={styles.instruction}>
                <Text size="xs" style={styles.label}>
                  <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
                    {'Instructions: '}
                  </Text>
                  {instructionLabel(consentOf(line) as ItemConsent)}
                </Text>
                <Icon name="chevronRight" size={16} />
              </Press>
            </View>
          ))}
        </SheetScrollView>
      </BottomSheetModalWithBackDrop>
      <InstructionSheet consent={instructed && consentOf(instructed)} save={save} />
    </Section>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space(4), paddingHorizontal: space(5), paddingBottom: space(8) },
  instruction: { flexDirection: 'row', alignItems: 'center', gap: space(2), minHeight: 44, paddingHorizontal: space(3), borderRadius: radii.card, backgroundColor: Colors.bgGray },
  label: { flex: 1 },
});
