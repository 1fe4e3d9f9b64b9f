/*
 * Lays out an order line in three columns of equal width: the name, a fixed quantity of 1 and the
 * amount, which arrives already formatted. A null name leaves its column empty but in place, so
 * the others don't shift.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Text } from '../../../components/Text';

/** The plan that is bought, as the one line of its order. */
export const OneItem = ({ name, amount }: { name: string | null; amount: string }) => (
  <Section title="Subscription">
    <View style={styles.row}>
      <Text font="Gilroy-Bold" style={styles.column}>
        {name}
      </Text>
      <Text align="center" style={styles.column}>
        1
      </Text>
      <Text font="Gilroy-Bold" align="right" style={styles.column}>
        {amount}
      </Text>
    </View>
  </Section>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space(2) },
  column: { flex: 1 },
});
