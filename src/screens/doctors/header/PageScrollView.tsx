/*
 * Hands on Reanimated's scroll view unchanged, as phones report momentum themselves.
 */
import Animated from 'react-native-reanimated';

export const PageScrollView = Animated.ScrollView;
