/*
 * Shows numbered reminders above a button and leaves what follows to its parent. It keeps no
 * state: Home places it in a sheet and passes its proceed function as onPress, which closes the
 * sheet and moves on.
 */
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { NextButton } from '../../components/buttons/NextButton';
import { Text } from '../../components/Text';

/**
 * The order here gives the numbers on screen, index + 1. The text doubles as the React key, so no
 * two reminders may read the same.
 */
const reminders = [
  'Telemedicine is not advisable for serious conditions or medical emergencies',
  'Your teleconsultation will happen in the app when your schedule arrives',
];

/** What everybody should know before they see a doctor by phone: the content of a sheet. */
export const Reminders = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.content}>
    <Text role="heading" font="Gilroy-Bold" size="2xl">
      Before you proceed here are some reminders
    </Text>
    {reminders.map((reminder, index) => (
      <View key={reminder} style={styles.row}>
        <View style={styles.circle}>
          <Text font="Gilroy-Bold" size={18} color={Colors.bgBlue}>
            {index + 1}
          </Text>
        </View>
        <Text color={Colors.secondaryBlack} style={styles.text}>
          {reminder}
        </Text>
      </View>
    ))}
    <NextButton title="Got it" onPress={onPress} />
  </View>
);

/**
 * The radius of 18 is just over half of 35, which makes the circle round. flex: 1 lets a long
 * reminder wrap beside it.
 */
const styles = StyleSheet.create({
  content: { gap: space(10), padding: space(5) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(5) },
  circle: { width: 35, height: 35, borderRadius: 18, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.whiteishBlue },
  text: { flex: 1 },
});
