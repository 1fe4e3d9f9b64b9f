/*
 * Layers a plan's picture: a background that fills the box, then the logo and the name centred on
 * top. The name also picks the background, through `isEssential`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { planDefault, planEssential, planLogo } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { isEssential } from '../../../services/plans/planPrice';

type Props = {
  name: string | null | undefined;
  /**
   * Sizes both the box and the background, so the two always match.
   */
  height: number;
  /** Something lies directly below it, in the same card. */
  isBand?: boolean;
};

/** A plan's picture with its name. */
export const PlanArt = ({ name, height, isBand }: Props) => (
  <View style={[styles.art, isBand && styles.band, { height }]}>
    <Picture source={isEssential({ name }) ? planEssential : planDefault} width="100%" height={height} contentFit="cover" style={StyleSheet.absoluteFill} />
    <Picture source={planLogo} width={105} height={30} />
    <Text font="Gilroy-BoldItalic" size="3xl" color={Colors.white} align="center" numberOfLines={2}>
      {name}
    </Text>
  </View>
);

/**
 * `overflow: 'hidden'` clips the background to the rounded corners. `band` follows `art` in the
 * style array, so its zero radii win for the lower two corners.
 */
const styles = StyleSheet.create({
  art: { alignItems: 'center', justifyContent: 'center', gap: space(1), paddingHorizontal: space(6), borderRadius: 16, overflow: 'hidden' },
  band: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
});
