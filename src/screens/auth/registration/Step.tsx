import { useState, type ReactNode } from 'react';
import Animated from 'react-native-reanimated';

import { useMotion } from '../../../components/motion';

/** The part of a form that is up now. Each step starts afresh and slides in from the side that it lies on. */
export function Step({ at, children }: { at: number; children: ReactNode }) {
  const [{ shown, from }, setPlace] = useState<{ shown: number; from?: 'forwards' | 'backwards' }>({ shown: at });
  if (at !== shown) setPlace({ shown: at, from: at > shown ? 'forwards' : 'backwards' });
  const slide = useMotion(from);
  return (
    <Animated.View key={at} style={[{ flex: 1 }, slide]}>
      {children}
    </Animated.View>
  );
}
