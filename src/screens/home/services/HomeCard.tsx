/*
 * Draws a pressable white card with a picture on the left, a bold title over a smaller subtitle
 * beside it, and a badge at the top right corner when isNew is set. It keeps no state of its own:
 * a press goes straight to the caller's onPress. useIsNarrow switches picture size, gap and side
 * padding to their tighter values together.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { newBadge } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useIsNarrow } from '../../../components/useIsNarrow';

type Props = { title: string; subtitle: string; picture: number; isNew?: boolean; onPress: () => void };

export function HomeCard({ title, subtitle, picture, isNew = false, onPress }: Props) {
  const isNarrow = useIsNarrow();
  // Shrinks in step with styles.narrow, so that the words keep more of the width; the card's
  // height stays 64 either way.
  const side = isNarrow ? 26 : 35;
  return (
    <Press onPress={onPress} feedback="dim" style={[styles.card, isNarrow && styles.narrow]}>
      <Picture source={picture} width={side} height={side} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" color={Colors.textDark} numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
          {title}
        </Text>
        <Text size={10} color={Colors.secondaryBlack} numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </Text>
      </View>
      {isNew && <Picture source={newBadge} width={80} height={30} style={styles.badge} />}
    </Press>
  );
}

/**
 * One title line of 17 and two subtitle lines of 11 make 39, which fits the height of 64. The
 * badge is absolute and takes no room in the row; its negative offsets let it stick out, so
 * clipping the card would cut it off.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 64,
    paddingHorizontal: space(3),
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  narrow: { gap: 5, paddingHorizontal: 7 },
  texts: { flex: 1 },
  // Below the sign in the corner there is room for three tight lines.
  title: { lineHeight: 17 },
  subtitle: { lineHeight: 11 },
  badge: { position: 'absolute', top: -11, right: -12 },
});
