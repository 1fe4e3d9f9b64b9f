import { memo } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Fonts } from '../../assets/fonts';
import type { IconKey } from '../../assets/icons';
import { space } from '../../assets/tokens';
import { logEventWithUserDetails } from '../../services/AnalyticsLogger';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';

/** A count, or the text in the field while somebody types (empty, for instance). */
export type Quantity = number | string;

type Props = {
  quantity?: Quantity;
  /** Called with the count that the person wants. The box goes on showing `quantity` until the owner changes it. */
  updateQuantity?: (quantity: Quantity) => void;
  /** Called for a press on minus at one; the owner asks before it removes the item. */
  removeItem?: (confirmed: false) => void;
  /** The field was left. */
  onBlur?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Reads the typed text: a positive number counts in whole pieces, a negative one as 1; other text stays as it is. */
function readEntry(entry: string): Quantity {
  const number = Number(entry);
  if (number < 0) return 1;
  return number > 0 ? parseInt(entry, 10) : entry;
}

function Step({ icon, label, disabled, onPress }: { icon: IconKey; label: string; disabled: boolean; onPress: () => void }) {
  return (
    <Press aria-label={label} disabled={disabled} onPress={onPress} hitSlop={8} style={styles.step}>
      <Icon name={icon} size={20} color={Colors.standardBlack} />
    </Press>
  );
}

export const QuantityBox = memo(function QuantityBox({ quantity = 1, updateQuantity, removeItem, onBlur, disabled = false, style }: Props) {
  const count = Number(quantity) || 0;

  function less() {
    if (count === 1) return removeItem?.(false);
    if (count < 2) return;
    logEventWithUserDetails('Cart_less_quantity', 'clicked on minus button');
    updateQuantity?.(count - 1);
  }

  function more() {
    logEventWithUserDetails('Cart_add_quantity', 'clicked on plus button');
    updateQuantity?.(count + 1);
  }

  return (
    <View style={[styles.box, style]}>
      <Step icon="minus" label={count === 1 ? 'Remove' : 'One less'} disabled={disabled} onPress={less} />
      <TextInput
        value={String(quantity)}
        onChangeText={(entry) => updateQuantity?.(readEntry(entry))}
        onBlur={onBlur}
        editable={!disabled}
        inputMode="numeric"
        // Nobody types more packs than that on purpose.
        maxLength={4}
        selectTextOnFocus
        allowFontScaling={false}
        aria-label="Quantity"
        style={[styles.field, disabled && styles.dimmed]}
      />
      <View style={disabled && styles.dimmed}>
        <Step icon="plus" label="One more" disabled={disabled} onPress={more} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: '100%',
    padding: space(2),
    borderRadius: 25,
    backgroundColor: Colors.bgGray,
  },
  step: { width: 32, height: 32, margin: -2, alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    // As high as the box, for the finger.
    height: 44,
    marginVertical: -10,
    padding: 0,
    textAlign: 'center',
    fontFamily: Fonts['Gilroy-Bold'],
    fontSize: 14,
    color: Colors.black,
  },
  dimmed: { opacity: 0.3 },
});
