/*
 * Draws a tall card with a heading, a short explanation, an icon at the bottom left and a doctor's
 * figure at the bottom right. The whole card is one press target and keeps no state. Two measures
 * shape it: the window width picks one of three figure widths, while useIsNarrow sets the
 * heading's size and the vertical padding.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { doctorFigure, doctorIcon } from '../../../assets/images/images';
import { shadows, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useIsNarrow } from '../../../components/useIsNarrow';

/** The doctor's width; below the widest phones he leaves the room to the words. */
const figureWidth = (window: number) => (window < 360 ? 71 : window < 390 ? 92 : 110);

/** The first thing to do on Home. */
export function TalkToOurDoctor({ onPress }: { onPress: () => void }) {
  const isNarrow = useIsNarrow();
  // The height follows from this in the proportion 110 to 125. A window of 375 gives a figure 92
  // wide and about 104.5 high; from 390 up it is 110 by 125.
  const width = figureWidth(useWindowDimensions().width);
  return (
    <Press onPress={onPress} feedback="dim" style={[styles.card, isNarrow && styles.narrow]}>
      <Text font="Gilroy-Bold" size={isNarrow ? 'md' : 'lg'} color="#567EE4" style={styles.title}>
        Talk to a doctor now!
      </Text>
      <Text size={10} color={Colors.secondaryBlack} style={styles.about}>
        Consult with a general physician via chat or video instantly.
      </Text>
      <View style={styles.icon}>
        <Picture source={doctorIcon} width={32} height={32} />
      </View>
      <Picture source={doctorFigure} width={width} height={(width * 125) / 110} style={styles.figure} />
    </Press>
  );
}

/**
 * Icon and figure are absolute, so the texts are laid out as if they weren't there, and a longer
 * text can run beneath them. The figure sits right in the corner, where overflow 'hidden' trims it
 * to the card's rounding.
 */
const styles = StyleSheet.create({
  card: {
    width: '48%',
    height: 218,
    gap: space(2),
    paddingHorizontal: 15,
    paddingVertical: 20,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
  },
  narrow: { paddingVertical: 14 },
  title: { lineHeight: 20 },
  about: { lineHeight: 14.1, letterSpacing: 0.1 },
  icon: { position: 'absolute', left: 15, bottom: 15 },
  figure: { position: 'absolute', right: 0, bottom: 0 },
});
