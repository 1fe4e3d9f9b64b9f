import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';

import { Colors } from '../assets/colors';
import { glyphs } from '../assets/glyphs';
import type { IconKey } from '../assets/icons';

type Props = { name: IconKey; size?: number; color?: string };

/** A long text beside it takes none of its room. */
const whole = [{ flexShrink: 0 }];

/** A plain sign beside a text or inside a control, which carries the label for screen readers. */
export const Icon = memo(function Icon({ name, size = 24, color = Colors.black }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={whole} aria-hidden>
      <Path d={glyphs[name]} fill={color} />
    </Svg>
  );
});
