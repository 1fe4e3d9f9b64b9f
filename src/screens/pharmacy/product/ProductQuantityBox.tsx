/*
 * Edits a quantity that its parent holds, by two buttons or by typing. The buttons send numbers
 * and typing sends text, so whoever uses the value must convert it.
 */
import { StyleSheet, TextInput, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { Fonts } from '../../../assets/fonts';
import { Press } from '../../../components/buttons/Press';
import { Icon } from '../../../components/Icon';
import type { Quantity } from '../../../components/lists/QuantityBox';

type Props = { quantity: Quantity; updateQuantity: (quantity: Quantity) => void };

/** How many to buy: one at least. The field may stand empty while somebody types. */
export function ProductQuantityBox({ quantity, updateQuantity }: Props) {
  // An empty field counts as 0, so from there both buttons lead to 1.
  const count = Number(quantity) || 0;

  function type(text: string) {
    // Digits above zero pass, and so does an empty text, or the last digit could not be deleted.
    // "12" is kept, while "0" and "1a" turn into 1.
    const isCount = /^\d*$/.test(text) && (text === '' || Number(text) > 0);
    updateQuantity(isCount ? text : 1);
  }

  // Leaving the field empty sets it to 1, so the gap lasts no longer than the typing.
  return (
    <View style={styles.box}>
      <Press aria-label="One less" onPress={() => updateQuantity(Math.max(1, count - 1))} hitSlop={8} style={styles.step}>
        <Icon name="minus" size={20} />
      </Press>
      <TextInput
        value={String(quantity)}
        onChangeText={type}
        onBlur={() => count || updateQuantity(1)}
        inputMode="numeric"
        maxLength={4}
        selectTextOnFocus
        allowFontScaling={false}
        aria-label="Quantity"
        style={styles.field}
      />
      <Press aria-label="One more" onPress={() => updateQuantity(count + 1)} hitSlop={8} style={styles.step}>
        <Icon name="plus" size={20} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: 8, borderWidth: 1, borderRadius: 24, borderColor: Colors.bgLighterBlue },
  step: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  field: { flex: 1, minWidth: 0, height: 40, padding: 0, textAlign: 'center', fontFamily: Fonts['Gilroy-Bold'], fontSize: 16, color: Colors.black, outlineWidth: 0 },
});
