import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { Text } from '../Text';

type Props = {
  label: string;
  /** Small, under the label: a promo code, or how it is delivered. */
  note?: string | null;
  value: ReactNode;
  isDiscount?: boolean;
};

/** One of the amounts that an order's price is made of. */
export const AmountRow = ({ label, note, value, isDiscount = false }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text color={Colors.secondaryBlack}>{label}</Text>
      {note ? (
        <Text font="Gilroy-Bold" size="2xs" color={Colors.primary}>
          {note}
        </Text>
      ) : null}
    </View>
    {typeof value === 'string' ? (
      <Text font="Gilroy-SemiBold" color={isDiscount ? Colors.primary : Colors.black}>
        {value}
      </Text>
    ) : (
      value
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: space(3) },
  texts: { flex: 1 },
});
