import { memo, useCallback, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { Colors } from '../../assets/colors';
import { greys, radii } from '../../assets/tokens';
import { Text } from '../Text';

export const ROW = 44;
const ROWS = 5;
/** Without a movement for this long, the wheel has come to rest. */
const REST = 120;

type Props = {
  label: string;
  rows: readonly string[];
  index: number;
  onChange: (index: number) => void;
  /** Part of the wheel's width. */
  flex?: number;
};

/** One turning column: by touch, mouse wheel, a press on a row, the arrow keys or a screen reader's swipe. */
export function WheelColumn({ label, rows, index, onChange, flex = 1 }: Props) {
  const scroller = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(index);
  /** What a column that rests tells may be the second change within a moment: it must build on the first. */
  const latest = useRef({ index, onChange });
  useEffect(() => void (latest.current = { index, onChange }));
  /** Where the wheel turns by itself: the rows that it passes are nobody's choice. */
  const target = useRef<number>(undefined);
  const takeOver = () => void (target.current = undefined);

  const turnTo = useCallback((row: number, animated = true) => {
    shown.current = row;
    target.current = row;
    scroller.current?.scrollTo({ y: row * ROW, animated });
  }, []);

  useEffect(() => {
    if (shown.current !== index) turnTo(index);
  }, [index, turnTo]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const choose = useCallback(
    (row: number) => {
      if (row < 0 || row >= rows.length) return;
      turnTo(row);
      onChange(row);
    },
    [rows.length, turnTo, onChange],
  );

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A wheel that a browser has hidden reports the top.
    if (nativeEvent.layoutMeasurement.height === 0) return;
    const row = Math.max(0, Math.min(rows.length - 1, Math.round(nativeEvent.contentOffset.y / ROW)));
    clearTimeout(rest.current);
    if (target.current === row) takeOver();
    rest.current = setTimeout(() => {
      if (target.current !== undefined) return;
      shown.current = row;
      if (row !== latest.current.index) latest.current.onChange(row);
    }, REST);
  };

  const onKeyDown = (event: { key: string; preventDefault: () => void }) => {
    const step = { ArrowUp: -1, ArrowDown: 1, PageUp: -10, PageDown: 10 }[event.key];
    if (!step) return;
    event.preventDefault();
    choose(Math.max(0, Math.min(rows.length - 1, index + step)));
  };

  return (
    <ScrollView
      ref={scroller}
      style={[styles.wheel, { flex }]}
      contentContainerStyle={styles.rows}
      contentOffset={{ x: 0, y: index * ROW }}
      onLayout={() => turnTo(index, false)}
      onScroll={onScroll}
      scrollEventThrottle={16}
      snapToInterval={ROW}
      decelerationRate="fast"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      // Phones read the first form on a scroll view, browsers the second.
      accessibilityValue={{ min: 0, max: rows.length - 1, now: index, text: rows[index] }}
      aria-valuemin={0}
      aria-valuemax={rows.length - 1}
      aria-valuenow={index}
      aria-valuetext={rows[index]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => choose(index + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      onTouchStart={takeOver}
      {...{ tabIndex: 0, onKeyDown, onWheel: takeOver }}
    >
      {rows.map((text, row) => (
        <Row key={text} text={text} row={row} isChosen={row === index} onPress={choose} />
      ))}
    </ScrollView>
  );
}

type RowProps = { text: string; row: number; isChosen: boolean; onPress: (row: number) => void };

const Row = memo(function Row({ text, row, isChosen, onPress }: RowProps) {
  return (
    <View style={styles.row}>
      <Text
        font={isChosen ? 'Gilroy-Bold' : 'Gilroy-Medium'}
        size="lg"
        color={isChosen ? Colors.textDark : greys['gray.500']}
        align="center"
        onPress={() => onPress(row)}
        style={styles.text}
      >
        {text}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  // Browsers stop at a row by their own snapping.
  wheel: { height: ROW * ROWS, borderRadius: radii.card, outlineColor: Colors.primary, ...({ scrollSnapType: 'y mandatory' } as object) },
  rows: { paddingVertical: ROW * ((ROWS - 1) / 2) },
  row: { height: ROW, justifyContent: 'center', ...({ scrollSnapAlign: 'center' } as object) },
  text: { lineHeight: ROW },
});
