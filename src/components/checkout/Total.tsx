/*
 * Puts a title and an amount on one row, adding the VAT note to the title itself. An old amount
 * stays readable but faded until a newer one comes.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { greys, space } from '../../assets/tokens';
import { Text } from '../Text';

type Props = {
  /** "Amount to pay", "Amount paid". */
  title: string;
  /**
   * Printed as given, so the caller formats it, currency included.
   */
  amount: string;
  /** A newer amount is not known yet. */
  isOld?: boolean;
  /**
   * Applied after the row's own style, so it wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
};

/** What an order comes to. */
export const Total = ({ title, amount, isOld = false, style }: Props) => (
  <View style={[styles.row, style]}>
    <Text font="Gilroy-Bold" size="md" style={styles.title}>
      {title}
      <Text size="xs" color={greys['gray.500']}>{' (incl. VAT)'}</Text>
    </Text>
    <Text font="Gilroy-Bold" size="xl" aria-live="polite" style={isOld && styles.old}>
      {amount}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space(2), minHeight: 28 },
  title: { flexShrink: 1 },
  old: { opacity: 0.4 },
});
