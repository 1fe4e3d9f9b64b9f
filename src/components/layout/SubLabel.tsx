/*
 * Puts `title` into a centred, light grey `Text`.
 */
import type { ComponentProps } from 'react';

import { Colors } from '../../assets/colors';
import { Text } from '../Text';

type Props = Omit<ComponentProps<typeof Text>, 'children'> & { title: string };

/** A quiet line in the middle. */
export function SubLabel({ title, style, ...rest }: Props) {
  // `rest` follows the defaults, so a caller's `size`, `color` or `align` wins.
  return (
    <Text size={14} color={Colors.textLightGray} align="center" {...rest} style={[{ paddingHorizontal: 5 }, style]}>
      {title}
    </Text>
  );
}
