/*
 * Renders a title as a heading through Text, turning a size name into points by its own table, so
 * 'lg' gives 20. Callers may override the role, but not the font.
 */
import { memo, type ComponentProps } from 'react';

import type { Sizes } from '../../utils/enumerations';
import { Text } from '../Text';

/** Headings have a scale of their own. */
const sizes = { xs: 10, sm: 12, md: 15, lg: 20, xl: 25, '2xl': 30 };

type Props = Omit<ComponentProps<typeof Text>, 'size' | 'font' | 'children'> & { title: string; size?: keyof typeof Sizes };

export const Heading = memo(function Heading({ title, size = 'md', ...rest }: Props) {
  return (
    <Text role="heading" {...rest} font="Gilroy-SemiBold" size={sizes[size]}>
      {title}
    </Text>
  );
});
