/*
 * Shows when a booking starts, by the phone's clock, and adds a small line with the Philippine
 * time where `isAbroad` holds for that start.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { formatDate, inManila, isAbroad } from '../../utils/dates';
import { Text } from '../Text';

/** When a booked consultation is: by the phone's clock, and abroad by the Philippines' too. */
export function BookedTime({ start }: { start: string | null | undefined }) {
  // An empty text means there is no time to show; the check on it below then keeps the Philippine
  // line away too.
  const time = formatDate(start, 'dddd MMM DD, YYYY | h:mm A');
  return (
    <View style={styles.texts}>
      <Text size="xs" color={Colors.secondaryBlack}>
        Consultation on
      </Text>
      <Text font="Gilroy-Bold">{time}</Text>
      {time !== '' && isAbroad(start) && <Text size="xs" color={Colors.secondaryBlack}>{`${inManila(start).format('ddd h:mm A')} in the Philippines`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({ texts: { flexShrink: 1, gap: 2 } });
