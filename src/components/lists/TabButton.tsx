import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { Colors } from '../../assets/colors';
import { space } from '../../assets/tokens';
import { useReducedMotion } from '../../platform/reducedMotion';
import { Press } from '../buttons/Press';
import { Text } from '../Text';
import { useIsNarrow } from '../useIsNarrow';

type Props<Value extends string | number> = {
  tabs: readonly { title: string; value: Value }[];
  selected: Value;
  onPress: (value: Value) => void;
  /** Pills of one width, of which only the chosen one has a ground. */
  quiet?: boolean;
  /** Where the first pill begins, in a row that runs from edge to edge. */
  inset?: number;
};

/** How much of the pill before the chosen one stays in sight. */
const PEEK = 60;

const GAP = space(1);

/** As many pills as fit, and a part of the next one, which tells that the row goes on. */
function pillWidth(room: number, count: number, narrowest: number): number {
  const fitting = room / narrowest;
  const shown = fitting < count ? Math.floor(fitting - 0.4) + 0.4 : count;
  return room / shown - GAP;
}

/** A row of pills of which one is chosen; it scrolls when it is too long, and shows the chosen one whole. */
export function TabButton<Value extends string | number>({ tabs, selected, onPress, quiet = false, inset = 0 }: Props<Value>) {
  const row = useRef<ScrollView>(null);
  const places = useRef(new Map<Value, number>()).current;
  const isStill = useReducedMotion();
  const isSmall = useIsNarrow() && quiet;
  const room = useWindowDimensions().width - inset;
  const show = (value: Value, animated: boolean) => row.current?.scrollTo({ x: Math.max(0, (places.get(value) ?? 0) - PEEK), animated });

  return (
    // Nested: on pages that a swipe changes, a swipe over the pills is theirs.
    <ScrollView
      ref={row}
      horizontal
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={[styles.pills, quiet && styles.apart, { paddingHorizontal: inset }]}
      role="radiogroup"
    >
      {tabs.map(({ title, value }) => {
        const isSelected = value === selected;
        return (
          <Press
            key={value}
            role="radio"
            aria-checked={isSelected}
            onLayout={({ nativeEvent: { layout } }) => {
              places.set(value, layout.x);
              if (isSelected) show(value, false);
            }}
            onPress={() => {
              show(value, !isStill);
              onPress(value);
            }}
            feedback="dim"
            style={[styles.pill, quiet && [styles.quiet, { width: pillWidth(room, tabs.length, isSmall ? 88 : 96) }], isSelected && styles.selected]}
          >
            <Text font="Gilroy-Bold" size={isSmall ? 'xs' : 'sm'} color={isSelected ? Colors.white : Colors.iconDarkerGray}>
              {title}
            </Text>
          </Press>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  pills: { gap: space(2) },
  apart: { gap: GAP },
  pill: { minHeight: 44, justifyContent: 'center', paddingHorizontal: space(4), borderRadius: 22, backgroundColor: Colors.lighterGray },
  quiet: { alignItems: 'center', paddingHorizontal: 0, backgroundColor: 'transparent' },
  selected: { backgroundColor: Colors.black },
});
