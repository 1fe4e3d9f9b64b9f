import { memo } from 'react';
import { StyleSheet, Text as PlatformText, type TextProps } from 'react-native';

import { Colors } from '../assets/colors';
import { Fonts, type FontName } from '../assets/fonts';
import { textSizes, type TextSize } from '../assets/tokens';
import { rowText } from './rowText';

type Props = TextProps & {
  /** The face; bold and italic are faces of their own. */
  font?: FontName;
  size?: TextSize | number;
  color?: string;
  align?: 'left' | 'center' | 'right';
};

/** All text of the app. Its size ignores the phone's font scale: the layouts are drawn for it. */
export const Text = memo(function Text({ font = 'Gilroy-Medium', size = 'sm', color = Colors.black, align, style, ...rest }: Props) {
  // A size that comes by the style needs its line height all the same.
  const fontSize = StyleSheet.flatten(style)?.fontSize ?? (typeof size === 'number' ? size : textSizes[size]);
  // In a browser, balancing a single line would let it wrap.
  const isBalanced = rest.numberOfLines !== 1 && (rest.role === 'heading' || align === 'center' || align === 'right');
  return (
    <PlatformText
      allowFontScaling={false}
      {...(isBalanced && balanced)}
      {...rest}
      style={[rowText, { fontFamily: Fonts[font], fontSize, lineHeight: Math.round(fontSize * 1.35), color, textAlign: align }, isBalanced && balancedStyle, style]}
    />
  );
});

/** Lines of about one length, so that no last word stands alone: for phones, and for browsers. */
const balanced = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;
const balancedStyle = { textWrap: 'balance' } as object;
