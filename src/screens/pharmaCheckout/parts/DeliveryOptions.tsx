/*
 * Shows the delivery fee of the order on a card, and opens a sheet that lists the ways of
 * delivery. Both the card and the sheet's first row are drawn by Option from the same sameDay
 * object, so title and price can't differ between them. Nothing is chosen here: the same-day row
 * just closes the sheet, and the scheduled one answers with an alert. The open state belongs to
 * DeliveryOptions, which hands it to the sheet and takes it back when the sheet closes.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { delivery, expressDelivery, scheduledDelivery } from '../../../assets/images/images';
import { greys, radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { CartNote } from '../../../components/cart/CartNote';
import { Section } from '../../../components/checkout/Section';
import { Icon } from '../../../components/Icon';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import type { PricedOrder } from '../../../graphql/pharmacyCheckoutQueries';
import { showAlert } from '../../../platform/alert';
import { pesoOrFree } from '../../../utils/money';

/**
 * dimmed changes the look alone: a dimmed row still takes presses, which the scheduled delivery
 * needs for its alert. right is any short text, a price or 'Coming Soon'.
 */
type RowProps = { picture: number; title: string; text: string; right: string; chevron?: boolean; dimmed?: boolean; onPress: () => void };

/** Below this width the price stands under the texts, which would have no room beside it. */
const NARROW = 360;

/**
 * One row for both the card and the sheet. The price is built once and put in one of two places,
 * under the texts or beside them, never in both.
 */
function Option({ picture, title, text, right, chevron = false, dimmed = false, onPress }: RowProps) {
  // The hook follows the window, so turning the phone or resizing lays the row out anew. The limit
  // itself counts as wide: 359 puts the price below, 360 keeps it beside.
  const isNarrow = useWindowDimensions().width < NARROW;
  const price = <Text font="Gilroy-Bold">{right}</Text>;
  return (
    <Press onPress={onPress} style={[styles.option, isNarrow && styles.narrow, dimmed && styles.dimmed]}>
      <Picture source={picture} width={45} height={40} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md">
          {title}
        </Text>
        <Text color={greys['gray.500']}>{text}</Text>
        {isNarrow && price}
      </View>
      {!isNarrow && price}
      {chevron && <Icon name="chevronRight" size={20} />}
    </Press>
  );
}

/**
 * One entry of the priced order's logistic list. The list may be null and so may lack an entry,
 * which is why the component accepts undefined.
 */
type Logistic = NonNullable<PricedOrder['logistic']>[number];

/** How the medicines come: within the day. */
export function DeliveryOptions({ logistic }: { logistic: Logistic | undefined }) {
  // The sheet can also be closed by a swipe, which calls none of the handlers below. Its onChange
  // then reports index -1, and open must follow, or the next press on the card would set true over
  // true and show nothing.
  const [open, setOpen] = useState(false);
  const price = pesoOrFree(logistic?.data?.totalDeliveryFee);
  const sameDay = { title: 'Same day delivery', text: 'Delivery within the day', right: price };
  return (
    <Section title="Delivery Options">
      <CartNote message="Delivery fee is per merchant. Multiple delivery fees may apply." />
      <Option {...sameDay} picture={logistic?.name === 'Same Day Delivery' ? expressDelivery : delivery} chevron onPress={() => setOpen(true)} />
      <BottomSheetModalWithBackDrop open={open} onChange={(at) => at === -1 && setOpen(false)} snapPoints={['40%']} label="Delivery options">
        <SheetScrollView contentContainerStyle={styles.sheet}>
          <View style={styles.top}>
            <Text role="heading" font="Gilroy-Bold" size="lg">
              Delivery options
            </Text>
            <CloseCross onPress={() => setOpen(false)} />
          </View>
          <Option {...sameDay} picture={delivery} onPress={() => setOpen(false)} />
          <Option
            picture={scheduledDelivery}
            title="Scheduled delivery"
            text="Schedule a delivery within the week"
            right="Coming Soon"
            dimmed
            onPress={() => showAlert({ title: 'Coming soon!' })}
          />
        </SheetScrollView>
      </BottomSheetModalWithBackDrop>
    </Section>
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: space(3), padding: space(3), borderWidth: 3, borderRadius: radii.card, borderColor: Colors.lighterGray },
  narrow: { gap: space(2), paddingHorizontal: space(2) },
  dimmed: { opacity: 0.3 },
  texts: { flex: 1, gap: 2 },
  sheet: { gap: space(3), paddingHorizontal: space(5), paddingBottom: space(4) },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
