import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';
import { Press, type PressProps } from './Press';

type Props = Omit<PressProps, 'children'> & { label: string; style?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

/** A pill of fixed height with a white label. */
export function FixedPill({ label, style, textStyle, disabled, ...rest }: Props) {
  return (
    <Press
      aria-label={label}
      disabled={disabled}
      {...rest}
      style={[{ height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24, backgroundColor: Colors.primary, opacity: disabled ? 0.4 : 1 }, style]}
    >
      <Text font="Gilroy-Bold" size="md" color={Colors.white} numberOfLines={1} style={textStyle}>
        {label}
      </Text>
    </Press>
  );
}
