import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedRef, useAnimatedStyle, useReducedMotion, useScrollOffset } from 'react-native-reanimated';

import { Colors } from '../../assets/colors';
import { Press } from '../buttons/Press';
import { Text } from '../Text';

const TAB = 120;
const NARROWEST = 100;

type Props<Key extends string> = {
  tabs: readonly { key: Key; title: string; content: ReactNode }[];
  /** Together: for an owner who leads to a page himself. */
  selected?: Key;
  onSelect?: (key: Key) => void;
};

/** Pages side by side under their titles: a tap or a swipe leads from one to the next. A page is drawn when it is first seen. */
export function TabView<Key extends string>({ tabs, ...owner }: Props<Key>) {
  const [own, setOwn] = useState(tabs[0].key);
  const { selected = own, onSelect = setOwn } = owner;
  const [width, setWidth] = useState(useWindowDimensions().width);
  // On a small phone the titles stand closer where that shows them all.
  const room = width / tabs.length;
  const tabWidth = room < TAB && room >= NARROWEST ? room : TAB;
  const isStill = useReducedMotion();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const offset = useScrollOffset(scroll);
  const index = tabs.findIndex(({ key }) => key === selected);
  const [seen, setSeen] = useState([index]);
  /** Where the pages stand, and where a tap sends them. */
  const at = useRef(index);
  const target = useRef<number>(undefined);

  useEffect(() => {
    if (Math.round(at.current) === index) return;
    target.current = index;
    scroll.current?.scrollTo({ x: index * width, animated: !isStill });
  }, [index, width, isStill, scroll]);

  /** Opens at the selected page, and keeps it when the phone is turned. */
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setWidth(layout.width);
    scroll.current?.scrollTo({ x: index * layout.width, animated: false });
  }

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    at.current = nativeEvent.contentOffset.x / width;
    const showing = [Math.floor(at.current + 0.01), Math.ceil(at.current - 0.01)];
    if (showing.some((page) => !seen.includes(page))) setSeen([...new Set([...seen, ...showing])]);
    const page = Math.round(at.current);
    if (target.current === undefined) return tabs[page] && onSelect(tabs[page].key);
    if (Math.abs(at.current - target.current) < 0.01) target.current = undefined;
  }

  const indicator = useAnimatedStyle(() => ({ transform: [{ translateX: (offset.value / width) * tabWidth }] }));

  return (
    <View style={styles.fill}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.bar}
        contentContainerStyle={styles.middle}
      >
        <View role="tablist" style={styles.tabs}>
          {tabs.map(({ key, title }) => (
            <Press key={key} role="tab" aria-selected={key === selected} onPress={() => onSelect(key)} feedback="dim" style={[styles.tab, { width: tabWidth }]}>
              <Text font="Gilroy-Bold" color={key === selected ? '#444C66' : '#828BA6'} numberOfLines={1}>
                {title}
              </Text>
            </Press>
          ))}
          <Animated.View style={[styles.indicator, { width: tabWidth }, indicator]} />
        </View>
      </ScrollView>
      <Animated.ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onLayout={onLayout}
        onScroll={onScroll}
        onScrollBeginDrag={() => (target.current = undefined)}
        style={styles.fill}
      >
        {tabs.map(({ key, content }, page) => (
          <View key={key} aria-hidden={key !== selected} style={[styles.page, { width }]}>
            {(seen.includes(page) || page === index) && content}
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // As high as the room there is, also in a browser, which puts each page into a box of its own.
  page: { flexGrow: 1, flexShrink: 1 },
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: Colors.white, borderBottomWidth: 1, borderBottomColor: Colors.lighterGray },
  middle: { flexGrow: 1, justifyContent: 'center' },
  tabs: { flexDirection: 'row' },
  tab: { height: 50, alignItems: 'center', justifyContent: 'center' },
  indicator: { position: 'absolute', left: 0, bottom: 0, height: 2, backgroundColor: '#444C66' },
});
