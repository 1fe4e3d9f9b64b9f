import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { doctorFigure, doctorIcon } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/** The first thing to do on Home. */
export const TalkToOurDoctor = ({ onPress }: { onPress: () => void }) => (
  <Press onPress={onPress} style={styles.card}>
    <Text font="Gilroy-Bold" size={18} color={Colors.primary} style={styles.title}>
      Talk to a doctor now!
    </Text>
    <Text size={11} color={Colors.secondaryBlack} style={styles.text}>
      Consult with a general physician via chat or video instantly.
    </Text>
    <View style={styles.foot}>
      <Picture source={doctorIcon} width={32} height={32} style={styles.icon} />
      <Picture source={doctorFigure} width={92} height={104} />
    </View>
  </Press>
);

const styles = StyleSheet.create({
  card: {
    width: '48%',
    minHeight: 218,
    gap: space(1.5),
    paddingTop: 16,
    paddingLeft: 15,
    borderRadius: radii.card,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  title: { lineHeight: 21 },
  text: { lineHeight: 14 },
  foot: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', marginTop: 'auto' },
  icon: { marginBottom: 15 },
});
