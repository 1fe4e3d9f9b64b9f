/*
 * Draws a card with the chosen patient's picture, name and standing, and the word Change. The
 * whole card is the button; what a press does is up to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { Shimmer } from '../../../components/lists/Shimmer';
import { Text } from '../../../components/Text';
import { fullName } from '../../../utils/names';
import { PatientPicture } from './PatientPicture';
import type { Patient } from './usePatients';

/**
 * No patient means not known yet: a shimmer takes the place of the texts, and the card cannot be
 * pressed until there is one.
 */
type Props = { patient?: Patient; onPress: () => void };

/** Who the consultation is for. */
export function ConsultUser({ patient, onPress }: Props) {
  // The picture is given the patient even while undefined, so PatientPicture has to cope with
  // that. Whoever is not marked isPrimary is shown as a dependent.
  return (
    <Press onPress={onPress} disabled={!patient} style={styles.card}>
      <PatientPicture patient={patient} size={44} />
      <View style={styles.texts}>
        {patient ? (
          <>
            <Text font="Gilroy-Bold" size="md" numberOfLines={1}>
              {fullName(patient.firstName, patient.lastName)}
            </Text>
            <Text size="xs" color={Colors.secondaryBlack}>
              {patient.isPrimary ? 'Primary' : 'Dependent'}
            </Text>
          </>
        ) : (
          <Shimmer width="60%" height={20} />
        )}
      </View>
      <Text font="Gilroy-Bold" color={Colors.primary}>
        Change
      </Text>
    </Press>
  );
}

/**
 * `texts` takes the free width, which pushes Change to the right edge and gives the shimmer's 60%
 * something to be measured against.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 68, paddingHorizontal: space(3), borderWidth: 1.5, borderColor: Colors.lighterGray, borderRadius: radii.card },
  texts: { flex: 1 },
});
