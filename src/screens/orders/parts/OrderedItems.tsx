import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { AppItem } from '../../../components/lists/AppItem';
import { BottomSheetModalWithBackDrop } from '../../../components/overlays/BottomSheetModalWithBackDrop';
import { CloseCross } from '../../../components/overlays/CloseCross';
import { SheetScrollView } from '../../../components/overlays/Sheet';
import type { SheetHandle } from '../../../components/overlays/sheetProps';
import { Text } from '../../../components/Text';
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
        <View style={styles.top}>
          <Text role="heading" font="Gilroy-Bold" size="lg">
            Your orders
          </Text>
          <CloseCross onPress={() => sheet.current?.dismiss()} />
        </View>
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
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: space(5), paddingRight: space(2) },
  lines: { gap: space(4), paddingHorizontal: space(5), paddingBottom: space(8) },
});
