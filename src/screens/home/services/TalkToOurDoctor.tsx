import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { doctorFigure, doctorIcon } from '../../../assets/images/images';
import { radii, shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useIsNarrow } from './useIsNarrow';

/** The first thing to do on Home. */
export function TalkToOurDoctor({ onPress }: { onPress: () => void }) {
  const isNarrow = useIsNarrow();
  return (
    <Press onPress={onPress} feedback="dim" style={[styles.card, isNarrow && styles.narrow]}>
      <Text font="Gilroy-Bold" size={isNarrow ? 'md' : 'lg'} color={Colors.primary}>
        Talk to a doctor now!
      </Text>
      <Text size={11} color={Colors.secondaryBlack}>
        Consult with a general physician via chat or video instantly.
      </Text>
      <View style={styles.icon}>
        <Picture source={doctorIcon} width={32} height={32} />
      </View>
      <Picture source={doctorFigure} width={isNarrow ? 71 : 92} height={isNarrow ? 80 : 104} style={styles.figure} />
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '48%',
    height: 218,
    gap: space(2),
    paddingHorizontal: 15,
    paddingVertical: 20,
    borderRadius: radii.card,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  narrow: { paddingVertical: 14 },
  icon: { position: 'absolute', left: 15, bottom: 15 },
  figure: { position: 'absolute', right: 0, bottom: 0 },
});
