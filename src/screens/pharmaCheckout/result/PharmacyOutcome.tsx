/*
 * Draws one bordered block for one pharmacy: logo and name, a coloured mark if there is an
 * outcome, then its number and the date. Both result pages use it and decide by what they leave
 * out which rows appear. It keeps no state and formats nothing itself.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { iconChecked, iconX, productDefaultImage } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = {
  /**
   * Callers pass an empty string when they have no name; the row then keeps its place without a
   * text.
   */
  name: string;
  logo?: string | null;
  /** Nothing while no pharmacy has heard of the order. */
  outcome?: 'Success' | 'Failed';
  /** By which the pharmacy's part can be asked for. */
  number?: { label: string; value: string | null | undefined };
  /**
   * Ready to show. The caller picks the format, which differs between a successful and a partly
   * failed order.
   */
  date: string;
};

/**
 * The label keeps its width while the value gives way and wraps, up to four lines, so a long
 * number doesn't push the label out. The value is selectable, so that it can be copied.
 */
const Line = ({ label, value, color }: { label: string; value: string; color?: string }) => (
  <View style={styles.line}>
    <Text color={Colors.secondaryBlack} style={styles.label}>
      {label}
    </Text>
    <Text font="Gilroy-SemiBold" color={color} align="right" numberOfLines={4} selectable style={styles.value}>
      {value}
    </Text>
  </View>
);

/** What became of one pharmacy's part of an order. */
export const PharmacyOutcome = ({ name, logo, outcome, number, date }: Props) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <Picture source={logo} width={40} height={40} fallback={productDefaultImage} style={styles.logo} />
      <Text font="Gilroy-Bold" size="md" style={styles.name}>
        {name}
      </Text>
      {outcome && (
        <View style={styles.outcome}>
          <Picture source={outcome === 'Success' ? iconChecked : iconX} width={16} height={16} />
          <Text font="Gilroy-Bold" color={outcome === 'Success' ? Colors.green : Colors.red}>
            {outcome}
          </Text>
        </View>
      )}
    </View>
    {number?.value ? <Line label={number.label} value={number.value} color={Colors.primary} /> : null}
    <Line label="Transaction date" value={date} />
  </View>
);

/**
 * `name` takes the spare width, which moves the outcome to the right edge. The logo's radius of 20
 * is half its 40, which makes it round.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: space(2), padding: space(3), borderWidth: 1, borderRadius: radii.card, borderColor: Colors.lighterGray },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  logo: { borderRadius: 20 },
  name: { flex: 1 },
  outcome: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: space(4) },
  label: { flexShrink: 0 },
  value: { flexShrink: 1 },
});
