import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useMotion } from '../motion';

/** A dialog's card, which grows a little as it opens. */
export function Growing({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  return <Animated.View style={[style, useMotion('grow')]}>{children}</Animated.View>;
}
