import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';

/** Takes the touch. Its styles may hold transitions. */
export const PressSurface = Animated.createAnimatedComponent(Pressable);
