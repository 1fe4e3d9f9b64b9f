/*
 * Draws a service as a row to press: a picture by its type, its name and description, and at the
 * end either a credit or a price. `creditText` decides between the two, since any text it returns
 * takes the price's place. A press hands back the whole item, and the type parameter keeps the
 * caller's own type on it.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { callIcon, chatIcon, videoIcon } from '../../assets/images/images';
import { radii, space } from '../../assets/tokens';
import type { ConsultService } from '../../services/consultations/services';
import { asWritten } from '../../utils/money';
import { Press } from '../buttons/Press';
import { Picture } from '../Picture';
import { Text } from '../Text';

/**
 * A type that isn't listed, or none at all, gets `callIcon` in the row, so a new chat or video
 * type needs an entry here to show its own picture.
 */
const pictures: Partial<Record<string, number>> = {
  med_cert: videoIcon,
  on_demand_video_specialist: videoIcon,
  scheduled_video: videoIcon,
  on_demand_video_gp: videoIcon,
  on_demand_chat_gp: chatIcon,
  on_demand_chat: chatIcon,
  on_demand_chat_specialist: chatIcon,
};

/** What the plan still covers of a service; nothing where its price applies. */
export function creditText(credit: string | null | undefined): string | undefined {
  // The credit is text, and '0' is truthy, so it needs a test of its own; otherwise a used-up
  // credit would hide the price.
  if (!credit || credit === '0') return undefined;
  // Comes before the number is parsed: `parseInt` would give NaN here, and the row would read
  // 'unlimited Credit'. Case doesn't matter, so 'UNLIMITED' matches as well.
  if (credit.toLowerCase() === 'unlimited') return 'Unlimited';
  // The number is parsed only to choose the plural, and the text is shown as it came: '3' gives '3
  // Credits', '1' gives '1 Credit'.
  return `${credit} ${parseInt(credit, 10) > 1 ? 'Credits' : 'Credit'}`;
}

type Props<Service> = { item: Service; onPress: (item: Service) => void };

/** One consultation service in a list to choose from, with its price or what the plan covers. */
export function ServiceItem<Service extends ConsultService>({ item, onPress }: Props<Service>) {
  const { type, alias, descriptions, description, unit, price } = item;
  // Undefined here sends the row to the price.
  const credit = creditText(item.credit);
  return (
    <Press onPress={() => onPress(item)} feedback="grey" style={styles.row}>
      <View style={styles.circle}>
        <Picture source={pictures[type ?? ''] ?? callIcon} width={22} height={22} />
      </View>
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" size="lg">
          {alias}
        </Text>
        <Text size="xs" color={Colors.grayer} style={styles.about}>
          {descriptions || description}
        </Text>
      </View>
      {credit ? (
        <View style={styles.credit}>
          <Text font="Gilroy-Bold" size="xs" color={Colors.primary}>
            {credit}
          </Text>
        </View>
      ) : (
        <Text font="Gilroy-Bold" size="lg" color={Colors.gray}>
          {asWritten(unit === 'PHP' ? '₱' : (unit ?? ''), price)}
        </Text>
      )}
    </Press>
  );
}

/**
 * The fixed width of `credit` keeps the badges equal from row to row, whether they read
 * 'Unlimited' or '1 Credit'.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    minHeight: 56,
    marginBottom: 8,
    paddingHorizontal: space(2),
    borderRadius: radii.card,
    backgroundColor: Colors.white,
  },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(55, 124, 227, 0.1)' },
  texts: { flex: 1 },
  about: { lineHeight: 14 },
  credit: { width: 96, alignItems: 'center', paddingVertical: space(1.5), borderRadius: 100, backgroundColor: Colors.disabledPrimary },
});
