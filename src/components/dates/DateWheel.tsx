/*
 * Splits a UTC date into three column positions and puts it together again when a column turns. It
 * keeps no date of its own: a turn combines the new part with the two others, holds the result
 * within the limits and hands it to `onChange`. The parent must give it back as `value`, or the
 * next turn builds on the old date.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { radii } from '../../assets/tokens';
import { calendarDay, daysIn } from './calendarDay';
import { ROW, WheelColumn } from './WheelColumn';

const FIRST_YEAR = 1900;
const LAST_YEAR = 2100;
const months = Array.from({ length: 12 }, (_, month) => dayjs(new Date(2000, month, 1)).format('MMMM'));
/**
 * Both ends are included: from 1 to 3 gives '1', '2', '3'.
 */
const count = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, n) => String(from + n));

type Props = {
  /** A calendar day at 00:00 UTC; so is what `onChange` hands on. */
  value: Date;
  onChange: (value: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Leaves out the day, which stays the one that it was. */
  monthOnly?: boolean;
};

/** Three turning columns for month, day and year. */
export function DateWheel({ value, onChange, minimumDate, maximumDate, monthOnly = false }: Props) {
  const [year, month, day] = [value.getUTCFullYear(), value.getUTCMonth(), value.getUTCDate()];
  // The range stretches to the year of `value`, so its row exists: a minimum of 1950 with a value
  // in 1940 starts the column at 1940.
  const firstYear = Math.min(minimumDate?.getUTCFullYear() ?? FIRST_YEAR, year);
  const lastYear = Math.max(maximumDate?.getUTCFullYear() ?? LAST_YEAR, year);
  const length = daysIn(year, month);
  const days = useMemo(() => count(1, length), [length]);
  const years = useMemo(() => count(firstYear, lastYear), [firstYear, lastYear]);

  function change(next: Date) {
    // With a maximum of 10 March, turning 5 March to day 20 hands on 10 March.
    if (minimumDate && next < minimumDate) onChange(minimumDate);
    else onChange(maximumDate && next > maximumDate ? maximumDate : next);
  }

  return (
    <View style={styles.wheel}>
      <View style={styles.chosen} />
      <WheelColumn label="Month" rows={months} index={month} onChange={(row) => change(calendarDay(year, row, day))} flex={1.4} />
      {!monthOnly && <WheelColumn label="Day" rows={days} index={day - 1} onChange={(row) => change(calendarDay(year, month, row + 1))} flex={0.7} />}
      <WheelColumn label="Year" rows={years} index={year - firstYear} onChange={(row) => change(calendarDay(firstYear + row, month, day))} />
      <LinearGradient colors={[Colors.white, '#FFFFFF00']} style={[styles.fade, { top: 0 }]} />
      <LinearGradient colors={['#FFFFFF00', Colors.white]} style={[styles.fade, { bottom: 0 }]} />
    </View>
  );
}

/**
 * The band lies 88 down, the middle of five rows of 44. The fades are 66 high and stop short of
 * it; they let touches through to the columns.
 */
const styles = StyleSheet.create({
  wheel: { flexDirection: 'row' },
  chosen: { position: 'absolute', left: 0, right: 0, top: ROW * 2, height: ROW, borderRadius: radii.card, backgroundColor: Colors.bgLightBlue },
  fade: { position: 'absolute', left: 0, right: 0, height: ROW * 1.5, pointerEvents: 'none' },
});
