import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useMotion } from '../motion';

type Props = { style: StyleProp<ViewStyle>; isStill?: boolean; children: ReactNode };

/** A dialog's card, which grows a little as it opens. */
export function Growing({ style, isStill = false, children }: Props) {
  return <Animated.View style={[style, useMotion(isStill ? undefined : 'grow')]}>{children}</Animated.View>;
}
