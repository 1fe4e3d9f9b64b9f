import type { ComponentProps } from 'react';
import { Pressable } from 'react-native';

/** Browsers know transitions by themselves. Without a word about the delay, the answer to a touch would wait 50 ms. */
export const PressSurface = (props: ComponentProps<typeof Pressable>) => <Pressable {...{ delayPressIn: 0 }} {...props} />;
