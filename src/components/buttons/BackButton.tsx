/*
 * Draws the way back: a bare icon button, or the icon with a heading beside it when there is a
 * title. Both layouts share one sign and one press handler, which is the caller's onPress or else
 * going back.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import type { IconKey } from '../../assets/icons';
import { greys, space } from '../../assets/tokens';
import type { Sizes } from '../../utils/enumerations';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Press } from './Press';
import { useGoBack } from './useGoBack';

/** Steps of the icon, and the title's size. */
const sizes = { xs: [4, 12], sm: [5, 15], md: [6, 20], lg: [7, 24], xl: [8, 30], '2xl': [9, 35] } as const;

type Props = {
  size?: keyof typeof Sizes;
  icon?: IconKey;
  iconColor?: string;
  title?: string;
  style?: StyleProp<TextStyle>;
  /** In place of going one screen back. */
  onPress?: () => void;
};

export const BackButton = memo(function BackButton({ size, icon = 'back', iconColor = greys['dark.300'], title, style, onPress }: Props) {
  const goBack = useGoBack();
  // Without a size the icon takes the 6 steps of "md" but the title the 15 of "sm", a pair that no
  // named size gives.
  const [steps, titleSize] = size ? sizes[size] : [6, 15];
  const press = onPress ?? goBack;
  // The spoken label follows the icon, so a cross is announced as closing even when it goes back.
  const label = icon === 'close' ? 'Close' : 'Go back';
  const sign = <Icon name={icon} size={space(steps)} color={iconColor} />;
  // An empty title counts as none.
  if (!title) {
    return (
      <Press aria-label={label} onPress={press} feedback="dim" style={styles.button}>
        {sign}
      </Press>
    );
  }
  // A finger may press the title, too. Screen readers find a button and the page's heading.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={press} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Press aria-label={label} onPress={press} feedback="dim">
        {sign}
      </Press>
      <Text role="heading" font="Gilroy-Bold" size={titleSize} numberOfLines={2} style={[styles.title, style]}>
        {title}
      </Text>
    </Pressable>
  );
});

/**
 * The minimum of 44 by 44 keeps the area to press large enough around small icons.
 */
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', flexShrink: 1, gap: space(1), minWidth: 44, minHeight: 44 },
  pressed: { opacity: 0.5 },
  title: { flexShrink: 1 },
});
