/*
 * Lays out four service tiles in one row. It is memoized and takes no props, so a new render of
 * its parent doesn't reach the tiles, which keep their own state.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { HomeCare } from './HomeCare';
import { MentalHealth } from './MentalHealth';
import { Specialists } from './Specialists';

/** Services besides the everyday ones. */
export const OtherServices = memo(function OtherServices() {
  return (
    <View style={styles.row}>
      <HomeCare type="nursing-care" />
      <HomeCare type="physical-therapy" />
      <MentalHealth />
      <Specialists />
    </View>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space(4) } });
