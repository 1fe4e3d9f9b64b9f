/*
 * Renders a plan's written texts and its perks. PlanText gives the same raw text to leadText and
 * to bullets, so the opening and the points come from one string that may be null. CircleGreen is
 * a row with a tick and a title.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { greys, space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';
import { bullets, leadText } from '../../../services/plans/planPrice';

/** A text of a plan: what it says first, then its bullets. */
export function PlanText({ text, bold = false }: { text: string | null | undefined; bold?: boolean }) {
  // One look is spread over the lead and the bullets, so both change together; `as const` keeps
  // 'xs' a literal type instead of a plain string.
  const look = { size: 'xs', color: greys['gray.500'], font: bold ? 'Gilroy-Bold' : undefined } as const;
  return (
    <View style={styles.text}>
      <Text {...look}>{leadText(text)}</Text>
      {bullets(text).map((piece, index) => (
        <Text key={index} {...look} style={styles.bullet}>
          • {piece}
        </Text>
      ))}
    </View>
  );
}

/** Something that a plan brings. */
export const CircleGreen = ({ title }: { title: string }) => (
  <View style={styles.perk}>
    <View style={styles.disc}>
      <Text font="Gilroy-Bold" size={10} color={Colors.white}>
        ✓
      </Text>
    </View>
    <Text font="Gilroy-Bold" size="md" color={Colors.textBlack} style={styles.title}>
      {title}
    </Text>
  </View>
);

/**
 * The disc is round because its radius of 9 is half of its 18 by 18 size. The title's flex lets a
 * long perk wrap beside the disc.
 */
const styles = StyleSheet.create({
  text: { gap: space(1) },
  bullet: { paddingLeft: space(3) },
  perk: { flexDirection: 'row', alignItems: 'center', gap: space(3) },
  disc: { alignItems: 'center', justifyContent: 'center', width: 18, height: 18, borderRadius: 9, backgroundColor: Colors.green },
  title: { flex: 1 },
});
