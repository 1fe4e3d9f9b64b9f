/*
 * Shows the receiver with the address, the time of delivery when there was one, and the notes for
 * the driver. The time comes from since, the moment of the order's latest step. That is the
 * delivery only if the latest step is the completed one, so wasDelivered may be true for no other
 * status; OrderStatusContent sees to that.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { iconDelivered, iconMap } from '../../../assets/images/images';
import { radii, space } from '../../../assets/tokens';
import { Section } from '../../../components/checkout/Section';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { formatDate } from '../../../utils/dates';
import type { Order } from '../order';

type RowProps = { picture: number; title: string; text: string; /** What matters is the text. */ quietTitle?: boolean };

/**
 * The title is bold and the text small and grey, unless quietTitle swaps font and colour between
 * them: "Delivered on" then recedes and the date stands out.
 */
const Row = ({ picture, title, text, quietTitle }: RowProps) => (
  <View style={styles.row}>
    <Picture source={picture} width={32} height={32} />
    <View style={styles.texts}>
      <Text font={quietTitle ? undefined : 'Gilroy-Bold'} color={quietTitle ? Colors.secondaryBlack : undefined}>
        {title}
      </Text>
      <Text font={quietTitle ? 'Gilroy-Bold' : undefined} size="xs" color={quietTitle ? undefined : Colors.secondaryBlack}>
        {text}
      </Text>
    </View>
  </View>
);

/** Where the medicines go, or went. */
export const Delivery = ({ order: { receiver, address, notes, since }, wasDelivered }: { order: Order; wasDelivered: boolean }) => (
  <Section>
    <Row picture={iconMap} title={`Deliver to ${receiver}`} text={address} />
    {wasDelivered && <Row picture={iconDelivered} quietTitle title="Delivered on" text={formatDate(since, 'dddd MMM DD, YYYY | hh:mm A')} />}
    <Text size="xs" color={notes ? Colors.black : Colors.secondaryBlack} style={styles.notes}>
      {notes || 'No notes to driver added.'}
    </Text>
  </Section>
);

/**
 * The texts take flex 1 so that a long address wraps beside the picture instead of running past
 * the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1, gap: 2 },
  notes: { padding: space(3), borderRadius: radii.card, overflow: 'hidden', backgroundColor: Colors.lightGrayer },
});
