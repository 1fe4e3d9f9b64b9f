import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { space } from '../../assets/tokens';
import { Shimmer } from '../lists/Shimmer';

/** Stands in for a row with a picture and a text. */
export function SegmentsLoading() {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.row}>
      <Shimmer width={50} height={50} radius={25} />
      <View style={styles.texts}>
        <Shimmer width={width * 0.5} height={20} radius={5} />
        <Shimmer width={width * 0.7} height={30} radius={5} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), marginTop: 10, overflow: 'hidden' },
  texts: { gap: 10 },
});
