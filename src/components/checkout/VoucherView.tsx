/*
 * Draws the promo code row in its two states, one to enter a code and one that shows the applied
 * code with a badge and a way to drop it. Nothing is stored here: the caller picks the row, passes
 * the badge as ready text and acts on the presses. A separate toast tells of a code that was taken
 * off.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { voucher } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { lineSlop } from '../../utils/hitSlop';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { showToast } from '../overlays/toast';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { useIsNarrow } from '../useIsNarrow';

const GREY = '#788896';

type Discount = { discount_type: string | null; discount_value: number | null };

/** What a promo code takes off, as its badge reads. */
export function badgeOf({ discount_type, discount_value }: Discount): string {
  // Null gives an empty badge, which the row of the applied code leaves out. A value of 0 isn't
  // null and still gets one.
  if (discount_value === null) return '';
  // Whatever isn't 'percent', null included, reads as an amount in pesos: 20 becomes "20%" or
  // "-₱20". The number is written as it comes, without rounding.
  return discount_type === 'percent' ? `${discount_value}%` : `-₱${discount_value}`;
}

/** Tells of a promo code that went though it may still hold. */
export const tellRemoved = (since = 'you pay in another way now') =>
  showToast(`Your promo code was removed, since ${since}. You can apply it again.`, { ms: 5000 });

/** The way to enter a promo code. */
export function ApplyVoucher({ onPress, disabled }: { onPress: () => void; disabled?: boolean }) {
  const color = disabled ? GREY : Colors.textBlue;
  return (
    <Press disabled={disabled} onPress={onPress} style={styles.row}>
      <Picture source={voucher} width={24} height={24} />
      <Text font="Gilroy-Bold" color={color} style={styles.label}>
        Apply promo code
      </Text>
      <Icon name="chevronRight" size={20} color={color} />
    </Press>
  );
}

/** The promo code that is applied, and the way to drop it. */
export function AppliedVoucher({ code, badge, onRemove }: { code: string; badge: string; onRemove: () => void }) {
  // The code may take 34% of the window, so 136 of 400, and turning the device changes that. A
  // longer one wraps to a second line and is then cut, which keeps room for the badge and the way
  // to remove it.
  const { width } = useWindowDimensions();
  const isNarrow = useIsNarrow();
  return (
    <View style={styles.row}>
      <View style={[styles.pill, isNarrow && styles.tight]}>
        <Picture source={voucher} width={24} height={24} />
        <Text font="Gilroy-Bold" size={isNarrow ? 'xs' : 'sm'} color={Colors.textBlue} numberOfLines={2} style={[styles.code, { maxWidth: width * 0.34 }]}>
          {code}
        </Text>
        {badge !== '' && (
          <Text font="Gilroy-Bold" size="xs" color={Colors.white} style={styles.badge}>
            {badge}
          </Text>
        )}
      </View>
      <Press onPress={onRemove} hitSlop={lineSlop} feedback="dim">
        <Text font="Gilroy-Bold" color={Colors.danger}>
          Remove
        </Text>
      </Press>
    </View>
  );
}

/**
 * The pill's automatic right margin takes up the free space and pushes "Remove" to the far edge.
 * The badge needs its hidden overflow for the background to follow the round corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 44 },
  label: { flex: 1 },
  pill: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    gap: space(2),
    marginRight: 'auto',
    paddingHorizontal: space(3),
    paddingVertical: space(2),
    borderRadius: 20,
    backgroundColor: Colors.bgLightBlue,
  },
  tight: { gap: space(1), paddingHorizontal: space(2) },
  code: { flexShrink: 1, minWidth: 0 },
  badge: { paddingHorizontal: space(2), paddingVertical: 2, borderRadius: 10, overflow: 'hidden', backgroundColor: Colors.bgBlue },
});
