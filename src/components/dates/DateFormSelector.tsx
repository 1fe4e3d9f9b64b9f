import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { ageRestriction } from '../../utils/CommonUtils';
import { TouchButton } from '../buttons/TouchButton';
import { Text } from '../Text';
import { DateWheel } from './DateWheel';

type Props = {
  /** Takes the chosen day at 00:00 UTC. */
  selectOption: (field: 'birthdate', date: Date) => void;
  selectedDate?: Date | string | null;
};

/** The content of the birthday sheet. */
export function DateFormSelector({ selectOption, selectedDate }: Props) {
  const [date, setDate] = useState(() => (selectedDate ? new Date(selectedDate) : ageRestriction(0)));
  return (
    <View style={styles.content}>
      <Text role="heading" font="Gilroy-Bold" size="lg" align="center">
        Select Date
      </Text>
      <DateWheel value={date} onChange={setDate} />
      <TouchButton title="Okay" bg={Colors.primary} fontColor={Colors.white} onPress={() => selectOption('birthdate', date)} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(3), paddingHorizontal: space(5) },
});
