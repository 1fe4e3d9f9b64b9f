/*
 * Draws one order as a pressable card with a progress bar above its pharmacy, title, explanation
 * and picture. orderLooks maps the status to the words, the picture and the step; pressing the
 * card opens OrderStatusContent for that orderId.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Colors } from '../../../assets/colors';
import { greys, radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { AppProgressBar } from '../../../components/lists/AppProgressBar';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { orderLooks, type OrderRow } from '../../../services/orders/orderStatus';

/** An order of medicines, and how far it is. */
export function ActiveOrderItem({ data: { status, orderId, pharmacy } }: { data: OrderRow }) {
  const navigation = useNavigation();
  // A status that orderLooks does not hold gives undefined, hence the ?. below: the bar gets step
  // 0, and title and line stay blank. look.title is also the key of the animated row, so a changed
  // title mounts the row anew and replays the fade-in, while a change between two statuses with
  // the same title does not.
  const look = orderLooks[status];
  return (
    <Press onPress={() => navigation.navigate('OrderStatusContent', { orderId, isTransactionHistory: false })} style={styles.card}>
      <AppProgressBar progressDivider={4} progressPointer={look?.step ?? 0} />
      <Animated.View key={look?.title} style={[styles.row, appearing]}>
        <View style={styles.texts}>
          <Text size="xs" color={greys['gray.500']}>
            {pharmacy}
          </Text>
          <Text font="Gilroy-Bold">{look?.title}</Text>
          <Text size="xs" color={greys['gray.500']} numberOfLines={1}>
            {look?.line}
          </Text>
        </View>
        <Picture source={look?.picture} width={50} height={50} />
      </Animated.View>
    </Press>
  );
}

/** Each new status draws the eye. */
const appearing = { animationName: { from: { opacity: 0 } }, animationDuration: '400ms' } as const;

const styles = StyleSheet.create({
  card: { gap: space(3), marginTop: space(3), padding: space(4), borderRadius: radii.card, backgroundColor: Colors.white, boxShadow: shadows.raised },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  texts: { flex: 1, gap: 2 },
});
