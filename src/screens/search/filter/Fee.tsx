/*
 * Sets a fee range with a slider or with two number boxes. The range belongs to the parent: slider
 * and boxes report a whole new pair through `onChange` and show what comes back as `range`. Each
 * box keeps only the text being typed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../../assets/colors';
import { space } from '../../../assets/tokens';
import { TextField } from '../../../components/inputs/TextField';
import { type Range, RangeSlider } from './RangeSlider';

/**
 * Also the ends of the slider's track, and what an emptied box falls back to.
 */
export const ANY_FEE: Range = [0, 20_000];
const [LEAST, MOST] = ANY_FEE;

/** What a consultation may cost. The boxes take any number; only the thumbs keep to their track. */
export function Fee({ range, onChange }: { range: Range; onChange: (range: Range) => void }) {
  const [lower, upper] = range;
  return (
    <View>
      <RangeSlider minimum={LEAST} maximum={MOST} jump={500} value={range} labels={['Lowest fee', 'Highest fee']} onSlidingComplete={onChange} />
      <View style={styles.boxes}>
        <SliderOutput title="Min fee" value={lower} otherwise={LEAST} onChange={(value) => onChange([value, upper])} />
        <SliderOutput title="Max fee" value={upper} otherwise={MOST} onChange={(value) => onChange([lower, value])} />
      </View>
    </View>
  );
}

type OutputProps = {
  title: string;
  value: number;
  /** What a text without a number stands for. */
  otherwise: number;
  onChange: (value: number) => void;
};

function SliderOutput({ title, value, otherwise, onChange }: OutputProps) {
  /** Stays as it is while the person types. */
  const [typed, setTyped] = useState<string>();
  // `parseInt` reads the leading digits and drops the rest, so "12.7" gives 12. An emptied "Max
  // fee" box gives 20,000.
  const wholeNumber = (text: string) => {
    const number = parseInt(text, 10);
    return Number.isNaN(number) ? otherwise : number;
  };
  // The typed text shows only while it still means `value`: "0500" stays as typed for 500, but
  // once the slider sets 1,000 the box reads "1000". An emptied box may stay empty in the same
  // way.
  return (
    <View style={styles.box}>
      <TextField
        label={title}
        color={Colors.red}
        inputMode="numeric"
        value={typed !== undefined && wholeNumber(typed) === value ? typed : String(value)}
        onChangeText={(text) => {
          // Kept beside the number, because `String(value)` alone would put the fallback into a
          // box as soon as it was emptied.
          setTyped(text);
          onChange(wholeNumber(text));
        }}
        onBlur={() => setTyped(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'space-between', marginTop: space(2) },
  box: { width: 90 },
});
