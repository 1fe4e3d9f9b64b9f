import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';

import type { LayerWindowProps } from './layers';
import { CLOSING, usePresence } from './usePresence';

const motions = {
  fade: { entering: FadeIn.duration(CLOSING), exiting: FadeOut.duration(CLOSING - 20) },
  slide: { entering: SlideInDown.duration(CLOSING), exiting: SlideOutDown.duration(CLOSING - 20) },
  none: {},
};

/**
 * Over everything in the app's window. The system's own modal windows can't be opened side by side, and
 * "Session expired" must show whatever dialog is open at that moment.
 */
export function LayerWindow({ open, children, motion }: LayerWindowProps) {
  const isPresent = usePresence(open);
  if (!isPresent) return null;
  return (
    <FullWindowOverlay>
      {open && (
        <Animated.View style={StyleSheet.absoluteFill} {...motions[motion]}>
          {children}
        </Animated.View>
      )}
    </FullWindowOverlay>
  );
}
