import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export const sections = ['Featured', 'Institutions', 'Specialist'] as const;
export type Section = (typeof sections)[number];

/** Room that the closed header takes from the top of the page. */
const HEADER = 120;

/** Where a tab scrolls to. A section that hasn't been laid out yet counts as standing near the top. */
function offsetOf(section: Section, { Institutions, Specialist }: Record<Section, number>): number {
  if (section === 'Featured') return 0;
  return section === 'Institutions' ? Math.max(1, Institutions - HEADER) : Specialist - HEADER;
}

/** The section that shows at a scroll offset. Screens round offsets to their pixels. */
function sectionAt(y: number, { Institutions, Specialist }: Record<Section, number>): Section {
  const reached = Math.ceil(y + 0.5);
  if (reached < Institutions - HEADER) return 'Featured';
  return reached < Specialist - HEADER ? 'Institutions' : 'Specialist';
}

/**
 * Tabs that scroll to the sections of a page, and follow it after a fling. The sections stand below one another from
 * `top` on. When one of them changes its height, or turns out to be missing, what is read below it stays in its place.
 */
export function useAnchors(list: RefObject<Pick<FlashListRef<unknown>, 'scrollToOffset'> | null>, y: SharedValue<number>, top: number) {
  const [active, setActive] = useState<Section>('Featured');
  const views = useRef<Partial<Record<Section, View | null>>>({});
  const heights = useRef({ Featured: 0, Institutions: 0, Specialist: 0 });

  function positions(): Record<Section, number> {
    const { Featured, Institutions } = heights.current;
    return { Featured: 0, Institutions: top + Featured, Specialist: top + Featured + Institutions };
  }

  function measure() {
    let shift = 0;
    let start = top;
    for (const section of sections) {
      const before = heights.current[section];
      const now = views.current[section]?.getBoundingClientRect().height ?? before;
      heights.current[section] = now;
      if (before && now !== before && y.value > 0 && start < y.value + HEADER) shift += now - before;
      start += before;
    }
    if (shift) list.current?.scrollToOffset({ offset: Math.max(0, y.value + shift), animated: false });
  }
  // Before anybody sees the change.
  useLayoutEffect(measure);

  return {
    active,
    /** What the section's view takes. */
    section: (name: Section) => ({ ref: (view: View | null) => void (views.current[name] = view), onLayout: measure }),
    scrollToView(section: Section) {
      setActive(section);
      list.current?.scrollToOffset({ offset: offsetOf(section, positions()), animated: true });
    },
    handleScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y: offset } = contentOffset;
      const atEnd = offset + layoutMeasurement.height >= contentSize.height - 1;
      // A short page ends before its last sections reach their place: the tab that was tapped stays.
      if (!atEnd || offsetOf(active, positions()) <= offset) setActive(sectionAt(offset, positions()));
    },
  };
}
