/*
 * A pill-shaped button that opens the Specializations screen; the caller sets the text size and
 * may add a step of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Colors } from '../../assets/colors';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

/** Leads to all specializations. */
export function SeeAllSpecialist({ size, onPress }: { size: number; onPress?: () => void }) {
  const navigation = useNavigation();
  return (
    <Press
      hitSlop={4}
      style={styles.pill}
      onPress={() => {
        // The caller's step runs before the screen changes, so the grid's log entry is made ahead
        // of the navigation.
        onPress?.();
        navigation.navigate('Specializations');
      }}
    >
      <Text font="Gilroy-Bold" size={size} color={Colors.primary}>
        See all specialist
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: { height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(64, 119, 237, 0.1)' },
});
