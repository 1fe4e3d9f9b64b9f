/*
 * Shows a heading and a picture that can be tapped; what the tap does is up to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { mentalHealthCard } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

/** The way to a mental-health counselor. */
export function MentalHealth({ onPress }: { onPress: () => void }) {
  // The picture carries no label, so the aria-label on Press is what a screen reader says.
  return (
    <View style={styles.section}>
      <Text role="heading" font="Gilroy-Bold" size="lg">
        Improve your health today!
      </Text>
      <Press aria-label="Talk to a mental health counselor" onPress={onPress} feedback="dim" style={styles.card}>
        <Picture source={mentalHealthCard} width="100%" height={230} contentFit="cover" />
      </Press>
    </View>
  );
}

/**
 * The hidden overflow cuts the picture to the card's round corners.
 */
const styles = StyleSheet.create({ section: { gap: space(3) }, card: { borderRadius: 16, overflow: 'hidden' } });
