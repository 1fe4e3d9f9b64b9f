import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { newBadge } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = { title: string; subtitle: string; picture: number; isNew?: boolean; onPress: () => void };

export const HomeCard = ({ title, subtitle, picture, isNew = false, onPress }: Props) => (
  <Press onPress={onPress} aria-label={`${title}: ${subtitle}`} style={styles.card}>
    <Picture source={picture} width={35} height={35} />
    <View style={styles.texts}>
      <Text font="Gilroy-Bold" color={Colors.textDark} numberOfLines={1} adjustsFontSizeToFit>
        {title}
      </Text>
      <Text size={10} color={Colors.secondaryBlack} style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
    {isNew && <Picture source={newBadge} width={48} height={18} style={styles.badge} />}
  </Press>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    flexGrow: 1,
    minHeight: 64,
    paddingVertical: space(1),
    paddingHorizontal: space(3),
    borderRadius: radii.card,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  texts: { flex: 1, gap: 2 },
  subtitle: { lineHeight: 12 },
  badge: { position: 'absolute', top: -6, right: -4 },
});
