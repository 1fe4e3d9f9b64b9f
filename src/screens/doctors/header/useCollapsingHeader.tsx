import { type Ref, useCallback, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import type Animated from 'react-native-reanimated';
import { type AnimatedRef, type SharedValue, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

import { getHeightData, type HeaderSizes } from './collapse';
import { PageScrollView } from './PageScrollView';

export type HeaderState = {
  sizes: HeaderSizes;
  y: SharedValue<number>;
  descHeight: number;
  setDescHeight: (height: number) => void;
};

type ScrollProps = ScrollViewProps & { ref?: Ref<Animated.ScrollView> };

/** Ties a header to the list that scrolls below it. Scrolling draws nothing anew: the header follows on the UI side. */
export function useCollapsingHeader(sizes: HeaderSizes) {
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const y = useScrollOffset(scroll);
  const [descHeight, setDescHeight] = useState(0);

  const renderScrollComponent = useCallback((props: ScrollProps) => <ListBody {...props} scroll={scroll} />, [scroll]);

  const header: HeaderState = { sizes, y, descHeight, setDescHeight };
  return { header, renderScrollComponent, maxHeight: getHeightData(sizes, descHeight).maxHeight };
}

/** The list's scroll view, which both the list and the header hold on to. */
function ListBody({ ref, scroll, ...props }: ScrollProps & { scroll: AnimatedRef<Animated.ScrollView> }) {
  const attach = useCallback(
    (view: Animated.ScrollView | null) => {
      if (view) scroll(view);
      if (typeof ref === 'function') ref(view);
      else if (ref) ref.current = view;
    },
    [ref, scroll],
  );
  return (
    <PageScrollView
      {...props}
      ref={attach}
      // It would turn under the header, where nobody sees it.
      refreshControl={undefined}
      bounces={false}
      scrollEventThrottle={16}
    />
  );
}
