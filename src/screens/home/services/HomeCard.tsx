import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { newBadge } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useIsNarrow } from './useIsNarrow';

type Props = { title: string; subtitle: string; picture: number; isNew?: boolean; onPress: () => void };

export function HomeCard({ title, subtitle, picture, isNew = false, onPress }: Props) {
  const isNarrow = useIsNarrow();
  const side = isNarrow ? 26 : 35;
  return (
    <Press onPress={onPress} feedback="dim" aria-label={`${title}: ${subtitle}`} style={[styles.card, isNarrow && styles.narrow]}>
      <Picture source={picture} width={side} height={side} />
      <View style={styles.texts}>
        <Text font="Gilroy-Bold" color={Colors.textDark} numberOfLines={1} adjustsFontSizeToFit>
          {title}
        </Text>
        <Text size={10} color={Colors.secondaryBlack} numberOfLines={2}>
          {subtitle}
        </Text>
      </View>
      {isNew && <Picture source={newBadge} width={48} height={18} style={styles.badge} />}
    </Press>
  );
}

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
  texts: { flex: 1, gap: 2 },
  badge: { position: 'absolute', top: -6, right: -4 },
});
