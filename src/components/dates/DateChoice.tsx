import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { ageRestriction } from '../../utils/CommonUtils';
import { TouchButton } from '../buttons/TouchButton';
import { Text } from '../Text';
import { DateWheel } from './DateWheel';

type Props = Omit<ComponentProps<typeof DateWheel>, 'value' | 'onChange'> & {
  title: string;
  /** Where the wheel stands at first; today when absent. */
  from?: Date | string | null;
  /** Takes the chosen day at 00:00 UTC. */
  onChoose: (date: Date) => void;
};

/** The content of a sheet that asks for a date. */
export function DateChoice({ title, from, onChoose, ...wheel }: Props) {
  const [date, setDate] = useState(() => (from ? new Date(from) : ageRestriction(0)));
  return (
    <View style={styles.content}>
      <Text role="heading" font="Gilroy-Bold" size="lg" align="center">
        {title}
      </Text>
      <DateWheel {...wheel} value={date} onChange={setDate} />
      <TouchButton title="Okay" bg={Colors.primary} fontColor={Colors.white} onPress={() => onChoose(date)} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: space(3), paddingHorizontal: space(5) },
});
