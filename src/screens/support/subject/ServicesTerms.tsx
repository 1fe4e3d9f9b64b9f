/*
 * Renders a fixed notice on operating hours, serviceable areas and emergencies as a box of
 * bulleted rows, with no props and no state.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii, space } from '../../../assets/tokens';
import { Text } from '../../../components/Text';

/**
 * Each string is also the React key of its row, so no two entries may be equal.
 */
const terms = [
  'Operating Hours: 7AM-11PM, Mon-Sun',
  'Serviceable areas: At-home healthcare services are available within Metro Manila and surrounding cities only',
  'This service is not for medical emergencies',
];

export function ServicesTerms() {
  return (
    <View style={styles.box}>
      {terms.map((term) => (
        <View key={term} style={styles.line}>
          <Text font="Gilroy-SemiBold" size="2xs">
            •
          </Text>
          <Text font="Gilroy-SemiBold" size="2xs" style={styles.term}>
            {term}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * `flex: 1` on the term gives it the width left beside the bullet, so long terms wrap.
 */
const styles = StyleSheet.create({
  box: { gap: space(1), padding: space(3), borderRadius: radii.card, backgroundColor: Colors.bgWarning },
  line: { flexDirection: 'row', gap: space(1.5) },
  term: { flex: 1 },
});
