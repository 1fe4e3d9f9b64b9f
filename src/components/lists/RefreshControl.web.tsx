/*
 * Wraps a scrolling child and turns a downward drag from its top into a call of `onRefresh`, for
 * touch and mouse alike. `onStart` notes where the drag begins, `onMove` turns the distance into
 * `pulled`, and `onEnd` clears both and refreshes after a full pull. The spinner follows `pulled`,
 * or stays at the full distance while `refreshing` is set.
 */
import { useRef, useState, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { shadows } from '../../assets/tokens';

/** How far a pull has to go, and how far the spinner follows. */
const FAR = 64;

type Props = RefreshControlProps & { style?: StyleProp<ViewStyle>; children?: ReactElement };
type Drag = { nativeEvent: { pageY: number; touches?: { pageY: number }[]; buttons?: number } };

/** Browsers have no pull to refresh of their own: here a finger or the mouse pulls the list from its top. */
export function RefreshControl({ refreshing, onRefresh, enabled = true, style, children }: Props) {
  const frame = useRef<View>(null);
  // Undefined while no drag counts, which makes `onMove` ignore a mouse that merely passes over. A
  // ref will do, since nothing on screen depends on it.
  const start = useRef<number>(undefined);
  const [pulled, setPulled] = useState(0);

  const at = ({ nativeEvent }: Drag) => nativeEvent.touches?.[0]?.pageY ?? nativeEvent.pageY;
  // On the web a View's ref is its DOM element. The scrolling element must be its first child, so
  // `children` has to stay before the spinner.
  const scroller = () => (frame.current as unknown as HTMLElement).firstElementChild as HTMLElement;

  function onStart(event: Drag) {
    if (enabled && !refreshing && scroller().scrollTop <= 0) start.current = at(event);
  }

  function onMove(event: Drag) {
    if (start.current === undefined) return;
    // No button is held any more: the mouse was let go where `onMouseUp` didn't hear it. Touches
    // carry no `buttons` and pass on.
    if (event.nativeEvent.buttons === 0) return onEnd();
    // Half the way of the finger, kept from 0 to 64: a drag of 50 gives 25, one of 128 or more
    // gives 64, and one upwards gives 0.
    setPulled(Math.max(0, Math.min(FAR, (at(event) - start.current) / 2)));
  }

  function onEnd() {
    start.current = undefined;
    setPulled(0);
    // `pulled` is still the value of this render, so the reset above doesn't disturb the test.
    // Equality is enough because `onMove` stops at exactly `FAR`.
    if (pulled === FAR) onRefresh?.();
  }

  const room = refreshing ? FAR : pulled;
  const mouse = { onMouseDown: onStart, onMouseMove: onMove, onMouseUp: onEnd };
  return (
    <View ref={frame} style={style} onTouchStart={onStart} onTouchMove={onMove} onTouchEnd={onEnd} onTouchCancel={() => setPulled(0)} {...mouse}>
      {children}
      {room > 0 && (
        <View style={[styles.spinner, { opacity: room / FAR, transform: [{ translateY: room - 40 }] }]}>
          <ActivityIndicator size="small" color={Colors.primary} aria-label="Refreshing" animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: shadows.raised,
    pointerEvents: 'none',
  },
});
