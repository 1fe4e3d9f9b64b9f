/*
 * Draws a pill with a plan's name on a gradient. A small table gives some plans their own words
 * and colours; others show their name as it came. An overdue bill changes the colours but leaves
 * the words.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Colors } from '../../../assets/colors';
import { planColors } from '../../../components/profile/planColors';
import { Text } from '../../../components/Text';
import { isEssential } from '../../../services/plans/planPrice';

/**
 * The colours are typed as at least two, which the gradient requires.
 */
type Look = { words: [plain: string, emphasised?: string]; colors: readonly [string, string, ...string[]]; wide?: boolean };

const usual = ['#627FFE', '#6197FF', '#5BDCFC'] as const;

/**
 * Keys must be in lower case, since lookOf lowers the name before it looks here.
 */
const known: Partial<Record<string, Look>> = {
  veloraplus: { words: ['Velora', 'PLUS'], colors: usual },
  vlrpriority: { words: ['VLR', 'PRIORITY'], colors: ['#3A3985', '#3499FF'] },
  vlrenterprise: { words: ['VLR', 'Enterprise'], colors: ['#FF5894', '#8441A4'] },
  sapphire: { words: ['SAPPHIRE'], colors: ['#E5A663', '#FAEE93'], wide: true },
};

type Props = { plan: string; billDue: boolean; isLegacy: boolean };

/**
 * The table goes first, so isLegacy doesn't matter for a plan found there. "VeloraPlus" matches
 * veloraplus, whereas "Health Plan" has no entry and keeps its own words, with planColors for a
 * legacy or essential plan and the usual blue otherwise.
 */
function lookOf({ plan, isLegacy }: Props): Look {
  const own = known[plan.toLowerCase()];
  if (own) return own;
  const isPersonal = isEssential({ name: plan });
  return { words: [plan], colors: isLegacy || isPersonal ? planColors({ isLegacy, isPersonal }).pill.colors : usual };
}

/** The badge of the plan that covers what follows; grey once it has run out. */
export function PlanTypeInfo(props: Props) {
  // Without a second word emphasised is undefined, and the inner text is left out.
  const { words: [plain, emphasised], colors, wide } = lookOf(props);
  return (
    <LinearGradient
      colors={props.billDue ? planColors(props).pill.colors : colors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.pill, wide && styles.wide]}
    >
      <Text font="Gilroy-MediumItalic" size="xs" color={Colors.white}>
        {plain}
        {emphasised && (
          <Text font="Gilroy-BoldItalic" size="xs" color={Colors.white}>
            {emphasised}
          </Text>
        )}
      </Text>
    </LinearGradient>
  );
}

/**
 * A wide plan stretches over the row, where the others are only as wide as their text.
 */
const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', marginHorizontal: 8, alignItems: 'center', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16 },
  wide: { alignSelf: 'stretch' },
});
