/*
 * Draws three grey cards in the rough shape of a plan's card: pill and icon, name, text, line and
 * price. PlanList and MyBundles show it while they have nothing else to show.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, shadows, space } from '../../../assets/tokens';
import { Shimmer } from '../../../components/lists/Shimmer';

/** Stands in for the plans while they load. */
export function SubscriptionListLoader() {
  // Just the pill's width is reckoned from the window: 390 gives 117. The other bars use
  // percentages, a fixed size or none.
  const { width } = useWindowDimensions();
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {[0, 1, 2].map((card) => (
        <View key={card} style={styles.card}>
          <View style={styles.row}>
            <Shimmer width={width * 0.3} height={30} radius={15} />
            <Shimmer width={30} height={30} />
          </View>
          <Shimmer width="60%" height={35} />
          <Shimmer width="40%" height={20} />
          <Shimmer height={2} />
          <View style={styles.row}>
            <Shimmer width="40%" height={32} />
            <Shimmer width="20%" height={28} />
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The list's gap and padding equal those in PlanList, so the cards don't jump when the real ones
 * come.
 */
const styles = StyleSheet.create({
  list: { gap: space(4), paddingHorizontal: space(1), paddingVertical: space(5) },
  card: { gap: space(3), padding: space(5), borderRadius: radii.panel, backgroundColor: Colors.white, boxShadow: shadows.raised },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
