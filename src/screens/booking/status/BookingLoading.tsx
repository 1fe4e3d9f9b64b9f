/*
 * Draws a still clock disc above five shimmering blocks, one of height 90 and four of 70, to hold
 * the booking's place while it loads.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { Shimmer } from '../../../components/lists/Shimmer';

export const BookingLoading = () => (
  <View role="progressbar" aria-label="Loading" style={styles.page}>
    <View style={styles.disc}>
      <Icon name="clock" size={40} />
    </View>
    <Shimmer height={90} />
    {[0, 1, 2, 3].map((block) => (
      <Shimmer key={block} height={70} />
    ))}
  </View>
);

/**
 * The disc's radius is half its side, 50 of 100, which makes it round; change them together.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: space(4), padding: space(6), paddingTop: space(2) },
  disc: { width: 100, height: 100, borderRadius: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: '#C3CFD9' },
});
