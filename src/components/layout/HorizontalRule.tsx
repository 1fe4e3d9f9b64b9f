/*
 * Draws a bar as wide as its parent; style comes last, so it can override the width, height and
 * colour.
 */
import { memo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';

type Props = { height?: number; color?: string; style?: StyleProp<ViewStyle> };

export const HorizontalRule = memo(function HorizontalRule({ height = 4, color = Colors.bgBlue, style }: Props) {
  return <View style={[{ width: '100%', height, backgroundColor: color }, style]} />;
});
