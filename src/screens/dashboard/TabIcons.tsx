/*
 * Draws the tab icons as vector paths on a 24 by 24 grid, scaled to the size asked for. Each icon
 * passes its path data to one shared shape, which decides colour and fill from isActive, so a
 * change of look is made there once.
 */
import Svg, { Path } from 'react-native-svg';

import { Colors } from '../../assets/colors';

type TabIconProps = { isActive: boolean; size: number };

/** A shape that is filled while its tab shows and an outline otherwise, with lines drawn on it. */
function Shape({ isActive, size, shape, lines }: TabIconProps & { shape: string; lines?: string }) {
  // On the filled shape the inner lines turn white, as they would vanish in its own colour; on the
  // outline they share its colour.
  const color = isActive ? Colors.primary : Colors.unfocusedGray;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round" aria-hidden>
      <Path d={shape} stroke={color} fill={isActive ? color : 'none'} />
      {lines && <Path d={lines} stroke={isActive ? Colors.white : color} />}
    </Svg>
  );
}

export const HomeIcon = (props: TabIconProps) => (
  <Shape {...props} shape="M3.5 10.6 12 3.8l8.5 6.8V19a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 19Z" />
);

export const ActivitiesIcon = (props: TabIconProps) => (
  <Shape {...props} shape="M7 3.2h10a2 2 0 0 1 2 2v13.6a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V5.2a2 2 0 0 1 2-2Z" lines="M8.8 8h6.4M8.8 12h6.4M8.8 16h3.6" />
);

export const RecordsIcon = (props: TabIconProps) => (
  <Shape
    {...props}
    shape="M3 7a2 2 0 0 1 2-2h4l2.2 2.4H19a2 2 0 0 1 2 2V18a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2Z"
    lines="M12 10.8v5.6M9.2 13.6h5.6"
  />
);

/**
 * The text lines are left out while active, so the filled bubble stays plain.
 */
export const MessagesIcon = (props: TabIconProps) => (
  <Shape
    {...props}
    shape="M6 4h12a2.5 2.5 0 0 1 2.5 2.5v7.5a2.5 2.5 0 0 1-2.5 2.5h-6.4L7.2 20v-3.5H6A2.5 2.5 0 0 1 3.5 14V6.5A2.5 2.5 0 0 1 6 4Z"
    lines={props.isActive ? undefined : 'M8 8.6h8M8 12h5'}
  />
);
