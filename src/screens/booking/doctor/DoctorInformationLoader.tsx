/*
 * Stands in for the profile with grey blocks: the cover, four lines of text, then sections. Most
 * widths are shares of the window, so the blocks keep their proportions on narrow and wide
 * screens.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { space } from '../../../assets/tokens';
import { pageMargin } from '../../../components/layout/Container';
import { Shimmer } from '../../../components/lists/Shimmer';
import { useCoverHeight } from './ProfilePic';

/** The profile's layout while the doctor is on the way. */
export function DoctorInformationLoader() {
  const { width } = useWindowDimensions();
  // One element placed three times below; it holds no state of its own here, so sharing it is
  // fine. In a window 400 wide its bar is 240 wide.
  const section = (
    <View style={styles.section}>
      <Shimmer width={40} height={40} radius={10} />
      <Shimmer width={width * 0.6} height={44} />
    </View>
  );
  // The cover takes its height from the same hook as the real picture, so the content below
  // doesn't jump when that arrives. The hook runs on every render, as hooks must.
  return (
    <View role="progressbar" aria-label="Loading">
      <Shimmer height={useCoverHeight()} radius={0} />
      <View style={styles.page}>
        <View style={styles.lines}>
          <Shimmer width={width * 0.6} height={30} />
          <Shimmer width={width * 0.5} height={17} />
          <Shimmer width={width * 0.56} height={24} />
          <Shimmer width={width * 0.5} height={16} />
        </View>
        {section}
        <Shimmer height={70} />
        <Shimmer width={width * 0.3} height={20} />
        {section}
        {section}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: space(5), paddingTop: 40, paddingHorizontal: pageMargin },
  lines: { gap: 10 },
  section: { flexDirection: 'row', gap: space(3) },
});
