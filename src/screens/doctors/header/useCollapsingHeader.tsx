import { useCallback, useState } from 'react';
import type { Ref } from 'react';
import type { ScrollViewProps } from 'react-native';
import Animated, { type SharedValue, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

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

  const renderScrollComponent = useCallback(
    ({ ref, ...props }: ScrollProps) => (
      <PageScrollView
        {...props}
        // Lies under the header, where nobody would see it.
        refreshControl={undefined}
        bounces={false}
        scrollEventThrottle={16}
        ref={(view: Animated.ScrollView | null) => {
          if (view) scroll(view);
          if (typeof ref === 'function') ref(view);
          else if (ref) ref.current = view;
        }}
      />
    ),
    [scroll],
  );

  const header: HeaderState = { sizes, y, descHeight, setDescHeight };
  return { header, renderScrollComponent, maxHeight: getHeightData(sizes, descHeight).maxHeight };
}
