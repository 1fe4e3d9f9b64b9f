import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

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
 * `top` on; each tells its height when it is laid out, also when it changes.
 */
export function useAnchors(list: RefObject<Pick<FlashListRef<unknown>, 'scrollToOffset'> | null>, top: number) {
  const [active, setActive] = useState<Section>('Featured');
  const heights = useRef({ Featured: 0, Institutions: 0 });

  function positions(): Record<Section, number> {
    const { Featured, Institutions } = heights.current;
    return { Featured: 0, Institutions: top + Featured, Specialist: top + Featured + Institutions };
  }

  return {
    active,
    setHeight:
      (section: keyof typeof heights.current) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        heights.current[section] = layout.height;
      },
    scrollToView(section: Section) {
      setActive(section);
      list.current?.scrollToOffset({ offset: offsetOf(section, positions()), animated: true });
    },
    handleScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { y } = contentOffset;
      const atEnd = y + layoutMeasurement.height >= contentSize.height - 1;
      // A short page ends before its last sections reach their place: the tab that was tapped stays.
      if (!atEnd || offsetOf(active, positions()) <= y) setActive(sectionAt(y, positions()));
    },
  };
}
