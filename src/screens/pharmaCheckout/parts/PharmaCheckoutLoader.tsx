/*
 * Draws grey bars in the places where the checkout's sections will stand. The cart's summary is
 * already in CheckoutStore before the price is, so the number of rows and the line for a required
 * prescription can be taken from it, and the page moves less when the real content comes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSnapshot } from 'valtio';

import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Shimmer } from '../../../components/lists/Shimmer';
import { CheckoutStore } from '../../../stores/CheckoutStore';

/**
 * A round picture with two lines of text, used for the address, the delivery and each entry of the
 * summary: three entries give three rows under 'Your orders'.
 */
const Row = () => (
  <View style={styles.row}>
    <Shimmer width={45} height={45} radius={22} />
    <View style={styles.bars}>
      <Shimmer width="60%" height={16} />
      <Shimmer width="80%" height={12} />
    </View>
  </View>
);

/** Stands in for the checkout while its first price is asked for. */
export function PharmaCheckoutLoader() {
  const { orderSummary, isPrescriptionRequired } = useSnapshot(CheckoutStore.store);
  return (
    <ScrollView role="progressbar" aria-label="Loading" contentContainerStyle={styles.content}>
      <Section>
        <Row />
        <Shimmer height={50} radius={12} />
      </Section>
      <Section title="Delivery Options">
        <Shimmer height={44} radius={12} />
        <Row />
      </Section>
      <Section title="Your orders">
        {orderSummary.map(({ id }) => (
          <Row key={id} />
        ))}
      </Section>
      <Section title="Prescriptions" titleSize="xl">
        {isPrescriptionRequired && <Shimmer width="75%" height={20} />}
        <Shimmer height={48} radius={24} />
      </Section>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(3), padding: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  bars: { flex: 1, gap: space(2) },
});
