/*
 * Shows an order as a single pharmacy row, which opens a sheet with its lines. Both are drawn from
 * the same values of readOrder: lines is what comes, ordered what was asked for, and isAdjusted
 * tells whether they differ. Only when they do does the sheet carry two titled lists, with the
 * ordered one faded; otherwise a single list without a title is enough.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { HorizontalRule } from '../../../components/layout/HorizontalRule';
import { AppItem } from '../../../components/lists/AppItem';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { RxBadge } from '../../../components/pharmacy/RxBadge';
import { Text } from '../../../components/Text';
import type { Order, OrderSummaryLine } from '../order';

/**
 * Each piece may be missing, so the name falls back to an empty text. The medicine type is
 * compared in lower case: 'RX' and 'Rx' both get the badge, and no type gets none.
 */
const Line = ({ line: { product, sku, quantity } }: { line: OrderSummaryLine }) => (
  <View>
    <AppItem
      quantity={quantity}
      localImage={product?.images?.[0]}
      title={product?.productName ?? ''}
      titleNumberOfLines={2}
      subTitle={product?.packStrength}
      price={sku?.skuPrice}
    />
    {product?.medicineType?.toLowerCase() === 'rx' && (
      <View style={styles.badge}>
        <RxBadge />
      </View>
    )}
  </View>
);

/**
 * The index is part of the key because a SKU can be missing or appear twice; two lines without one
 * would be 'undefined-0' and 'undefined-1'.
 */
const Lines = ({ title, lines }: { title?: string; lines: readonly OrderSummaryLine[] }) => (
  <View>
    {title && (
      <Text role="heading" font="Gilroy-Bold" size="md">
        {title}
      </Text>
    )}
    {lines.map((line, index) => (
      <Line key={`${line.sku?._id}-${index}`} line={line} />
    ))}
  </View>
);

/** What comes, from which pharmacy; beside it what was ordered, where that differs. */
export function OrderedItems({ order: { pharmacy, logo, lines, ordered, amount, isAdjusted } }: { order: Order }) {
  const sheet = useRef<SheetHandle>(null);
  // Shared by the row on the page and the one heading the sheet, so name, logo and amount cannot
  // drift apart. The count beside them is of lines, not pieces: one line with a quantity of 3
  // reads "1 Item" on the page.
  const row = { localImage: logo, title: pharmacy, titleNumberOfLines: 2, price: amount };
  return (
    <Section title="Your orders">
      <AppItem
        {...row}
        subTitle={`${lines.length} ${lines.length === 1 ? 'Item' : 'Items'}`}
        isHasReplacementItem={isAdjusted}
        view={() => sheet.current?.present()}
        style={styles.pharmacy}
        leftNodeStyle={styles.atTop}
        rightIconStyle={styles.atTop}
      />
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={['70%']} label="Your orders">
        <SheetHead title="Your orders" onClose={() => sheet.current?.dismiss()} />
        <HorizontalRule height={2} color={Colors.lighterGray} />
        <SheetScrollView contentContainerStyle={styles.sheet}>
          <AppItem {...row} subTitle={`${lines.length} items`} />
          <HorizontalRule height={2} color={Colors.lightGrayer} />
          <Lines title={isAdjusted ? 'What you will receive' : undefined} lines={lines} />
          {isAdjusted && (
            <View style={styles.faded}>
              <Lines title="What you order" lines={ordered} />
            </View>
          )}
        </SheetScrollView>
      </BottomSheetModalWithBackDrop>
    </Section>
  );
}

/**
 * The badge is placed from the corner of the View in Line, not from the picture, so a change to
 * the inset or picture size of AppItem needs new offsets here.
 */
const styles = StyleSheet.create({
  pharmacy: { paddingHorizontal: 0 },
  atTop: { alignSelf: 'flex-start' },
  // The rows have an inset of their own.
  sheet: { gap: space(3), paddingHorizontal: space(3), paddingBottom: space(8) },
  faded: { opacity: 0.5 },
  // On the picture's corner.
  badge: { position: 'absolute', left: 76, top: 4 },
});
