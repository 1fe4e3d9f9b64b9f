import { useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

type Props = ScrollViewProps & { ref: (view: Animated.ScrollView | null) => void };

/** How long a list may take to lay itself out again. */
const RETURN = 200;

/**
 * Browsers lay out no screen that lies below another one, so a list comes back without its rows and loses its place:
 * here it takes it up again.
 */
function keepPlace(node: HTMLElement): () => void {
  let place = 0;
  let hidden = false;
  let returning = false;

  const note = () => {
    if (!hidden && !returning) place = node.scrollTop;
  };

  function goBack(until: number) {
    node.scrollTop = place;
    returning = performance.now() < until;
    if (returning) requestAnimationFrame(() => goBack(until));
  }

  const size = new ResizeObserver(() => {
    if (hidden && node.clientHeight > 0) goBack(performance.now() + RETURN);
    hidden = node.clientHeight === 0;
  });

  node.addEventListener('scroll', note);
  size.observe(node);
  return () => {
    node.removeEventListener('scroll', note);
    size.disconnect();
  };
}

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
    const leave = keepPlace(node);
    return () => {
      node.removeEventListener('scrollend', end);
      leave();
    };
  }, []);

  const attach = useCallback(
    (drawn: Animated.ScrollView | null) => {
      view.current = drawn;
      ref(drawn);
    },
    [ref],
  );
  return <Animated.ScrollView {...props} ref={attach} />;
}
