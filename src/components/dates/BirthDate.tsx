import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, space } from '../../assets/tokens';
import { formatDay } from '../../utils/dates';
import { Icon } from '../Icon';
import { Text } from '../Text';

type Props = {
  date?: Date | string | null;
  showDateModal: () => void;
  /** The server refused the date: the person is too young. */
  error?: boolean;
};

/** The birthday of a form: a press opens the date sheet. */
export function BirthDate({ date, showDateModal, error = false }: Props) {
  const text = formatDay(date, 'MMM DD, YYYY');
  return (
    <View style={styles.field}>
      <Text font="Gilroy-SemiBold">Birthday</Text>
      <Pressable
        role="button"
        aria-label={`Birthday, ${text || 'not chosen'}`}
        onPress={() => {
          Keyboard.dismiss();
          showDateModal();
        }}
        style={({ pressed }) => [styles.input, error && styles.refused, pressed && styles.pressed]}
      >
        <Text size="md" color={text ? Colors.textBlack : greys['gray.500']}>
          {text || 'MM/DD/YYYY'}
        </Text>
        <Icon name="calendar" size={20} color={Colors.primary} />
      </Pressable>
      {error && (
        <Text size="xs" color={Colors.red} role="alert">
          Registration is restricted to users aged 18 or older.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space(2) },
  input: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: space(4),
    borderWidth: 1,
    borderColor: Colors.lighterGray,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  refused: { borderColor: Colors.red },
  pressed: { backgroundColor: Colors.lightGrayer },
});
