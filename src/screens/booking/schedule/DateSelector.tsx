/*
 * Draws a sideways strip of day chips that act as radio buttons and brings the chosen one to the
 * middle. The choice lives with the caller: a press hands the date to onChange, and the strip
 * moves when the new value comes back as a prop. The scroll position is worked out from the chip's
 * fixed width and the gap, not measured, so those constants and the styles must stay in step.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { Colors } from '../../../assets/colors';
import { radii } from '../../../assets/tokens';
import { Press } from '../../../components/buttons/Press';
import { pageMargin } from '../../../components/layout/Container';
import { Text } from '../../../components/Text';
import { dateChip } from './chipTexts';
import type { DateEntry } from './freeTimes';

type Props = { data: DateEntry[]; value?: string; onChange: (date: string) => void };

/** A strip of days, each as large as a thumb. */
export function DateSelector({ data, value, onChange }: Props) {
  const strip = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  // This is -1 when the value is not among the days, and the strip then stays where it is.
  const at = data.findIndex(({ date }) => date === value);
  // A day that was chosen elsewhere may lie beyond the page.
  useEffect(() => {
    // The chip's left edge, less the room that centres it. On a page 390 wide, index 5 gives 5 ×
    // 98 = 490, less 150: the margin plus 340. An early chip can come out below zero, hence the
    // Math.max.
    if (at >= 0) strip.current?.scrollTo({ x: Math.max(0, pageMargin + at * (DATE_CHIP.width + GAP) - (width - DATE_CHIP.width) / 2) });
  }, [at, width]);

  return (
    <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.chips}>
      {data.map(({ date, disabled }) => {
        // A closed day is not marked as chosen, even when value names it.
        const isChosen = date === value && !disabled;
        const [day, about] = dateChip(date);
        const color = isChosen ? Colors.white : Colors.black;
        return (
          <Press
            key={date}
            role="radio"
            aria-checked={isChosen}
            aria-label={`${day}, ${about}`}
            disabled={disabled}
            onPress={() => onChange(date)}
            style={[styles.chip, isChosen && styles.chosen, disabled && styles.closed]}
          >
            <Text font="Gilroy-Bold" size="md" color={color}>
              {day}
            </Text>
            <Text color={color}>{about}</Text>
          </Press>
        );
      })}
    </ScrollView>
  );
}

export const DATE_CHIP = { width: 90, height: 75 };
const GAP = 8;

const styles = StyleSheet.create({
  // From edge to edge: the strip goes on beyond the page.
  strip: { flexGrow: 0, marginHorizontal: -pageMargin },
  chips: { gap: GAP, paddingHorizontal: pageMargin, paddingVertical: 4 },
  chip: { ...DATE_CHIP, gap: 2, alignItems: 'center', justifyContent: 'center', borderRadius: radii.card, backgroundColor: Colors.lightGray },
  chosen: { backgroundColor: Colors.primary },
  closed: { opacity: 0.3 },
});
