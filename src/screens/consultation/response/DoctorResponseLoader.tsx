/*
 * Draws a shimmering outline of the waiting page until the first answer is known.
 */
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { Shimmer } from '../../../components/lists/Shimmer';

/**
 * The bars carry no text, so the role and the label tell a screen reader that something is
 * loading.
 */
export const DoctorResponseLoader = () => (
  <View role="progressbar" aria-label="Loading" style={styles.page}>
    <View style={styles.content}>
      <Shimmer width={130} height={130} radius={65} />
      <Shimmer width={120} height={20} style={{ marginTop: 10 }} />
      <Shimmer width="80%" height={20} style={{ marginTop: 15 }} />
      <Shimmer width="60%" height={20} style={{ marginTop: 4 }} />
      <Shimmer width="88%" height={20} style={{ marginTop: 10 }} />
      <Shimmer width="30%" height={20} style={{ marginTop: 10 }} />
    </View>
    <Shimmer width="88%" height={30} />
  </View>
);

/**
 * The content takes all the free height, which pushes the last bar to the bottom, where the
 * waiting page has its link.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', padding: space(6) },
  content: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
