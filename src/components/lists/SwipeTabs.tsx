/*
 * Keeps a strip of labels and a paging scroll view in step through `selected`. A tap sets it and
 * moves the pages; a swipe moves the pages, and their offset sets it. Pages need the measured size
 * of the scroll view, so none is mounted before the first layout; after that all are, and they
 * keep their state when out of sight.
 */
import { type ReactElement, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '../../assets/colors';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

/** Pages side by side: a tap on a label or a swipe changes them. */
export function SwipeTabs({ tabs }: { tabs: readonly { name: string; page: ReactElement }[] }) {
  const pages = useRef<ScrollView>(null);
  const [selected, select] = useState(0);
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });

  function open(index: number) {
    select(index);
    // An animated scroll would pass the pages in between, and `onScroll` would select each on the
    // way. With a width of 390, index 2 goes to 780.
    pages.current?.scrollTo({ x: index * width, animated: false });
  }

  // Rounding changes the label half way through a swipe: at a width of 400 an offset of 190 gives
  // 0 and one of 210 gives 1. The test of `width` avoids dividing by zero. Pages out of sight are
  // still mounted, so they are hidden from screen readers, on Android through
  // `importantForAccessibility`.
  return (
    <>
      <View role="tablist" style={styles.strip}>
        {tabs.map(({ name }, index) => {
          const isSelected = index === selected;
          return (
            <Press key={name} role="tab" aria-selected={isSelected} onPress={() => open(index)} style={[styles.tab, isSelected && styles.selected]}>
              <Text font="Gilroy-Bold" color={Colors.standardBlack} style={!isSelected && styles.faint}>
                {name}
              </Text>
            </Press>
          );
        })}
      </View>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        onScroll={({ nativeEvent }) => width > 0 && select(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pages}
      >
        {width > 0 &&
          tabs.map(({ name, page }, index) => (
            <View key={name} aria-hidden={index !== selected} importantForAccessibility={index === selected ? 'auto' : 'no-hide-descendants'} style={{ width, height }}>
              {page}
            </View>
          ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'center' },
  tab: { width: 120, height: 50, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: 'transparent' },
  selected: { borderBottomColor: Colors.standardBlack },
  faint: { opacity: 0.5 },
  pages: { flex: 1 },
});
