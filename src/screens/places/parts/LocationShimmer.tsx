/*
 * Draws a still picture of a place's row: an icon in a grey circle and two bars where the name and
 * the address will be. It holds no state and knows nothing of the loading, so the caller decides
 * when the real row replaces it.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../../assets/colors';
import type { IconKey } from '../../../assets/icons';
import { greys, space, textSizes, type TextSize } from '../../../assets/tokens';
import { Icon } from '../../../components/Icon';
import { Shimmer } from '../../../components/lists/Shimmer';

type Props = { icon?: IconKey; iconSize?: TextSize; style?: StyleProp<ViewStyle> };

/** Stands in for a row that loads. */
export function LocationShimmer({ icon = 'location-pin', iconSize = 'sm', style }: Props) {
  // There is no text to read out, so the row as a whole is announced as progress under the name
  // "Loading".
  return (
    <View role="progressbar" aria-label="Loading" style={[styles.row, style]}>
      <View style={styles.badge}>
        <Icon name={icon} size={textSizes[iconSize]} color={greys['gray.500']} />
      </View>
      <View style={styles.bars}>
        <Shimmer width="45%" />
        <Shimmer width="80%" height={10} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), paddingVertical: space(2) },
  badge: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 25, backgroundColor: Colors.bgLightGray },
  bars: { flex: 1, gap: space(2) },
});
