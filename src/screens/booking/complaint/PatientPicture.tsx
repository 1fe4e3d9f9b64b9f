/*
 * Renders a patient's photo through ItemPicture or, without a picture URL, a circle drawn here
 * with the upper-case initial in it.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { ItemPicture } from '../../../components/lists/ItemPicture';
import { Text } from '../../../components/Text';
import type { Patient } from './usePatients';

/** A patient's photo, or the first letter of the name. */
export function PatientPicture({ patient, size }: { patient?: Patient; size: number }) {
  if (patient?.pictureUrl) return <ItemPicture pictureUrl={patient.pictureUrl} size={size} />;
  // A null, missing or empty URL ends here. While no patient is known, the optional chain gives
  // undefined, so the circle stays empty.
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <Text font="Gilroy-Bold" size="lg" color={Colors.primary}>
        {patient?.firstName?.charAt(0).toUpperCase()}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.disabledPrimary } });
