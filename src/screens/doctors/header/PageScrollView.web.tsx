import { useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

type Props = ScrollViewProps & { ref: (view: Animated.ScrollView | null) => void };

export function PageScrollView({ ref, onMomentumScrollEnd, ...props }: Props) {
  const view = useRef<Animated.ScrollView>(null);
  const report = useRef(onMomentumScrollEnd);
  useEffect(() => void (report.current = onMomentumScrollEnd));

  useEffect(() => {
    const node = view.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return undefined;
    // Browsers know no momentum: the end of any scroll stands for the end of a fling.
    const end = () => {
      const nativeEvent = {
        contentOffset: { x: node.scrollLeft, y: node.scrollTop },
        contentSize: { width: node.scrollWidth, height: node.scrollHeight },
        layoutMeasurement: { width: node.clientWidth, height: node.clientHeight },
      };
      report.current?.({ nativeEvent } as NativeSyntheticEvent<NativeScrollEvent>);
    };
    node.addEventListener('scrollend', end);
    return () => node.removeEventListener('scrollend', end);
  }, []);

  const attach = useCallback(
    (drawn: Animated.ScrollView | null) => {
      view.current = drawn;
      ref(drawn);
    },
    [ref],
  );
  return <Animated.ScrollView {...props} ref={attach} style={[props.style, unanchored]} />;
}

/** Phones keep no place by themselves: here pages and lists do it, and a browser that helps would do it twice. */
const unanchored = { overflowAnchor: 'none' } as unknown as ViewStyle;
