/*
 * Draws the gradient pill with a plan's name, shortened by `planLabel` and coloured by
 * `planColors` from the flags in `PlanKind`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import type { CurrentPlan } from '../../services/plans/useCurrentPlan';
import { Text } from '../Text';
import { planColors, type PlanKind } from './planColors';

type Props = PlanKind & {
  plan?: CurrentPlan['plan'];
  containerWidth?: ViewStyle['width'];
  containerMarginTop?: number;
};

const LONGEST = 13;

/** What the pill says. */
export function planLabel(plan: CurrentPlan['plan']) {
  // A missing or empty name falls back to "Health Plan". Names of up to 13 characters stay whole;
  // longer ones keep the first 13 and gain three dots, so "Family Essential" becomes "Family
  // Essent...".
  const name = plan?.subscriptionPlan?.name || 'Health Plan';
  return name.length > LONGEST ? `${name.slice(0, LONGEST)}...` : name;
}

/** The pill that names a person's plan. */
export function Plan({ plan, containerWidth = '100%', containerMarginTop = 10, ...kind }: Props) {
  return (
    <View style={{ alignItems: 'center', width: containerWidth, marginTop: containerMarginTop }}>
      <LinearGradient {...planColors(kind).pill} style={styles.pill}>
        <Text font="Gilroy-Bold" size="xs" color={Colors.white} numberOfLines={1}>
          {planLabel(plan)}
        </Text>
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({ pill: { paddingHorizontal: 8, paddingVertical: 5, borderRadius: 100 } });
