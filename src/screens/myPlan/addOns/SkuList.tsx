/*
 * Draws one kind of credit as a card with its first letter as a picture, its texts, its price and
 * a badge for the number chosen. It serves both as a row that can be tapped and, inside the sheet,
 * as a plain display. It holds no state: the caller passes the number and decides from which one
 * on the badge appears.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Text } from '../../../components/Text';
import type { AddOnSku } from '../../../graphql/SupportQueries';

/**
 * The parts of the price that are read here. All may be absent, and so may the price itself.
 */
type Price = { value?: number; operator_tariff?: string } | null;

type Props = {
  sku: AddOnSku;
  /** How many are chosen; without it no badge shows. */
  count?: number;
  /**
   * Without it the card is disabled and only shows the kind, as in the sheet.
   */
  onPress?: () => void;
};

/** One kind of credit, and what one of it costs. */
export function SkuList({ sku, count, onPress }: Props) {
  // The cast tells the compiler the shape but checks nothing at run time, which is why each later
  // read allows for a missing price.
  const price = sku.price as Price;
  // The letter is hidden from screen readers, as it only repeats the start of the name beside it.
  // A price is shown unless it is null or undefined, so a value of 0 still reads "₱0". The badge
  // likewise tests for undefined alone: a count of 0 would be drawn, so callers pass undefined to
  // hide it.
  return (
    <Press feedback="dim" disabled={!onPress} onPress={onPress} style={styles.card}>
      <View aria-hidden style={styles.picture}>
        <Text font="Gilroy-Bold" size="3xl" color={Colors.white}>
          {sku.benefit?.charAt(0)}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="md">
          {sku.benefit}
        </Text>
        <Text size="xs" color={Colors.secondaryBlack}>
          {sku.description}
        </Text>
        {price?.operator_tariff ? (
          <Text size="xs" color={Colors.secondaryBlack}>
            {price.operator_tariff}
          </Text>
        ) : null}
      </View>
      {price?.value != null && (
        <View style={styles.price}>
          <Text font="Gilroy-Bold" size="lg">{`₱${price.value}`}</Text>
          <Text size="xs" color={Colors.secondaryBlack}>
            /credit
          </Text>
        </View>
      )}
      {count !== undefined && (
        <View style={styles.badge}>
          <Text font="Gilroy-Bold" color={Colors.white}>
            {count}
          </Text>
        </View>
      )}
    </Press>
  );
}

/**
 * The badge is taken out of the row's layout and hangs over the card's upper right corner, 12
 * above and 8 beside it, so it doesn't shift the price. The card's top margin gives it room below
 * the row before. Its radius of 15 is half its width of 30, which makes it a circle; change them
 * together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    marginTop: space(4),
    padding: space(3),
    borderWidth: 1,
    borderColor: Colors.lighterGray,
    borderRadius: radii.card,
    backgroundColor: Colors.white,
  },
  picture: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: radii.card, backgroundColor: '#CDDEF8' },
  texts: { flex: 1, gap: 2 },
  price: { alignItems: 'flex-end' },
  badge: {
    position: 'absolute',
    top: -12,
    right: -8,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: Colors.primary,
  },
});
