import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { AppItem } from '../../../components/lists/AppItem';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import { SheetHead } from '../../../components/overlays/SheetHead';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import type { readOrder } from '../order';

/** What comes, from which pharmacy. */
export function OrderedItems({ order: { pharmacy, logo, lines, amount, isAdjusted } }: { order: ReturnType<typeof readOrder> }) {
  const sheet = useRef<SheetHandle>(null);
  return (
    <Section title="Your orders">
      <AppItem
        localImage={logo}
        title={pharmacy}
        subTitle={`${lines.length} ${lines.length === 1 ? 'Item' : 'Items'}`}
        price={amount}
        isHasReplacementItem={isAdjusted}
        view={() => sheet.current?.present()}
      />
      <BottomSheetModalWithBackDrop ref={sheet} snapPoints={['70%']} label="Your orders">
        <SheetHead title="Your orders" onClose={() => sheet.current?.dismiss()} />
        <SheetScrollView contentContainerStyle={styles.lines}>
          {lines.map(({ sku, product, quantity }, index) => (
            <AppItem
              key={`${sku?._id}-${index}`}
              quantity={quantity}
              localImage={product?.images?.[0]}
              title={product?.productName ?? ''}
              subTitle={product?.packStrength}
              price={sku?.skuPrice}
            />
          ))}
        </SheetScrollView>
      </BottomSheetModalWithBackDrop>
    </Section>
  );
}

const styles = StyleSheet.create({
  lines: { gap: space(4), paddingHorizontal: space(5), paddingBottom: space(8) },
});
