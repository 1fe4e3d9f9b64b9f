import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import type { FontName } from '../../assets/fonts';
import { greys, radii, space } from '../../assets/tokens';
import { Press } from '../buttons/Press';
import { Icon } from '../Icon';
import { RadioMark } from '../inputs/RadioMark';
import { Separator } from '../layout/Separator';
import { Text } from '../Text';

export type Option<Value extends string = string> = { value: Value; label: string };

type Props<Value extends string> = {
  title: string;
  text?: string;
  options: readonly Option<Value>[];
  selected?: Value | null;
  /** Of every choice; by default only the chosen one is bold. */
  font?: FontName;
  /** A line between the title and the choices. */
  ruled?: boolean;
  onSelect: (value: Value) => void;
};

/** One choice out of a few, as the content of a sheet. */
export function OptionList<Value extends string>({ title, text, options, selected, font, ruled = false, onSelect }: Props<Value>) {
  return (
    <View role="radiogroup" aria-label={title} style={styles.list}>
      <View style={styles.head}>
        <Text role="heading" font="Gilroy-Bold" size="lg">
          {title}
        </Text>
        {text ? <Text color={greys['gray.500']}>{text}</Text> : null}
      </View>
      {ruled && <Separator />}
      <OptionRows options={options} selected={selected} font={font} onSelect={onSelect} />
    </View>
  );
}

type RowsProps<Value extends string> = Pick<Props<Value>, 'options' | 'selected' | 'font' | 'onSelect'> & { /** Before each stands a ring, which is full for the chosen one. */ ringed?: boolean };

/** The choices alone, for a radio group of the caller's. */
export function OptionRows<Value extends string>({ options, selected, font, onSelect, ringed = false }: RowsProps<Value>) {
  return options.map(({ value, label }) => (
    <Press key={value} role="radio" aria-checked={value === selected} onPress={() => onSelect(value)} feedback="light" style={[styles.row, ringed && styles.tight]}>
      {ringed && <RadioMark checked={value === selected} />}
      <Text font={font ?? (value === selected ? 'Gilroy-Bold' : 'Gilroy-Medium')} size="md" style={styles.label}>
        {label}
      </Text>
      {value === selected && !ringed && <Icon name="check" size={20} color={Colors.primary} />}
    </Press>
  ));
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: space(2) },
  head: { gap: space(1), paddingHorizontal: space(3), paddingBottom: space(3) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(3), minHeight: 56, paddingHorizontal: space(3), borderRadius: radii.card },
  tight: { minHeight: 44 },
  label: { flex: 1 },
});
