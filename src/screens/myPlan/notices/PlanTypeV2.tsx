/*
 * Draws a gradient badge with a plan's name, or with `Health Plan` when the name is missing or
 * empty.
 */
import { LinearGradient } from 'expo-linear-gradient';

import { Colors } from '../../../assets/colors';
import { planColors } from '../../../components/profile/planColors';
import { Text } from '../../../components/Text';

/**
 * Counted without the dots: a name of 7 characters stays whole, while `Premium Plus` becomes
 * `Premium...`.
 */
const LONGEST = 7;

/** A small badge with the start of a plan's name. */
export const PlanTypeV2 = ({ title }: { title?: string | null }) => (
  <LinearGradient colors={planColors({}).pill.colors} style={{ paddingHorizontal: 12, paddingVertical: 5, borderRadius: 15 }}>
    <Text font="Gilroy-Bold" size="xs" color={Colors.white} align="center">
      {title ? title.slice(0, LONGEST) + (title.length > LONGEST ? '...' : '') : 'Health Plan'}
    </Text>
  </LinearGradient>
);
