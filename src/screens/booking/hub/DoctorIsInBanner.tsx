/*
 * Draws a card with a picture, a short pitch and one button that hands the tap to the parent. It
 * keeps no state: the parent says what the call costs and whether that is still loading.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { doctorIsIn, veloraMD } from '../../../assets/images/images';
import { shadows, space } from '../../../assets/tokens';
import { FixedPill } from '../../../components/buttons/FixedPill';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';

type Props = {
  /** Of a video call, as the backend gave it; none when it isn't offered or known. */
  amount?: string | null;
  /**
   * Also disables the button, so onPress can't come before the prices have been asked for.
   */
  isLoading: boolean;
  onPress: () => void;
};

/** A general practitioner at once. */
export function DoctorIsInBanner({ amount, isLoading, onPress }: Props) {
  // The button has three labels: "Loading..." while loading, "Consult Now ₱ 300.00" for an amount
  // of "300.00", and "Consult Now" without one, where trim takes off the space left at the end.
  return (
    <View style={styles.card}>
      <Picture source={doctorIsIn} width={189} height={162} style={styles.doctor} />
      <View style={styles.texts}>
        <Picture source={veloraMD} width={90} height={25} label="VeloraMD" />
        <Text role="heading" font="Gilroy-Bold" size="xl">
          The Doctor is in
        </Text>
        <Text size="xs" numberOfLines={3}>
          Start a call with one of our general practioners instantly.
        </Text>
      </View>
      <FixedPill label={isLoading ? 'Loading...' : `Consult Now ${amount ? `₱ ${amount}` : ''}`.trim()} disabled={isLoading} onPress={onPress} style={[styles.button, isLoading && styles.loading]} />
    </View>
  );
}

/**
 * The card's bottom margin of 24 equals the button's overhang, so what follows begins below the
 * button; change both together.
 */
const styles = StyleSheet.create({
  card: { height: 196, marginBottom: 24, padding: space(4), borderRadius: 16, backgroundColor: Colors.white, boxShadow: shadows.raised },
  texts: { width: '51%', gap: space(2) },
  doctor: { position: 'absolute', right: 4, bottom: 24, width: '50%', height: 'auto', aspectRatio: 189 / 162 },
  // Lies over the card's lower edge.
  button: { position: 'absolute', bottom: -24, left: '2.5%', right: '2.5%' },
  loading: { opacity: 0.8 },
});
