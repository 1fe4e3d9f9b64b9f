/*
 * Layers a plan's logo and name over a background picture, which `isEssential` chooses from the
 * name; the caller sets the height and the width follows the parent.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { planDefault, planEssential, planLogo } from '../../assets/images/images';
import { space } from '../../assets/tokens';
import { isEssential } from '../../services/plans/planPrice';
import { Picture } from '../Picture';
import { Text } from '../Text';

/** A plan's picture with its name. */
export const PlanArt = ({ name, height }: { name: string | null | undefined; height: number }) => (
  <View style={[styles.art, { height }]}>
    <Picture source={isEssential({ name }) ? planEssential : planDefault} width="100%" height={height} contentFit="cover" style={StyleSheet.absoluteFill} />
    <Picture source={planLogo} width={105} height={30} />
    <Text font="Gilroy-BoldItalic" size="3xl" color={Colors.white} align="center" numberOfLines={2}>
      {name}
    </Text>
  </View>
);

/**
 * `overflow` clips the background, which is laid absolutely behind the rest, to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  art: { alignItems: 'center', justifyContent: 'center', gap: space(1), paddingHorizontal: space(6), borderRadius: 16, overflow: 'hidden' },
});
