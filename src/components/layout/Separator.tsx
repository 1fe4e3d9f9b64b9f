/*
 * Draws a light grey rule of height 1, memoised so that an unchanged `style` reference skips a
 * render.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { HorizontalRule } from './HorizontalRule';

export const Separator = memo(function Separator({ style }: { style?: StyleProp<ViewStyle> }) {
  return <HorizontalRule height={1} color={Colors.lighterGray} style={style} />;
});
