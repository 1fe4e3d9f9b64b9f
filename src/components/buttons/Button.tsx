/*
 * Draws a full-width FixedPill with 16 points of margin above and below. containerStyle comes
 * after these defaults, so a caller can override them.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { FixedPill } from './FixedPill';

type Props = { text: string; onPress: () => void; containerStyle?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

export function Button({ text, onPress, containerStyle, textStyle }: Props) {
  return <FixedPill label={text} onPress={onPress} style={[{ width: '100%', marginVertical: 16 }, containerStyle]} textStyle={textStyle} />;
}
