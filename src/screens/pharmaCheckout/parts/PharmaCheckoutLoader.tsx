import { ScrollView, StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Shimmer } from '../../../components/lists/Shimmer';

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
export const PharmaCheckoutLoader = () => (
  <ScrollView role="progressbar" aria-label="Loading" contentContainerStyle={styles.content}>
    <Section>
      <Row />
      <Shimmer height={44} radius={12} />
    </Section>
    {['Delivery Options', 'Your orders', 'Prescriptions'].map((title) => (
      <Section key={title} title={title}>
        <Row />
      </Section>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { gap: space(3), padding: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  bars: { flex: 1, gap: space(2) },
});
