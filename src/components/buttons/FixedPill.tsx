/*
 * Draws a one-line label on a Press, which brings the touch feedback and the button role. The
 * label doubles as the accessible name unless a caller passes another aria-label.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';
import { Press, type PressProps } from './Press';

type Props = Omit<PressProps, 'children'> & { label: string; style?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

/** A pill of fixed height with a white label. */
export function FixedPill({ label, style, textStyle, disabled, ...rest }: Props) {
  // disabled is kept out of the rest because it is needed twice: Press stops the touch, and the
  // style fades to 0.4. The caller's style comes last and wins.
  return (
    <Press aria-label={label} disabled={disabled} {...rest} style={[styles.pill, disabled && styles.disabled, style]}>
      <Text font="Gilroy-Bold" size="md" color={Colors.white} numberOfLines={1} style={textStyle}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: { height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 100, backgroundColor: Colors.primary },
  disabled: { opacity: 0.4 },
});
