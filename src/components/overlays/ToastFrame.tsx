/*
 * Fades a toast in from above and out again; the way out plays when the host drops the frame from
 * its list.
 */
import type { ReactNode } from 'react';
import Animated, { FadeInUp, FadeOut } from 'react-native-reanimated';

import { space } from '../../assets/tokens';

/** One toast as it comes and goes. */
export function ToastFrame({ children }: { children: ReactNode }) {
  return (
    <Animated.View entering={FadeInUp.duration(220)} exiting={FadeOut.duration(200)} style={{ maxWidth: '100%', marginBottom: space(5) }}>
      {children}
    </Animated.View>
  );
}
