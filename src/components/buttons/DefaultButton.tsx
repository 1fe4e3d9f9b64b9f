/*
 * Draws a memoised full-width FixedPill with a margin below only. containerStyle is applied last
 * and wins; a style object or handler made inline defeats the memo.
 */
import { memo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { FixedPill } from './FixedPill';

type Props = { text: string; onPress: () => void; containerStyle?: StyleProp<ViewStyle>; contentStyle?: StyleProp<TextStyle> };

export const DefaultButton = memo(function DefaultButton({ text, onPress, containerStyle, contentStyle }: Props) {
  return <FixedPill label={text} onPress={onPress} style={[{ width: '100%', marginBottom: 16 }, containerStyle]} textStyle={contentStyle} />;
});
