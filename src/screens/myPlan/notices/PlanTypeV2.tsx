import { LinearGradient } from 'expo-linear-gradient';

import { Colors } from '../../../assets/colors';
import { Text } from '../../../components/Text';

const LONGEST = 7;

/** A small badge with the start of a plan's name. */
export const PlanTypeV2 = ({ title }: { title?: string | null }) => (
  <LinearGradient colors={['#6EE2F5', '#6454F0']} style={{ paddingHorizontal: 12, paddingVertical: 5, borderRadius: 15 }}>
    <Text font="Gilroy-Bold" size="xs" color={Colors.white} align="center">
      {title ? title.slice(0, LONGEST) + (title.length > LONGEST ? '...' : '') : 'Health Plan'}
    </Text>
  </LinearGradient>
);
